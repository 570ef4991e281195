import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ProgressBar } from './ProgressBar';

export interface CardFrameProps {
  module: LearnerModule;
  onPress?: () => void;
  /** Grey and flat. It still takes a press, to say why. */
  isLocked?: boolean;
  disabled?: boolean;
  /** In per cent; without it there is no bar. */
  progress?: number;
  children?: ReactNode;
}

interface Props extends CardFrameProps {
  style: StyleProp<ViewStyle>;
  /** Buttons over the card or at its foot. Inside the touchable, a screen reader on iOS couldn't reach it. */
  button?: ReactNode;
}

export function CardFrame({ module, onPress, isLocked, disabled, progress, style, button, children }: Props) {
  return (
    <View style={[outlines.card, style, isLocked && styles.locked]}>
      <AppTouchable
        testID={`module-card-${module.moduleId}`}
        noFeedback={isLocked}
        disabled={disabled}
        style={styles.face}
        onPress={() => onPress?.()}
      >
        {children}
        {progress !== undefined && <ProgressBar percent={progress} />}
      </AppTouchable>
      {button}
    </View>
  );
}

const styles = AppStyleSheet.create({
  face: { flexGrow: 1, overflow: 'hidden', borderRadius: outlines.card.borderRadius },
  locked: { ...CommonStyles.hideShadow, backgroundColor: CurrentTheme.Theme.LIGHTGREY },
});
