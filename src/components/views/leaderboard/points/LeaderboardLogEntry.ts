import { DateUtils } from '@/core/base/DateUtils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

export const EventEntities = {
  MODULE: 1,
  ACTIVITY: 2,
  BUZZ: 3,
  USER_ACTION: 4,
  ARTIFACT: 5,
  JOURNEY: 6,
} as const;

/** A record of the log. Any field may be missing. */
export interface LogRecordJson {
  eventIdentifier?: string | null;
  /** The learner's local time. */
  eventDate?: string | null;
  pointsEarned?: number | null;
  /** One of `EventEntities`. */
  entityType?: number | null;
  /** Of an artifact, too. */
  moduleName?: string | null;
  /** Of a journey. */
  entityName?: string | null;
  activityName?: string | null;
  /** The server's own words, for an event that the app doesn't know. */
  event?: string | null;
  /** On the first record of a page: the length of the whole log. */
  totalCount?: number | null;
}

type EventTexts = ReturnType<typeof texts>['leaderBoardEventMessage'];

/** The text of each event that earns points. */
const EVENT_TEXTS = {
  externalClassroomModuleCompletion: 'externalClassroomModuleCompletion',
  onAssignmentActivityCompleted: 'onAssignmentCompletion',
  onAttendLiveClass: 'onAttendLiveClass',
  onAttendLiveClassAndWatchRecordingReplay: 'onAttendLiveClassAndReplay',
  onBuzzPostCommentCreated: 'onBuzzPostComment',
  onBuzzPostCreated: 'onPostingBuzz',
  onClassroomModuleCompletion: 'onAttendingClassroomModule',
  onClassroomSurveySubmitted: 'onClassroomSurveySubmit',
  onDocumentActivityCompleted: 'onDocumentActivityCompletion',
  // The server spells this one with a small "e".
  onearlySelfPacedModuleCompletion: 'onEarlySPModuleCompletion',
  onFlashCardActivityCompleted: 'onFlashCardsCompletion',
  onInteractiveActivityCompleted: 'onSCORMCompletion',
  onMaxScoreCredit: 'onMaxingQuiz',
  onMoocModuleCompleted: 'onMoocModuleCompletion',
  onQuizActivityFailCompleted: 'onFailingQuiz',
  onQuizActivityPassCompleted: 'onPassingQuiz',
  onSelfPacedModuleCompleted: 'onSPModuleCompletion',
  onSelfPacedModuleSurveySubmitted: 'onSPSurveySubmission',
  onUserFirstLogin: 'onFirstLogin',
  onUserLogin: 'onUserLogin',
  onVideoActivityCompleted: 'onVideoActivityCompletion',
  onWatchRecordingReplay: 'onWatchRecordingReplay',
  onWebLinkActivityCompleted: 'weblinkActivityCompletion',
  onYouTubeActivityCompleted: 'onYoutubeActivityCompletion',
  onArtifactArticleCompleted: 'onArtifactArticleCompleted',
  onArtifactVideoCompleted: 'onArtifactVideoCompleted',
  onArtifactPodcastCompleted: 'onArtifactPodcastCompleted',
  onJourneyCompleted: 'onJourneyCompleted',
} as const satisfies Record<string, keyof EventTexts>;

const isKnown = (event: unknown): event is keyof typeof EVENT_TEXTS =>
  Object.hasOwn(EVENT_TEXTS, String(event));

/** One event of the points log, in words. */
export class LeaderboardLogEntry {
  constructor(private readonly record: LogRecordJson) {}

  /** Empty for what earned nothing, which isn't shown. */
  getPointsText() {
    const { pointsEarned } = this.record;
    return pointsEarned ? earnedText(pointsEarned) : '';
  }

  getEventDescriptionText() {
    const { eventIdentifier, entityType, moduleName, activityName, entityName, event } = this.record;
    const template = isKnown(eventIdentifier)
      ? texts().leaderBoardEventMessage[EVENT_TEXTS[eventIdentifier]]
      : '';
    const { terms } = texts();
    switch (entityType) {
      case EventEntities.MODULE:
        return this.parseText(template, moduleName || deleted(terms.module));
      case EventEntities.ACTIVITY:
        return this.parseText(template, moduleName || deleted(terms.module), activityName || deleted());
      case EventEntities.ARTIFACT:
        return this.parseText(template, moduleName || deleted());
      case EventEntities.JOURNEY:
        return this.parseText(template, entityName || deleted(terms.journey));
      default:
        return template || (event ?? '');
    }
  }

  getCompletedDateText() {
    const { eventDate } = this.record;
    if (!eventDate) return '';
    const date = DateUtils.formatDate(eventDate, 'MMM D, YYYY [at] h:mm A');
    return stringTemplateParser(texts().leaderBoardEventMessage.onDateCompletedText, {
      date,
    });
  }

  parseText(template: string, name: string, activityName = '') {
    return stringTemplateParser(template, {
      moduleName: inQuotes(name),
      activityName: inQuotes(activityName),
    });
  }
}

const inQuotes = (name: string) => `"${name}"`;

const deleted = (term = '') => `(${[texts().common.deletedText, term].filter(Boolean).join(' ')})`;

export const earnedText = (pointsEarned: number) =>
  stringTemplateParser(texts().leaderBoardEventMessage.pointsText, { pointsEarned });
