import { DateUtils } from '@/core/base/DateUtils';
import { objectsIn } from '@/core/base/json';
import { EventTypes } from '@/core/tables/notificationEventTypes';
import type { LanguagePack } from '@/language/DefaultLanguagePack';
import type { TemplateValues } from '@/language/templates';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { Activity } from '@/models/activity/Activity';
import { JourneyStatus } from '@/models/codes/journeyStatus';

import { type EventData, type Person, wasUpdatedByReportee } from './EventData';

type Texts = LanguagePack['notification'];
type TextKey = { [Key in keyof Texts]: Texts[Key] extends string ? Key : never }[keyof Texts];
/** The text, and those of its values that aren't simply the event data's members of the same name. */
type Title = [TextKey, TemplateValues?];

const TITLES: Record<number, TextKey | ((data: EventData) => Title | undefined)> = {
  [EventTypes.LEARNER_ADDED_TO_SKILL]: 'addedInSkillMessage',
  [EventTypes.HOME_ACTIVITY_LAUNCHED]: activityLaunched,
  [EventTypes.ASSIGNMENT_SUBMITTED]: (data) =>
    byHeadCount(data, ', ', [
      'oneUserSubmittedAssignmentText',
      'twoUsersSubmittedAssignmentText',
      'moreUsersSubmittedAssignmentText',
    ]),

  [EventTypes.SELF_PACED_MODULE_PUBLISHED]: (data) =>
    data.isReminder ? ['moduleDueDateText', dueDateOf(data)] : ['modulePublishedText'],
  [EventTypes.MODULE_DUEDATE_CHANGE]: (data) => ['moduleDueDateChangeText', dueDateOf(data)],
  [EventTypes.MODULE_PROGRESS_RESET]: 'moduleProgressResetText',
  [EventTypes.MODULE_UNENROLL]: 'moduleUnEnrollText',
  [EventTypes.LIVE_MODULE_STARTED]: 'liveModuleStarted',
  [EventTypes.LIVE_MODULE_SCHEDULED]: ({ scheduledDate }) => [
    'liveModuleScheduledText',
    { scheduledDate: scheduledDate && DateUtils.convertUTCToCurrentTimeZone(scheduledDate).fromNow() },
  ],

  [EventTypes.BUZZ_POST_CREATED]: postCreated,
  [EventTypes.BUZZ_POST_COMMENT_RECEIVED]: (data) =>
    byHeadCount(
      data,
      ',',
      isTypedPost(data)
        ? ['oneUserCommentedOnPostText', 'twoUsersCommentedOnPostText', 'moreUsersCommentedOnPostText']
        : [
            'oneUserCommentedOnYourBuzzPostText',
            'twoUsersCommentedOnYourBuzzPostText',
            'moreUsersCommentedOnYourBuzzPostText',
          ],
    ),
  [EventTypes.BUZZ_POST_REPLY_RECEIVED]: (data) =>
    byHeadCount(
      data,
      ',',
      isTypedPost(data)
        ? ['oneUserRepliedToYourPost', 'twoUsersRepliedToYourPost', 'moreUsersRepliedToYourPost']
        : ['oneUserRepliedToYourBuzzPost', 'twoUsersRepliedToYourBuzzPost', 'moreUsersRepliedToYourBuzzPost'],
    ),

  [EventTypes.CLASSROOM_INVITED]: 'classRoomInvitedText',
  [EventTypes.CLASSROOM_BATCH_COMPLETED]: 'classRoomBatchCompletedText',
  [EventTypes.CLASSROOM_BATCH_SPACE_AVAILABLE]: 'classRoomBatchSpaceAvailableText',
  [EventTypes.CLASSROOM_ENROLLMENT_CHANGED]: 'classRoomEnrolledStatusChangedText',
  [EventTypes.CLASSROOM_NOMINATION_PUBLISHED]: 'classRoomNominationPublishedText',
  [EventTypes.CLASSROOM_PUBLISHED_IN_SKILL]: 'classRoomPublishedInSkillText',
  [EventTypes.CLASSROOM_LEARNER_BATCH_DELETED]: 'enrolledBatchDeleted',
  [EventTypes.CLASSROOM_LEARNER_BATCH_DETAIL_CHANGED]: 'classRoomLearnerBatchDetailChangeText',
  [EventTypes.CLASSROOM_INSTRUCTOR_INVITED]: 'classRoomInstructorInvitedText',
  [EventTypes.CLASSROOM_INSTRUCTOR_BATCH_DELETED]: 'classRoomInstructorBatchDeleted',
  [EventTypes.CLASSROOM_INSTRUCTOR_BATCH_DETAIL_CHANGED]: 'classRoomInstructorBatchDetailChangedText',

  [EventTypes.INVITED_TO_TEAM]: 'invitedToTeamText',
  [EventTypes.REQUESTED_TO_JOIN_TEAM]: 'requestedToJoinTeamText',
  [EventTypes.MEMBER_ACCEPTED_TO_TEAM]: 'memberAcceptedToTeamText',
  [EventTypes.MEMBER_REJECTED_TO_TEAM]: 'memberRejectedToTeamText',

  [EventTypes.JOURNEY_SUBMITTED]: 'journeySubmittedText',
  [EventTypes.JOURNEY_STATUS_UPDATED]: 'journeyStatusUpdatedText',
  [EventTypes.JOURNEY_ASSIGNED]: 'journeyAssignedText',
  [EventTypes.IDAP_APPROVED]: ({ idapStatus }) => [
    'IDAPTitleText',
    {
      iDapStatus:
        texts().notification[idapStatus === JourneyStatus.APPROVED ? 'approvedText' : 'rejectedText'],
    },
  ],
  [EventTypes.IDAP_JOURNEY_STATUS_UPDATED]: (data) => [
    'IDAPJourneyStatusUpdatedText',
    { updateStatus: texts().notification[wasUpdatedByReportee(data) ? 'reporteeText' : 'managerText'] },
  ],
};

