import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { texts } from '@/language/texts';

import { RoundButton } from './RoundButton';

interface Props {
  onPress: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  uniqueKey?: string | number;
}

export function QuizBackButton({ containerStyle, ...button }: Props) {
  return (
    <RoundButton
      {...button}
      drawing="leftArrow"
      label={texts().common.backText}
      containerStyle={[styles.corner, containerStyle]}
    />
  );
}

const styles = StyleSheet.create({
  corner: { marginStart: 16, marginTop: 16 },
});
