import type { ModalRef } from '@/components/dialogs/ModalBox';
import { ThreeButtonAlertModal } from '@/components/dialogs/ThreeButtonAlertModal';
import { showNotice } from '@/components/notice/showNotice';
import { hasWebScheme } from '@/components/text/splitAtLinks';
import { InAppBrowser } from '@/components/webpage/InAppBrowser';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { openLink } from '@/platform/links/openLink';

import { type PendingSurvey, surveyMessage } from './pendingSurveys';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    /** `onComplete` is for a submission; leaving the page calls nothing. */
    SurveyView: { uri?: string; onComplete?: () => void } | undefined;
  }
}

interface Props {
  forwardedRef: ModalRef;
  survey: PendingSurvey;
  navigation: Navigator;
  onSurveyComplete: () => void;
  onClose: () => void;
}

/** Offers the survey on a module or a lesson that the learner has been through. */
export function FeedbackSurveyModal({ forwardedRef, survey, navigation, onSurveyComplete, onClose }: Props) {
  function showSurvey() {
    const uri = survey.previewUrl ?? '';
    if (ApplicationConfiguration.openSurveyInCustomTab) {
      // A browser never tells of the submission, so opening it settles the survey.
      void openInBrowser(uri);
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
      forwardedRef={forwardedRef}
      title={stringTemplateParser(texts().module.feedBackSurvey)}
      message={surveyMessage(survey)}
      positiveText={texts().common.showText}
      negativeText={texts().module.laterText}
      onPositive={showSurvey}
      onNegative={onClose}
    />
  );
}

async function openInBrowser(url: string) {
  if (PlatformUtils.isAndroid()) return InAppBrowser.openUrl(url);
  const wasTaken = hasWebScheme(url) && (await openLink(url));
  if (!wasTaken) showNotice({ text: texts().common.alert.cannotOpenLink, color: 'ALERT' });
}
