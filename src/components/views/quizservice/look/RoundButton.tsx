import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { mirrored } from '@/components/images/mirrored';
import { APP_BUTTON_HEIGHT } from '@/components/styles/CommonStyles';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';

import { RippleTouchable } from './RippleTouchable';
import { useQuizTheme } from './useQuizTheme';

interface Props {
  drawing: 'leftArrow' | 'info';
  label: string;
  onPress: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  uniqueKey?: string | number;
}

export function RoundButton({ drawing, label, containerStyle, ...touchable }: Props) {
  const { colors } = useQuizTheme();
  return (
    <RippleTouchable
      {...touchable}
      aria-label={label}
      containerStyle={[styles.circle, containerStyle]}
      touchableStyle={styles.touchable}
    >
      <IllustrationRenderer
        source={drawing}
        fill={colors.iconColor}
        containerStyle={mirrored(drawing === 'leftArrow')}
      />
    </RippleTouchable>
  );
}

const styles = StyleSheet.create({
  circle: { width: APP_BUTTON_HEIGHT, height: APP_BUTTON_HEIGHT, borderRadius: APP_BUTTON_HEIGHT / 2 },
  touchable: { paddingHorizontal: 0, borderRadius: APP_BUTTON_HEIGHT / 2 },
});
