import type { Ref } from 'react';
import { Keyboard, ScrollView, type ScrollViewProps, View } from 'react-native';

interface Props extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/**
 * The scroll view of a box that closes by a swipe. iOS scrolls nothing while a view around it holds the touch, as
 * that box would, so the content takes it. An open keyboard leaves it to the list, which puts the keyboard away.
 */
export const ModalScrollView = ({ contentContainerStyle, children, ...props }: Props) => (
  <ScrollView bounces={false} {...props}>
    <View style={contentContainerStyle} onStartShouldSetResponder={() => !Keyboard.isVisible()}>
      {children}
    </View>
  </ScrollView>
);
