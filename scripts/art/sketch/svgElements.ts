// Stands in for react-native-svg: the browser's own elements take the same properties.
export default 'svg';
export const Circle = 'circle';
export const ClipPath = 'clipPath';
export const Defs = 'defs';
export const Ellipse = 'ellipse';
export const G = 'g';
export const Image = 'image';
export const Line = 'line';
export const LinearGradient = 'linearGradient';
export const Mask = 'mask';
export const Path = 'path';
export const Pattern = 'pattern';
export const Polygon = 'polygon';
export const Polyline = 'polyline';
export const RadialGradient = 'radialGradient';
export const Rect = 'rect';
export const Stop = 'stop';
export const Use = 'use';
