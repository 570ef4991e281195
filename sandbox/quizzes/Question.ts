/** A sentence, with the picture of a pressure gauge where it has a reading, in tenths of a bar. */
export interface Illustrated {
  text: string;
  gauge?: number;
}

export interface Question extends Illustrated {
  section: string;
  options: Illustrated[];
  /** Options count from 1. A survey's question has none that is right. */
  rightAnswers: number[];
  explanation?: Illustrated;
}

/** The chosen options of every question, in the quiz's order. */
export type Answers = number[][];

export const isRight = ({ rightAnswers }: Question, chosen: number[] = []) =>
  chosen.length > 0 &&
  chosen.length === rightAnswers.length &&
  rightAnswers.every((option) => chosen.includes(option));

/** Options that the question has, each once, and several only where several are right. */
export const isChoice = ({ options, rightAnswers }: Question, chosen: unknown): chosen is number[] =>
  Array.isArray(chosen) &&
  chosen.every((option) => Number.isInteger(option) && option >= 1 && option <= options.length) &&
  new Set(chosen).size === chosen.length &&
  (chosen.length <= 1 || rightAnswers.length > 1);

/** Nobody can answer a question without options. */
export const isOpen = ({ options }: Question, chosen: number[] = []) => options.length > 0 && !chosen.length;

export const firstWrongOption = ({ options, rightAnswers }: Question) =>
  options.findIndex((_, index) => !rightAnswers.includes(index + 1)) + 1;
