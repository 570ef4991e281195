import type { FlashcardPage, FlashcardQuestion } from '@/components/views/flashcards/FlashcardPage';
import type { FlashcardPageItem } from '@/components/views/flashcards/FlashcardPageItem';
import { isAnswered, reattemptsLeft } from '@/components/views/flashcards/FlashcardQuestionResponse';

export interface Option {
  group: string;
  items: FlashcardPageItem[];
}

/** In the order of their letters, which is a plain object's: whole numbers first and rising, then as they came. */
export function optionsOf({ pageItems }: FlashcardPage): Option[] {
  const byGroup: Record<string, Option> = Object.create(null);
  for (const item of pageItems) {
    const { type, group = '' } = item.itemContent ?? {};
    if (type === 'option') (byGroup[group] ??= { group, items: [] }).items.push(item);
  }
  return Object.values(byGroup);
}

export function choose(chosen: string[], group: string, isMultiChoice: boolean) {
  if (!isMultiChoice) return [group];
  return chosen.includes(group) ? chosen.filter((each) => each !== group) : [...chosen, group];
}

/** "missed" is a wrong choice that isn't given away yet, because another attempt may follow. */
export type OptionState = 'plain' | 'chosen' | 'right' | 'wrong' | 'missed';

export function stateOf(group: string, chosen: string[], question: FlashcardQuestion): OptionState {
  const { questionConfig, questionResponse } = question;
  const isChosen = chosen.includes(group);
  if (!isAnswered(questionResponse)) return isChosen ? 'chosen' : 'plain';

  const isFinal = reattemptsLeft(questionConfig, questionResponse) === 0;
  if (questionConfig.correctGroups.includes(group)) return isChosen || isFinal ? 'right' : 'plain';
  if (!isChosen) return 'plain';
  return isFinal ? 'wrong' : 'missed';
}
