import { parseObject } from '@/core/base/json';
import { type ActivityType, ActivityTypes as Types } from '@/core/tables/activityTypes';
import { Utils } from '@/core/Utils';
import type { LanguagePack } from '@/language/DefaultLanguagePack';
import { texts } from '@/language/texts';
import { QuizSettings, type QuizSettingsJson } from '@/models/quiz/QuizSettings';
import type { AppImages } from '@/theme/AppImages';

import type { Activity } from './Activity';

interface ActivitySize {
  /** Minutes; -1 for a quiz without a time limit. */
  estimatedTime: number;
  volumeDisplay: number | string;
}

interface ActivityDisplay {
  name: keyof LanguagePack['activity']['typeNames'];
  icon: Extract<keyof typeof AppImages, `${string}SVG`>;
  unit: 'page' | 'question' | 'card' | 'runtime';
  sizeOf: (activity: Activity) => ActivitySize;
}

/** Undefined for the kinds that the app lists but doesn't play. */
const DISPLAYS: Record<ActivityType, ActivityDisplay | undefined> = {
  [Types.DIGITAL_WHITEBOARD]: {
    name: 'document',
    icon: 'documentSlideSVG',
    unit: 'page',
    sizeOf: counted(2),
  },
  [Types.ASSIGNMENT]: { name: 'assignment', icon: 'assessmentSVG', unit: 'question', sizeOf: assignmentSize },
  [Types.QUIZ]: { name: 'quiz', icon: 'quizSVG', unit: 'question', sizeOf: quizSize },
  [Types.GROUPWORK]: undefined,
  [Types.DISCUSSION]: undefined,
  [Types.WEBLINK]: { name: 'weblink', icon: 'weblinkSVG', unit: 'page', sizeOf: webLinkSize },
  [Types.FLIPPED_CLASS]: undefined,
  [Types.VIDEO]: { name: 'video', icon: 'videoSVG', unit: 'runtime', sizeOf: videoSize },
  [Types.INTERACTIVE]: { name: 'interactive', icon: 'interactiveSVG', unit: 'page', sizeOf: counted(10) },
  [Types.APP]: undefined,
  [Types.YOUTUBE_VIDEO]: { name: 'youTubeVideo', icon: 'youtubeSVG', unit: 'runtime', sizeOf: videoSize },
  [Types.FLASHCARD]: { name: 'flashCard', icon: 'flashcardSVG', unit: 'card', sizeOf: counted(2) },
  [Types.NEW_OBJECTIVE_QUIZ]: { name: 'quiz', icon: 'quizSVG', unit: 'question', sizeOf: quizSize },
};

const displayOf = (activityType: number) => DISPLAYS[activityType as ActivityType];

export const iconOf = (activityType: number) => displayOf(activityType)?.icon ?? 'documentSlideSVG';

/** How a list describes an activity: "Document", 5 "Pages", 10 minutes. */
export function displayMetaOf(activity: Activity): ActivitySize & { typeName?: string; unit: string } {
  const { activityType, volume } = activity;
  const display = displayOf(activityType);
  if (!display) return { estimatedTime: 0, unit: '', volumeDisplay: volume };
  const { name, unit, sizeOf } = display;
  const words = texts().activity;
  return {
    typeName: words.typeNames[name],
    unit: unit === 'runtime' || volume === 1 ? words[unit] : words[`${unit}_n`],
    ...sizeOf(activity),
  };
}

const estimateOr = ({ estimatedDuration }: Activity, minutes: number) =>
  estimatedDuration ? Math.ceil(estimatedDuration / 60) : minutes;

function counted(minutesEach: number) {
  return (activity: Activity): ActivitySize => ({
    estimatedTime: estimateOr(activity, minutesEach * activity.volume),
    volumeDisplay: activity.volume,
  });
}

function videoSize(activity: Activity): ActivitySize {
  return {
    estimatedTime: estimateOr(activity, Math.ceil(activity.volume / 60)),
    volumeDisplay: Utils.formatToTimeString(activity.volume * 1000),
  };
}

function webLinkSize(activity: Activity): ActivitySize {
  return {
    estimatedTime: activity.metaInformation ? estimateOr(activity, 10) : 0,
    volumeDisplay: activity.volume,
  };
}

function assignmentSize({ metaInformation, volume }: Activity): ActivitySize {
  return {
    estimatedTime: minutes(parseObject(metaInformation)?.approxTimeToComplete),
    volumeDisplay: volume,
  };
}

function quizSize({ metaInformation, volume }: Activity): ActivitySize {
  const json = parseObject<QuizSettingsJson>(metaInformation);
  const settings = json && new QuizSettings(json);
  return {
    estimatedTime: minutes(settings?.getAllowedDuration()),
    volumeDisplay: settings?.getNumberOfQuestionsToLaunch(volume) ?? volume,
  };
}

/** What an author typed may be missing or a text, and either would spoil the module's total. */
function minutes(typed: unknown) {
  return Number(typed) || 0;
}
