import { objectsIn } from '@/core/base/json';
import type { Sent } from '@/models/module/ModuleJson';

import { type FlashcardPageItem, type FlashcardPageItemJson, readPageItem } from './FlashcardPageItem';
import {
  type FlashcardQuestionConfig,
  type FlashcardQuestionConfigJson,
  isMatchOptions,
  readQuestionConfig,
} from './FlashcardQuestionConfig';
import {
  type FlashcardQuestionResponse,
  isAnswered,
  readQuestionResponse,
} from './FlashcardQuestionResponse';

/** The templates that are laid out apart: a card, and a question's options, that are only pictures. */
const CARD_TEMPLATE_IDS = { TEMPLATE_9: '9' } as const;
export const QUIZ_TEMPLATE_IDS = { TEMPLATE_5: 'quiz_5' } as const;

export interface FlashcardPageMetaData {
  templateId: string;
  consumableBackgroundUrl: string;
  /** In per cent. */
  backgroundOpacity: number;
}

export interface FlashcardQuestion {
  questionId: number;
  questionConfig: FlashcardQuestionConfig;
  questionResponse: FlashcardQuestionResponse;
}

/** One card. It is never changed in place: an answer makes a new one, and only that is drawn again. */
export interface FlashcardPage {
  /** Its place in the deck, from 1. */
  pageSequence: number;
  pageMetaData: FlashcardPageMetaData;
  pageItems: FlashcardPageItem[];
  question?: FlashcardQuestion;
}

export type QuizPage = Required<FlashcardPage>;

export type FlashcardPageJson = Sent<{
  pageSequence: number;
  pageItems: FlashcardPageItemJson[];
  pageMetaData: Sent<
    FlashcardPageMetaData & {
      isQuizTemplate: boolean;
      questionId: number;
      questionConfig: FlashcardQuestionConfigJson;
      questionResponse: Sent<FlashcardQuestionResponse>;
    }
  >;
}>;

export function readPage(json: FlashcardPageJson): FlashcardPage {
  const meta = json.pageMetaData ?? {};
  return {
    pageSequence: json.pageSequence || 0,
    pageItems: objectsIn(json.pageItems).map(readPageItem),
    pageMetaData: {
      templateId: meta.templateId || '',
      consumableBackgroundUrl: meta.consumableBackgroundUrl || '',
      backgroundOpacity: meta.backgroundOpacity || 100,
    },
    question: meta.isQuizTemplate
      ? {
          questionId: meta.questionId || 0,
          questionConfig: readQuestionConfig(meta.questionConfig ?? {}),
          questionResponse: readQuestionResponse(meta.questionResponse ?? {}),
        }
      : undefined,
  };
}

export const isQuiz = (page?: FlashcardPage): page is QuizPage => page?.question !== undefined;

/** An author may have deleted all options, or one side of a match: that asks nothing. */
export function isAnswerable(page?: FlashcardPage): page is QuizPage {
  if (!isQuiz(page)) return false;
  const contents = page.pageItems.map(({ itemContent }) => itemContent);
  return isMatchOptions(page.question.questionConfig)
    ? ['source', 'target'].every((side) => contents.some((content) => content?.matchEntityType === side))
    : contents.some((content) => content?.type === 'option');
}

/** A mandatory question that is still open holds the deck. */
export const isLocked = (page?: FlashcardPage) =>
  isAnswerable(page) &&
  page.question.questionConfig.isMandatory &&
  !isAnswered(page.question.questionResponse);

export const isImageOnlyTemplate = ({ pageMetaData }: FlashcardPage) =>
  pageMetaData.templateId === CARD_TEMPLATE_IDS.TEMPLATE_9;

export const getQuestionItems = ({ pageItems }: FlashcardPage) =>
  pageItems.filter(({ itemContent }) => itemContent?.type === 'question');
