import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppModal } from '@/components/dialogs/AppModal';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { OnboardingColors } from '@/theme/featureColors';
import { IllustrationNames } from '@/theme/IllustrationNames';

interface Props {
  ref: ModalRef;
  description: string;
  /** Called once the dialog is gone. */
  onConfirm: () => void;
}

/** Asks before the whole onboarding is skipped. */
export function OnboardingSkipDialog({ ref, description, onConfirm }: Props) {
  const isConfirmed = useRef(false);
  const { width } = useWindowDimensions();
  const close = () => ref.current?.close();

  const { common, lxpOnboarding } = texts();
  return (
    <AppModal
      ref={ref}
      backButtonClose
      swipeToClose
      backdropPressToClose
      backdropColor={Theme.BLACK}
      backdropOpacity={0.5}
      accessibilityLabel={lxpOnboarding.skipWarningText}
      style={[styles.box, { width: 0.95 * width }]}
      onClose={() => {
        if (isConfirmed.current) onConfirm();
      }}
    >
      <View style={styles.heading}>
        <IllustrationRenderer source={IllustrationNames.exclamation} width={24} height={24} />
        <AppText role="heading" type={TextType.MBOLD} style={styles.words}>
          {lxpOnboarding.skipWarningText}
        </AppText>
      </View>
      <AppText style={styles.description}>{description}</AppText>
      <View style={styles.buttons}>
        <AppButton
          buttonNeutral
          title={common.cancelText}
          containerStyle={styles.cancel}
          textStyle={styles.cancelText}
          onPress={close}
        />
        <AppTouchable
          style={styles.skip}
          onPress={() => {
            isConfirmed.current = true;
            close();
          }}
        >
          <LinearGradient
            colors={[OnboardingColors.GOLD, OnboardingColors.GOLD2]}
            start={{ x: 0, y: 0.5 }}
            end={{ x: 1, y: 0.5 }}
            style={styles.gradient}
          >
            <AppText type={TextType.BOLD} style={styles.skipText}>
              {lxpOnboarding.skipAndGoToLanding}
            </AppText>
          </LinearGradient>
        </AppTouchable>
      </View>
    </AppModal>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { maxWidth: 480, borderRadius: 8, overflow: 'hidden' },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: Theme.BORDER6,
  },
  words: { flex: 1 },
  description: { padding: 16 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 12,
    padding: 16,
    paddingTop: 8,
  },
  cancel: { minHeight: TOUCH_TARGET, borderWidth: 1, borderColor: Theme.GREY, backgroundColor: Theme.WHITE },
  cancelText: { color: Theme.COREGREY2 },
  skip: { borderRadius: 4, overflow: 'hidden' },
  gradient: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 4 },
  skipText: { textAlign: 'center', color: Theme.WHITE },
});