/** At a school the app words the notification itself. Empty for an event that schools don't have. */
export function schoolTitleOf(eventType: number, data: EventData) {
  const rule = TITLES[eventType];
  const title: Title | undefined = typeof rule === 'string' ? [rule] : rule?.(data);
  if (!title) return '';
  const [key, values] = title;
  const text = texts().notification[key];
  return stringTemplateParser(text, { ...membersNamedIn(text, data), ...values });
}

/** A member that the server left out shows as nothing, not as "%moduleName%". */
const membersNamedIn = (text: string, data: EventData): TemplateValues =>
  Object.fromEntries(
    Array.from(text.matchAll(/%(\w+)%/g), ([, name = '']) => [name, String(data[name] ?? '')]),
  );

const joinWords = (...words: (string | undefined)[]) => words.filter(Boolean).join(' ');
const fullName = (person: Person) => joinWords(person.firstName, person.lastName);
const isTypedPost = (data: EventData) => Number(data.buzzpostTypeId) > 1;

const dueDateOf = ({ dueDate }: EventData) => ({
  dueDate: dueDate && DateUtils.formatDate(dueDate, 'DD MMM, Y hh:mm A'),
});

/** Names the first two people and counts the rest. */
function byHeadCount(
  data: EventData,
  separator: string,
  keys: [one: TextKey, two: TextKey, more: TextKey],
): Title | undefined {
  const people = objectsIn(data.names);
  const key = keys[Math.min(people.length, 3) - 1];
  const userName = people.slice(0, 2).map(fullName).join(separator);
  return key && [key, { userName, length: people.length - 2, buzzType: data.buzzTypeName }];
}

function postCreated(data: EventData): Title {
  return isTypedPost(data)
    ? [
        'newBuzzPostOnBuzzTypeText',
        { buzzInfo: joinWords(data.buzzTypeName, data.buzzPostText, fullName(data)) },
      ]
    : ['newBuzzPostByUserText', { userName: fullName(data) }];
}

function activityLaunched(data: EventData): Title {
  const activityType = Number(data.activityType);
  if (!(activityType > 0)) return ['activityAssignedUnderCourse'];
  return [
    'newActivityType',
    { typeName: new Activity({ activityType }).getActivityTypeDisplayMeta().typeName },
  ];
}
