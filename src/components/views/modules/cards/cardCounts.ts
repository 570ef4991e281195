import { texts } from '@/language/texts';
import { LearnerModule } from '@/models/module/LearnerModule';

import { isSPOCClient } from './isSPOCClient';

const counted = (count: number, one: string, many: string) => `${count} ${count === 1 ? one : many}`;

/** The activities that are still to do, or with `showAll` all of them. */
export function activitiesText(module: LearnerModule, showAll = false) {
  const count = module.activityCount - (showAll ? 0 : LearnerModule.completedActivitiesCount(module));
  return counted(count, texts().module.activityText, texts().module.activitiesText);
}

export function completedPeopleText({ completedLearnersCount }: LearnerModule) {
  const { personCompletedText, peopleCompletedText } = texts().module;
  return isSPOCClient()
    ? undefined
    : counted(completedLearnersCount, personCompletedText, peopleCompletedText);
}

export function attendedPeopleText({ completedLearnersCount }: LearnerModule) {
  const { personAttended, peopleAttended } = texts().liveClass;
  return isSPOCClient() ? undefined : counted(completedLearnersCount, personAttended, peopleAttended);
}
