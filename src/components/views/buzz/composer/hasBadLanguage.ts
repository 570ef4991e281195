import { Profanity } from '@2toad/profanity';

/** Hindi as people type it. The library has it only in its own letters. */
const HINDI = [
  ...['behenchod', 'bhenchod', 'behnchod', 'benchod', 'bsdk', 'bhosdike', 'bhosadike', 'bhosdi'],
  ...['madarchod', 'maderchod', 'bkl', 'chutiya', 'chutiye', 'chutia', 'chut', 'choot'],
  ...['lauda', 'lavda', 'lawda', 'lund', 'loda', 'lode', 'gaand', 'gandu', 'gaandu', 'jhant', 'jhaant'],
  ...['randi', 'raand', 'rakhail', 'harami', 'haramkhor', 'haramzada', 'haramzade', 'kamina', 'kamine'],
  ...['kutta', 'kutte', 'kutiya', 'suar', 'tatti', 'hijra', 'chodu', 'chinal'],
];

/** On the library's English list, and on any building site. */
const HARMLESS = ['balls', 'butt', 'flange', 'pawn', 'screwing', 'sex'];

const filter = new Profanity({ languages: ['en'], wholeWord: true });
filter.addWords(HINDI);
filter.removeWords(HARMLESS);

export const hasBadLanguage = (text: string) => filter.exists(text);
