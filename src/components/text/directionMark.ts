import { isValidElement, type PropsWithChildren, type ReactNode } from 'react';

import { isRTL } from '@/platform/direction/direction';

const RIGHT_TO_LEFT_MARK = '\u200f';
const ARABIC_LETTERS = /[\u0620-\u064a]/g;
const LATIN_LETTERS = /[a-z\u00c0-\u024f]/gi;

/**
 * Belongs before an Arabic sentence that begins with a Latin name. Android and browsers take a text's direction
 * from its first letter, and would put the words out of order. An English one with an Arabic term stays as it is.
 */
export function directionMark(content: ReactNode): string {
  if (!isRTL()) return '';
  const words = wordsIn(content);
  const arabicFrom = words.search(ARABIC_LETTERS);
  const beginsInLatin = arabicFrom > 0 && words.slice(0, arabicFrom).search(LATIN_LETTERS) >= 0;
  return beginsInLatin && countOf(ARABIC_LETTERS, words) > countOf(LATIN_LETTERS, words)
    ? RIGHT_TO_LEFT_MARK
    : '';
}

const countOf = (letters: RegExp, words: string) => words.match(letters)?.length ?? 0;

function wordsIn(content: ReactNode): string {
  if (Array.isArray(content)) return content.map(wordsIn).join('');
  if (isValidElement<PropsWithChildren>(content)) return wordsIn(content.props.children);
  return typeof content === 'string' ? content : '';
}
