import { parseObject } from '@/core/base/json';
import { ActivityTypes } from '@/core/tables/activityTypes';
import { Utils } from '@/core/Utils';
import { texts } from '@/language/texts';
import type { Activity } from './Activity';
import { QuizSettings, type QuizSettingsJson } from '@/models/quiz/QuizSettings';

interface ActivityDisplayMeta {
  /** Missing for the kinds that the app lists but doesn't play. */
  typeName?: string;
  /** Minutes; -1 for a quiz without a time limit. */
  estimatedTime: number;
  unit: string;
  volumeDisplay: number | string;
}

/** How a list describes an activity: "Document", 5 "Pages", 10 minutes. */
export function displayMetaOf(activity: Activity): ActivityDisplayMeta {
  const { activityType, volume, estimatedDuration, metaInformation } = activity;
  const words = texts().activity;
  const names = words.typeNames;

  const estimateOr = (minutes: number) => (estimatedDuration ? Math.ceil(estimatedDuration / 60) : minutes);
  const counted = (typeName: string, unit: 'page' | 'question' | 'card', estimatedTime: number) => ({
    typeName,
    estimatedTime,
    unit: volume === 1 ? words[unit] : words[`${unit}_n`],
    volumeDisplay: volume,
  });
  const timed = (typeName: string) => ({
    typeName,
    estimatedTime: estimateOr(Math.ceil(volume / 60)),
    unit: words.runtime,
    volumeDisplay: Utils.formatToTimeString(volume * 1000),
  });

  switch (activityType) {
    case ActivityTypes.DIGITAL_WHITEBOARD:
      return counted(names.document, 'page', estimateOr(2 * volume));
    case ActivityTypes.INTERACTIVE:
      return counted(names.interactive, 'page', estimateOr(10 * volume));
    case ActivityTypes.FLASHCARD:
      return counted(names.flashCard, 'card', estimateOr(2 * volume));
    case ActivityTypes.WEBLINK:
      return counted(names.weblink, 'page', metaInformation ? estimateOr(10) : 0);
    case ActivityTypes.VIDEO:
      return timed(names.video);
    case ActivityTypes.YOUTUBE_VIDEO:
      return timed(names.youTubeVideo);
    case ActivityTypes.ASSIGNMENT:
      return counted(
        names.assignment,
        'question',
        minutes(parseObject(metaInformation)?.approxTimeToComplete),
      );
    case ActivityTypes.QUIZ:
    case ActivityTypes.NEW_OBJECTIVE_QUIZ: {
      const json = parseObject<QuizSettingsJson>(metaInformation);
      const settings = json && new QuizSettings(json);
      return {
        ...counted(names.quiz, 'question', minutes(settings?.getAllowedDuration())),
        volumeDisplay: settings?.getNumberOfQuestionsToLaunch(volume) ?? volume,
      };
    }
    default:
      return { estimatedTime: 0, unit: '', volumeDisplay: volume };
  }
}

/** What an author typed may be missing or a text, and either would spoil the module's total. */
const minutes = (typed: unknown) => Number(typed) || 0;
