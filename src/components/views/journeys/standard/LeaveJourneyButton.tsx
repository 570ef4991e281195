import { useRef, useState } from 'react';

import { AppButton } from '@/components/buttons/AppButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { TwoButtonConfirmModal } from '@/components/dialogs/TwoButtonConfirmModal';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { JourneyApi } from '@/components/views/journeys/JourneyApi';
import { AppConfig } from '@/core/AppConfig';
import { fireRefreshSet } from '@/core/refreshSets';
import { Terminology } from '@/language/Terminology';
import { texts } from '@/language/texts';
import type { Journey } from '@/models/journey/Journey';
import { showSomethingWentWrong } from '@/models/module/moduleAlerts';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  journey: Journey;
  onLeft: () => void;
}

/** Takes the learner out of a journey that they joined on their own, after asking. */
export function LeaveJourneyButton({ journey: { journeyId, name }, onLeft }: Props) {
  const question = useRef<ModalHandle>(null);
  const [isLeaving, setIsLeaving] = useState(false);
  const { common, journey, module, terms } = texts();

  async function leave() {
    question.current?.close();
    setIsLeaving(true);
    const userIdsToRemove = [AppConfig.getAppUser()?.userId];
    try {
      await JourneyApi.unEnrollJourney({ journeyId, userIdsToRemove });
    } catch {
      setIsLeaving(false);
      return showSomethingWentWrong();
    }
    setIsLeaving(false);
    fireRefreshSet('journeyLeft');
    onLeft();
  }

  return (
    <>
      <AppButton
        buttonNeutral
        title={module.unEnroll}
        textType={TextType.SEMIBOLD}
        showSpinner={isLeaving}
        containerStyle={styles.button}
        textStyle={styles.title}
        onPress={() => question.current?.open()}
      />
      <TwoButtonConfirmModal
        ref={question}
        title={journey.unEnrollConfirmationTitle}
        description={`${journey.unEnrollConfirmationDesc} "${name}" ${Terminology.getTerminology(terms.journey)}?`}
        positiveButtonTitle={`${common.yesText}, ${module.unEnroll}`}
        negativeButtonTitle={common.cancelText}
        positiveOnPress={() => void leave()}
        negativeOnPress={() => question.current?.close()}
      />
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  button: { minHeight: 46, borderRadius: 0, backgroundColor: Theme.WHITE },
  title: { color: brandOn(Theme.WHITE) },
});
