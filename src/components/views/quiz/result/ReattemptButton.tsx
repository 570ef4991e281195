import { useState } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppAlert } from '@/components/dialogs/AppAlert';
import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { offlineLearner } from '@/models/quiz/offlineLearner';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  title: string;
  /** The learner has passed, and can only gain. */
  isToBeatScore: boolean;
  onQuizReattempt: () => void;
}

export function ReattemptButton({ title, isToBeatScore, onQuizReattempt }: Props) {
  return (
    <View style={styles.place}>
      <AppButton
        buttonNeutral
        title={title}
        textType={TextType.BOLD}
        numberOfLines={2}
        containerStyle={isToBeatScore && styles.besideInfo}
        onPress={() => showReattemptConfirmationPopup(onQuizReattempt)}
      />
      {isToBeatScore && <BeatScoreInfo />}
    </View>
  );
}

function showReattemptConfirmationPopup(onProceed: () => void) {
  const { common, activity } = texts();
  if (offlineLearner())
    return AppAlert.show({ title: common.infoText, message: activity.quiz.reAttemptsAreNotAvailableOffline });
  AppAlert.show({
    title: common.confirm,
    message: activity.quiz.reAttemptProceed,
    positiveText: common.proceedText,
    onPositive: () => onProceed(),
    negativeText: common.cancelText,
  });
}

function BeatScoreInfo() {
  const { common, activity } = texts();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  return (
    <>
      <AppTouchable
        touchableNeutral
        aria-label={common.infoText}
        testID="beatScoreInfo"
        style={styles.info}
        onPress={() => setIsOpen(true)}
      >
        <View style={styles.disc}>
          <Glyph name={AppImages.information} size={20} color={Theme.ALERT} />
        </View>
      </AppTouchable>
      <ModalBox
        isOpen={isOpen}
        position="bottom"
        swipeToClose
        accessibilityLabel={activity.quiz.beatScoreText}
        style={styles.sheet}
        onClosed={close}
      >
        <View style={styles.heading}>
          <AppText role="heading" type={TextType.MBOLD} style={CommonStyles.flex}>
            {activity.quiz.beatScoreText}
          </AppText>
          <CloseButton size={16} onPress={close} />
        </View>
        <AppText style={styles.message}>{activity.quiz.beatScoreMessage}</AppText>
      </ModalBox>
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  place: { justifyContent: 'center' },
  besideInfo: { paddingHorizontal: TOUCH_TARGET },
  info: { ...CommonStyles.topBarButtonContainer, height: '100%', position: 'absolute', end: 0 },
  disc: { padding: 1, borderRadius: 11, backgroundColor: Theme.WHITE },
  sheet: { paddingTop: 12, paddingBottom: 32 },
  heading: { flexDirection: 'row', alignItems: 'center', paddingStart: 24, paddingEnd: 8 },
  message: { paddingHorizontal: 24 },
});
