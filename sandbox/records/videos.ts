import type { Activity } from './activities';
import type { Records } from './makeRecords';

/** What a video can play. `file` and `poster` are paths in sandbox/assets; a sound has no picture. */
export const clips = {
  practice: { file: 'video/practice.mp4', poster: 'video/practice.png' },
  extinguisher: { file: 'video/extinguisher.mp4', poster: 'video/extinguisher.png' },
  upright: { file: 'video/upright.mp4', poster: 'video/upright.png' },
  stream: { file: 'video/practice.mp4', poster: 'video/practice.png', stream: 'video/practice/rising.m3u8' },
  sound: { file: 'audio/chime.mp3' },
  missing: { file: 'video/practice.mp4', poster: 'video/practice.png', stream: 'video/missing.mp4' },
};

interface VideoQuestion {
  questionId: number;
  /** In milliseconds. */
  time: number;
  text: string;
  options: string[];
  /** Options count from 1. */
  right: number;
  /** Saved before a question could have several right options: its list of them is [0]. */
  isOldForm?: boolean;
}

export interface Video {
  clip: keyof typeof clips;
  questions: VideoQuestion[];
  isDownloadable: boolean;
}

/** The videos that differ from the usual, by activity id. */
export const makeVideos = (): Record<number, Partial<Video>> => ({
  1014: {
    clip: 'extinguisher',
    isDownloadable: true,
    questions: [
      {
        questionId: 10141,
        time: 5000,
        text: 'What do you do first?',
        options: ['Squeeze the handle', 'Pull the pin', 'Shake the cylinder'],
        right: 2,
      },
      {
        questionId: 10142,
        time: 12000,
        text: 'Where do you aim?',
        options: [
          'At the top of the flames',
          'At the smoke',
          'At the base of the fire',
          'At the wall behind it',
        ],
        right: 3,
        isOldForm: true,
      },
    ],
  },
  1021: { clip: 'sound' },
  1081: { clip: 'stream' },
  1343: { clip: 'upright' },
});

export const videoOf = ({ videos }: Records, { activityId }: Activity): Video => ({
  clip: 'practice',
  questions: [],
  isDownloadable: false,
  ...videos[activityId],
});

/** A JSON text inside a JSON text. */
export function videoQuestionAnswer({ questionId, time, text, options, right, isOldForm }: VideoQuestion) {
  const questionObject = JSON.stringify({
    instructions: '',
    question: { itemText: text },
    options: options.map((itemText) => ({ itemText })),
    correctAnswer: right,
    z_correctAnswers: [isOldForm ? 0 : right],
  });
  return { questionId, questionObject: JSON.stringify({ questionObject, timeToProjectQuestion: time }) };
}

/** Eleven characters, as the player demands. */
export const youTubeIdOf = ({ activityId }: Activity) =>
  `acmeYT${String(activityId).padStart(5, '0')}`.slice(-11);
