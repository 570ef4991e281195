import type { ModalRef } from '@/components/dialogs/ModalBox';
import { ThreeButtonAlertModal } from '@/components/dialogs/ThreeButtonAlertModal';
import { openInCustomTab } from '@/components/webpage/openInCustomTab';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';

import { type PendingSurvey, surveyMessage } from './pendingSurveys';

interface Props {
  ref: ModalRef;
  survey: PendingSurvey;
  navigation: Navigator;
  onSurveyComplete: () => void;
  onClose: () => void;
}

/** Offers the survey on a module or a lesson that the learner has been through. */
export function FeedbackSurveyModal({ ref, survey, navigation, onSurveyComplete, onClose }: Props) {
  function showSurvey() {
    const uri = survey.previewUrl ?? '';
    if (ApplicationConfiguration.openSurveyInCustomTab) {
      // A browser never tells of the submission, so opening it settles the survey.
      void openInCustomTab(uri);
      return onClose();
    }
    navigateTo(navigation, RouteNames.SURVEY_VIEW, {
      uri,
      moduleData: {},
      showCertificate: false,
      onComplete: onSurveyComplete,
    });
  }

  return (
    <ThreeButtonAlertModal
      ref={ref}
      title={texts().module.feedBackSurvey}
      message={surveyMessage(survey)}
      positiveText={texts().common.showText}
      negativeText={texts().module.laterText}
      onPositive={showSurvey}
      onNegative={onClose}
    />
  );
}
