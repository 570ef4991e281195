import { View, type ViewProps } from 'react-native';

// For the stack in the browser, in place of react-native-screens (see metro.config.js). That takes covered pages out
// of the layout: without a height, their lists forget how far somebody has read. The stack hides them all the same.

export const ScreenContainer = (props: ViewProps) => <View {...props} />;
export const Screen = (props: ViewProps) => <View {...props} />;
