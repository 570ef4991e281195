import { deSerialize } from './deSerialize';
import { Marks, PREFIX_FOR_TRANSIENT_PROPS } from './marks';
import { getClassName, serialize } from './serialize';

const RESERVED = new RegExp(`[${Object.values(Marks).join('')}]`, 'g');

/** The text format in which the server keeps a question. */
export const Serializer = {
  PREFIX_FOR_TRANSIENT_PROPS,
  fieldSeparator: Marks.FIELD,
  deSerialize,
  serialize,
  getClassName,
  removeRestrictedCharacters: (text: string) => text.replace(RESERVED, ''),
};
