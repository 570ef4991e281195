import { MultipleChoiceQuestion } from '@/models/quiz/MultipleChoiceQuestion';
import { QuizQuestionContentItem } from '@/models/quiz/QuizQuestionContentItem';

import { fieldNamesOf, Marks, VERSION_HEADER } from './marks';

const APP_CLASSES = new Map<string, () => object>([
  ['Mopokiv.model.quiz.MultipleChoiceQuestion', () => new MultipleChoiceQuestion()],
  ['Mopokiv.model.quiz.QuizQuestionContentItem', () => new QuizQuestionContentItem()],
]);

/** From a class's code to the server's name for it. */
type ClassTable = Map<string, string>;

/** The root object of a serialized text. Null for a class that its table lacks, undefined for one that we lack. */
export function deSerialize(text: string): unknown {
  const [count, ...fields] = split(text.slice(VERSION_HEADER.length), Marks.FIELD);
  const tableLength = toNumber(count) * 2;
  const classes: ClassTable = new Map();
  for (let at = 0; at < Math.min(tableLength, fields.length); at += 2)
    classes.set(fields[at]!, fields[at + 1] ?? '');
  return readValue(fields.slice(tableLength).join(Marks.FIELD), classes);
}

/** Cuts at the separators outside all brackets. An empty last piece is none. */
function split(text: string, separator: string) {
  const pieces: string[] = [];
  let depth = 0;
  let start = 0;
  for (let at = 0; at < text.length; at++) {
    const character = text[at];
    if (character === Marks.OPEN_OBJECT || character === Marks.OPEN_LIST) depth++;
    else if (character === Marks.CLOSE_OBJECT || character === Marks.CLOSE_LIST) depth--;
    else if (character === separator && depth === 0) {
      pieces.push(text.slice(start, at));
      start = at + 1;
    }
  }
  return start < text.length ? [...pieces, text.slice(start)] : pieces;
}

function readValue(text: string, classes: ClassTable): unknown {
  if (text.startsWith(Marks.OPEN_LIST)) return readList(text.slice(1, -1), classes);

  const [code = '', ...fields] = split(
    text.startsWith(Marks.OPEN_OBJECT) ? text.slice(1, -1) : text,
    Marks.FIELD,
  );
  switch (code) {
    case Marks.TEXT:
      return fields[0] ?? '';
    case Marks.NUMBER:
      return toNumber(fields[0]);
    case Marks.BOOLEAN:
      return fields[0] === '1';
    case Marks.DATE:
      return toDate(fields[0]);
  }
  const className = classes.get(code);
  if (className === undefined) return null;
  const object = APP_CLASSES.get(className)?.();
  return object && fill(object as Record<string, unknown>, fields, classes);
}

const TYPES_STANDING_ALONE: string[] = [Marks.TEXT, Marks.NUMBER, Marks.BOOLEAN];

function readList(text: string, classes: ClassTable) {
  const elements = split(text, Marks.ELEMENT);
  const list: unknown[] = [];
  for (let at = 0; elements[at]; at++) {
    let element = elements[at]!;
    if (TYPES_STANDING_ALONE.includes(element)) element += Marks.FIELD + (elements[++at] ?? '');
    list.push(readValue(element, classes));
  }
  return list;
}

function fill(object: Record<string, unknown>, fields: string[], classes: ClassTable) {
  fieldNamesOf(object).forEach((name, at) => {
    try {
      object[name] = readField(fields[at], object[name], classes);
    } catch {
      // A field that can't be read leaves the default in place.
    }
  });
  return object;
}

/** Only the default says which type a field has. */
function readField(field: string | undefined, initial: unknown, classes: ClassTable) {
  if (field === '' || initial === undefined) return undefined;
  if (field === Marks.NULL) return null;
  if (typeof initial === 'boolean') return field === '1';
  if (field === undefined) return typeof initial === 'object' ? initial : null;
  if (typeof initial === 'string') return field;
  if (typeof initial === 'number') return toNumber(field);
  return initial instanceof Date ? toDate(field) : readValue(field, classes);
}

const DECIMAL = /^[+-]?(\d+(\.\d*)?|\.\d+)(e[+-]?\d+)?$/i;

function toNumber(field = '') {
  if (!DECIMAL.test(field)) throw new Error('A field of a serialized question is no number.');
  return Number(field);
}

const toDate = (field?: string) => new Date(Math.trunc(toNumber(field)));
