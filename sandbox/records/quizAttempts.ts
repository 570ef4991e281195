import type { Answers } from '../quizzes/Question';
import type { Session } from './sessions';

export const ParticipantStatus = { NOT_STARTED: 0, ANSWERING: 1, SUBMITTED: 2 } as const;

/** One learner's latest attempt at one classic quiz. */
export interface QuizAttempt {
  userId: number;
  quizId: number;
  participantStatus: number;
  /** Those before it. */
  attemptCount: number;
  answers: Answers;
  /** The progress record of the last save, as the app sent it. */
  metaData?: string;
  /** In milliseconds, summed over the saves and the submission. */
  timeSpent: number;
  loadCount: number;
}

/** One of a learner's attempts at a quiz of the quiz service. */
export interface ServiceAttempt {
  userId: number;
  activityId: number;
  /** The quiz session that owns it. */
  sessionId: string;
  /** The owner's sign-in: a heartbeat carries nothing else to know it by. */
  signIn?: Session;
  /** A session that takes the attempt over gets a new one, which shuts the old owner out. */
  participantRoomId: string;
  language: string;
  answers: Answers;
  startedAt: number;
  lastHeardAt: number;
  isSubmitted: boolean;
}

export interface Sighting {
  book: boolean;
  cellPhone: boolean;
  faceMatched: boolean;
  multiplePerson: boolean;
}

export const ALL_IS_WELL: Sighting = {
  book: false,
  cellPhone: false,
  faceMatched: true,
  multiplePerson: false,
};

export const ApprovalStatus = {
  PENDING_CAPTURE: 1,
  PENDING_VERIFICATION: 2,
  APPROVED: 3,
  REJECTED: 4,
  REQUEST_UPDATE: 5,
} as const;

export const makeQuizRecords = () => ({
  quizAttempts: [] as QuizAttempt[],
  serviceAttempts: [] as ServiceAttempt[],
  /** What the face service finds in every picture: it doesn't look at them. */
  sighting: ALL_IS_WELL,
  faceChecks: [] as { userId: number; quizId: number; isClean: boolean }[],
  /** By user id. Whoever isn't named is approved. */
  faceStatuses: {} as Record<number, number>,
  /** The addresses of the photos that people have sent in for it, by user id. */
  facePhotos: {} as Record<number, string>,
});
