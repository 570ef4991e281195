import type { Sample } from '@/illustrations/gallery/Sample';

const SCORE_REPORT = { width: 190, height: 190 };
const ASSIGNMENT = { ...SCORE_REPORT, style: { marginTop: 20 } };
const FLASHCARD = { width: 317, height: 255 };
const VIDEO_QUESTION = { width: 250, height: 250 };
const RULE = { ground: '#F5F5F5', band: 65 };

export const results: Sample[] = [
  { source: 'quizResultVIEW', ...SCORE_REPORT },
  { source: 'quizFailVIEW', ...SCORE_REPORT },
  { source: 'scoreCardPass', ...ASSIGNMENT },
  { source: 'scoreCardFail', ...ASSIGNMENT },
  { source: 'accomplishment', ...FLASHCARD },
  { source: 'disappointment', ...FLASHCARD },
  { source: 'quizHurry', ...VIDEO_QUESTION },
  { source: 'quizOpps', ...VIDEO_QUESTION },
  { source: 'quizGuess', ...VIDEO_QUESTION },
  { source: 'quizProctored' },
  { source: 'quizProctoredPromptOne', ...RULE },
  { source: 'quizProctoredPromptFour', ...RULE },
  { source: 'quizProctoredPromptTwo', ...RULE },
  { source: 'quizProctoredPromptThree', ...RULE },
  { source: 'proctoredNotAvailable' },
];
