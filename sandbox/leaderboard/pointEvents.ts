import { hasPassed } from '../quizzes/classicQuiz';
import { ActivityTypes, type Activity } from '../records/activities';
import type { Records } from '../records/makeRecords';
import { ModuleTypes } from '../records/modules';
import { POINTS_TABLE, type PointRule } from './pointRules';

export const EventEntities = { MODULE: 1, ACTIVITY: 2, ARTIFACT: 5 } as const;

/** Something that has earned somebody points. */
export interface PointEvent {
  userId: number;
  eventIdentifier: PointRule;
  eventDate: string;
  pointsEarned: number;
  entityType: number;
  eventEntityId?: number | string;
  moduleName: string;
  activityName?: string;
  /** What the leaderboard can be narrowed to. */
  skillId?: number;
}

/** What the events are read from. */
type Deeds = Pick<
  Records,
  'modules' | 'activities' | 'usages' | 'enrolments' | 'artifacts' | 'artifactVisits' | 'quizAttempts'
>;

const activityEvents: Record<number, PointRule> = {
  [ActivityTypes.DOCUMENT]: 'onDocumentActivityCompleted',
  [ActivityTypes.ASSIGNMENT]: 'onAssignmentActivityCompleted',
  [ActivityTypes.WEBLINK]: 'onWebLinkActivityCompleted',
  [ActivityTypes.VIDEO]: 'onVideoActivityCompleted',
  [ActivityTypes.INTERACTIVE]: 'onInteractiveActivityCompleted',
  [ActivityTypes.YOUTUBE_VIDEO]: 'onYouTubeActivityCompleted',
  [ActivityTypes.FLASHCARD]: 'onFlashCardActivityCompleted',
};

const moduleEvents: Record<number, PointRule> = {
  [ModuleTypes.LIVE]: 'onAttendLiveClass',
  [ModuleTypes.MOOC]: 'onMoocModuleCompleted',
  [ModuleTypes.CLASSROOM]: 'onClassroomModuleCompletion',
};

const artifactEvents = {
  article: 'onArtifactArticleCompleted',
  video: 'onArtifactVideoCompleted',
  podcast: 'onArtifactPodcastCompleted',
} as const;

const isQuiz = ({ activityType }: Activity) =>
  activityType === ActivityTypes.QUIZ || activityType === ActivityTypes.SERVICE_QUIZ;

/** All that has earned anybody points by learning, in no order. */
export function eventsOf(deeds: Deeds): PointEvent[] {
  const modules = new Map(deeds.modules.map((module) => [module.moduleId, module]));
  const activities = new Map(deeds.activities.map((activity) => [activity.activityId, activity]));

  function quizEvent(userId: number, quiz: Activity): PointRule {
    const attempt = deeds.quizAttempts.find(
      (each) => each.userId === userId && each.quizId === quiz.activityId,
    );
    const hasFailed = attempt?.answers.length && !hasPassed(quiz, attempt.answers);
    return hasFailed ? 'onQuizActivityFailCompleted' : 'onQuizActivityPassCompleted';
  }

  const fromActivities = deeds.usages.flatMap(({ userId, activityId, isCompleted, completionDate }) => {
    const activity = activities.get(activityId);
    const module = activity && modules.get(activity.moduleId);
    if (!isCompleted || !completionDate || !module) return [];
    const event = isQuiz(activity) ? quizEvent(userId, activity) : activityEvents[activity.activityType];
    return event
      ? pointEvent(userId, event, completionDate, {
          entityType: EventEntities.ACTIVITY,
          eventEntityId: activityId,
          moduleName: module.name,
          activityName: activity.name,
          skillId: module.skillId,
        })
      : [];
  });

  const fromModules = deeds.enrolments.flatMap(({ userId, moduleId, completedOn, completionDueDate }) => {
    const module = modules.get(moduleId);
    if (!completedOn || !module) return [];
    const isInTime = !completionDueDate || completedOn <= completionDueDate;
    const events = [
      moduleEvents[module.moduleType] ?? 'onSelfPacedModuleCompleted',
      ...(isInTime ? (['onearlySelfPacedModuleCompletion'] as const) : []),
    ];
    return events.map((event) =>
      pointEvent(userId, event, completedOn, {
        entityType: EventEntities.MODULE,
        eventEntityId: moduleId,
        moduleName: module.name,
        skillId: module.skillId,
      }),
    );
  });

  const fromArtifacts = deeds.artifactVisits.flatMap(
    ({ userId, artifactId, isCompleted, lastAccessedOn }) => {
      const artifact = deeds.artifacts.find(({ id }) => id === artifactId);
      if (!isCompleted || !artifact) return [];
      return pointEvent(userId, artifactEvents[artifact.type], lastAccessedOn, {
        entityType: EventEntities.ARTIFACT,
        eventEntityId: artifactId,
        moduleName: artifact.title,
      });
    },
  );

  return [...fromActivities, ...fromModules, ...fromArtifacts];
}

type Subject = Omit<PointEvent, 'userId' | 'eventIdentifier' | 'eventDate' | 'pointsEarned'>;

export const pointEvent = (
  userId: number,
  eventIdentifier: PointRule,
  eventDate: string,
  subject: Subject,
): PointEvent => ({
  userId,
  eventIdentifier,
  eventDate,
  pointsEarned: POINTS_TABLE[eventIdentifier],
  ...subject,
});
