/** For drawings in the rows of long lists that need nothing but SVG's own attributes. */
export { Circle, Path, Svg } from 'react-native-svg';
