import { digitsOf } from '@/core/base/latinDigits';

interface CodeShape {
  length: number;
  isNumeric: boolean;
  /** The code so far has been refused: whatever is typed behind it begins a new one. */
  isWrong?: boolean;
}

/** The code after an edit of its field. A whole code that is pasted behind the old one takes its place. */
export function readCode(text: string, before: string, { length, isNumeric, isWrong }: CodeShape) {
  const typed = isNumeric ? digitsOf(text) : text.replace(/\s/g, '');
  const added = typed.startsWith(before) ? typed.slice(before.length) : typed;
  const isNew = added.length >= length || (isWrong && added);
  return (isNew ? added : typed).slice(0, length);
}
