import { Profanity } from '@2toad/profanity';

/** Hindi as people type it. The library has it only in its own letters. */
const HINDI = [
  ...['behenchod', 'bhenchod', 'behnchod', 'benchod', 'bsdk', 'bhosdike', 'bhosadike', 'bhosdi'],
  ...['madarchod', 'maderchod', 'bkl', 'chutiya', 'chutiye', 'chutia', 'chut', 'choot'],
  ...['lauda', 'lavda', 'lawda', 'lund', 'loda', 'gaand', 'gandu', 'gaandu', 'jhant', 'jhaant'],
  ...['randi', 'raand', 'rakhail', 'harami', 'haramkhor', 'haramzada', 'haramzade', 'kamina', 'kamine'],
  ...['kutta', 'kutte', 'kutiya', 'suar', 'tatti', 'chodu', 'chinal'],
];

/** On the library's English list, but also said at work, by a doctor, or of a colleague. */
const HARMLESS = [
  ...['a55', 'balls', 'bloody', 'butt', 'butts', 'cipa', 'cock', 'cocks', 'cum', 'dink', 'dinks', 'dogging'],
  ...['dyke', 'flange', 'gaylord', 'hoar', 'hoes', 'lust', 'masochist', 'muff', 'pawn', 'poop', 'prick'],
  ...['pricks', 'pron', 'sadist', 'screwing', 'sex', 'shag', 'smut', 'snatch'],
  ...['spac', 'spunk', 'tit', 'willies'],
  ...['anal', 'anus', 'breasts', 'clitoris', 'ejaculate', 'ejaculated', 'ejaculates', 'ejaculation', 'labia'],
  ...['orgasm', 'orgasms', 'penis', 'rectum', 'scrotum', 'semen', 'testicle', 'vagina', 'viagra', 'vulva'],
  ...['bum', 'cok', 'cox', 'cumming', 'fanny', 'fook', 'hoare', 'kock', 'kum', 'kummer', 'wang', 'willy'],
];

/** Names that are abuse in small letters. */
const NAMES = /\b(?:Chutia|Coon|Dick|Lauda|Lund|Randi|Suar)\b/g;

const filter = new Profanity({ languages: ['en'], wholeWord: true });
filter.addWords(HINDI);
filter.removeWords(HARMLESS);

export const hasBadLanguage = (text: string) => filter.exists(text.replace(NAMES, ''));
