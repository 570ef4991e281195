import type { Navigator } from '@/core/navigateTo';

export interface LiveSessionContainerProps {
  /** The join address of a classic class; empty for a provider's session. */
  liveClassUrl: string;
  /** One of `Partners`: the classic class, which needs no name, or the web session. Others start nothing. */
  moduleCourseType?: number | null;
  moduleId?: number | null;
  surveyId?: number | string | null;
  isSurveyAnswered?: boolean | null;
  /** Some are texts, such as "batch-1391-1". */
  providerSessionId?: number | string;
  /** The learner leaves the class. */
  endLiveClass: () => void;
  navigation: Navigator;
  route: { key: string };
}
