import { AppConfig } from '@/core/AppConfig';
import { ANY_COACH, type CoachingHistoryItem, getCoachingHistory } from '@/models/people/getCoachingHistory';

/** Those of the signed-in learner, completed ones included. */
export const fetchReceivedCoachings = () =>
  getCoachingHistory(ANY_COACH, AppConfig.getAppUser()?.userId ?? 0, false);

export const isToMarkAsSeen = ({ isCompleted, hasViewed }: CoachingHistoryItem) =>
  isCompleted === true && hasViewed === false;
