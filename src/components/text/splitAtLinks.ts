interface TextPiece {
  words: string;
  isLink: boolean;
}

const LABEL = '[a-z0-9\\u00c0-\\u1fff-]+';
const PORT_AND_PATH = '(?::\\d{1,5})?(?:[/?#].*)?';
const WITH_SCHEME = new RegExp(`^https?://${LABEL}(?:\\.${LABEL})*${PORT_AND_PATH}$`, 'i');
const WITHOUT_SCHEME = new RegExp(`^(?:${LABEL}\\.)+[a-z]{2,24}${PORT_AND_PATH}$`, 'i');
const FILE_NAME = /^[^/]+\.(?:pdf|docx?|xlsx?|pptx?|txt|csv|zip|png|jpe?g|gif|mp[34])$/i;
/** Two sentences without a space between them, or "Mr.Sharma". An address with a rarer ending needs "www." or a path. */
const JOINED_WORDS = /^[^./:?]+\.(?!(?:com|org|net|edu|gov|info|biz|app|dev)$)[a-z]{3,}$/i;

/** Only these are handed to the device: other schemes can run code or open other apps. */
export const hasWebScheme = (address: string) => /^https?:\/\/./i.test(address);

/** Stricter than for an address that is given as one: here we only guess that a word is meant as a link. */
const isWebAddress = (word: string) =>
  WITH_SCHEME.test(word) || (WITHOUT_SCHEME.test(word) && !FILE_NAME.test(word) && !JOINED_WORDS.test(word));

/** In front of an address that lacks its space, as in "Join here:https://…". */
const LEAD_IN = /^[^/?]*?(?=https?:\/\/)/i;

/** Where a word begins and ends without the brackets, quotes and stops of the sentence around it. */
function boundsWithoutPunctuation(word: string) {
  let start = LEAD_IN.exec(word)?.[0].length ?? 0;
  let end = word.length;
  while (start < end && '([<"\'“‘'.includes(word.charAt(start))) start++;
  const closers = '.,;:!?،؛؟।。，、；！？）」]>"\'”’…' + (word.includes('(', start) ? '' : ')');
  while (end > start && closers.includes(word.charAt(end - 1))) end--;
  return { start, end };
}

/** A text as its web addresses and the stretches between them. Line breaks stay, other white space is a space. */
export function splitAtLinks(source: string): TextPiece[] {
  const text = source.replace(/\r\n?/g, '\n').replace(/[^\S\n]/g, ' ');
  const pieces: TextPiece[] = [];
  let taken = 0;

  for (const { 0: word, index } of text.matchAll(/\S+/g)) {
    const { start, end } = boundsWithoutPunctuation(word);
    const address = word.slice(start, end);
    if (!isWebAddress(address)) continue;
    pieces.push({ words: text.slice(taken, index + start), isLink: false }, { words: address, isLink: true });
    taken = index + end;
  }

  pieces.push({ words: text.slice(taken), isLink: false });
  return pieces.filter((piece) => piece.words);
}
