import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** Back to the step before, where there is one. */
  onBackPress?: () => void;
  onPress: (skip: boolean) => void;
  continueButtonText?: string;
  canContinue: boolean;
}

export function OnboardingFooter({ onBackPress, onPress, continueButtonText, canContinue }: Props) {
  const { common } = texts();
  return (
    <View style={[CommonStyles.readingColumn, styles.row]}>
      {onBackPress && <TextButton title={common.backText} onPress={onBackPress} />}
      <View style={styles.end}>
        {/* "step" is the same in every language. */}
        <TextButton title={`${common.skipText} step`} onPress={() => onPress(true)} />
        <AppButton
          buttonNeutral
          title={continueButtonText ?? common.continueText}
          disabled={!canContinue}
          containerStyle={[styles.button, !canContinue && styles.disabled]}
          textStyle={!canContinue && styles.disabledText}
          onPress={() => onPress(false)}
        />
      </View>
    </View>
  );
}

const TextButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <AppTouchable style={styles.textButton} onPress={onPress}>
    <AppText type={TextType.SEMIBOLD} style={styles.textButtonText}>
      {title}
    </AppText>
  </AppTouchable>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  end: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  // The words stand on the page's margin, and the room around them beyond it.
  textButton: {
    minHeight: TOUCH_TARGET,
    justifyContent: 'center',
    paddingHorizontal: 8,
    marginStart: -8,
    flexShrink: 1,
  },
  textButtonText: { color: brandOn(Theme.WHITE) },
  button: { minWidth: 100, minHeight: 40 },
  disabled: { backgroundColor: Theme.PALEGREYTHREE },
  disabledText: { color: Theme.LIGHTGREY3 },
});
