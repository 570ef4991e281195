import { EventTypes } from '@/core/tables/notificationEventTypes';

/** These only tell: there is nothing in the app to open for them. */
const WITHOUT_TARGET: number[] = [
  EventTypes.LEARNER_ADDED_TO_SKILL,
  EventTypes.LIVE_MODULE_SCHEDULED,
  EventTypes.LESSON_SHARED,
  EventTypes.CLASSROOM_INSTRUCTOR_BATCH_DETAIL_CHANGED,
  EventTypes.CLASSROOM_INSTRUCTOR_INVITED,
  EventTypes.CLASSROOM_INSTRUCTOR_BATCH_DELETED,
  EventTypes.MEMBER_ACCEPTED_TO_TEAM,
  EventTypes.MEMBER_REJECTED_TO_TEAM,
  EventTypes.JOURNEY_SUBMITTED,
  EventTypes.JOURNEY_STATUS_UPDATED,
  EventTypes.IDAP_SUBMITTED,
  EventTypes.IDAP_APPROVED,
  EventTypes.IDAP_JOURNEY_STATUS_UPDATED,
  EventTypes.LIVEMODULE_RECORDED_INVITE,
  EventTypes.PROCTORED_IDENTITY_VERIFICATION_STATUS_APPROVED,
  EventTypes.ADOPTION,
];

export const isPressable = (eventType: number) =>
  Object.values<number>(EventTypes).includes(eventType) && !WITHOUT_TARGET.includes(eventType);
