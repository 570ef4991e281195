import { unescapeMarkup } from '@/core/base/unescapeMarkup';

/** For comparing: the server may give a text back with other blanks, or as HTML. */
export const wordsOf = (text: string) => unescapeMarkup(text).replace(/<[^>]*>|&nbsp;|\s/g, '');
