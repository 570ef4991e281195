import { openInCustomTab } from '@/components/webpage/openInCustomTab';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { goBack, navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import type { Journey } from '@/models/journey/Journey';

interface JourneySurvey {
  url: string;
  journey: Journey;
  navigation: Navigator;
  /** The learner has submitted it. A browser never tells. */
  onComplete: () => void;
}

/** Opens the survey at the end of a journey; in the browser, for organisations that have it there. */
export function openSurveyView({ url, journey, navigation, onComplete }: JourneySurvey) {
  if (ApplicationConfiguration.openSurveyInCustomTab) {
    void openInCustomTab(url);
    return goBack(navigation);
  }
  navigateTo(navigation, RouteNames.SURVEY_VIEW, {
    uri: url,
    showCertificate: !!journey.meta.isCertificateAvailable,
    onComplete,
  });
}
