export const QuestionTypes = { SINGLE_CHOICE: 1, MULTI_CHOICE: 2, MATCH_OPTIONS: 3 } as const;

/** An item before it has its id. */
export interface Item {
  itemType: number;
  content: Record<string, unknown>;
  /** A path in sandbox/assets. */
  media?: string;
}

export interface Question {
  type: number;
  /** The groups of the right options. A match has none: its partners share a group. */
  right: string[];
  isMandatory: boolean;
  score: number;
  negativeScore: number;
  /** In seconds. */
  duration: number;
  reattemptCount: number;
  explanation: string;
}

export interface Card {
  templateId: string;
  items: Item[];
  background?: string;
  question?: Question;
}

export interface Deck {
  look: { previewLayout: 'fixed' | 'floating'; themeBackgroundColor: string; themeColor: string };
  cards: Card[];
}

export const AnswerStates = { OPEN: 1, ANSWERED: 2, TIMED_OUT: 3 } as const;

export interface CardResponse {
  answerState: number;
  isCorrect: boolean;
  score: number;
  timeSpent: number;
  answer: string;
  pastAttemptsCount: number;
  pastAttempts: unknown[];
}
