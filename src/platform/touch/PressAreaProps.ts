import type { ReactNode, Ref } from 'react';
import type { PressableProps, StyleProp, View, ViewStyle } from 'react-native';

export type PressFeedback = 'none' | 'fade' | 'highlight' | 'ripple' | 'borderlessRipple';

export interface PressAreaProps extends Omit<PressableProps, 'style' | 'children' | 'android_ripple'> {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  feedback: PressFeedback;
  /** The colour of the ripple, or of the highlight's underlay. */
  feedbackColor: string;
}
