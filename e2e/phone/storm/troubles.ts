import type { Records } from '../../../sandbox/records/makeRecords';
import { isServiceQuiz } from './acts/quizKinds';
import type { Fate, Request } from './BadLine';

/** One thing that fails, while all else is well. */
export interface Trouble {
  /** For the diary. */
  name: string;
  fate: Fate;
  /** On the phone's clock. */
  end?: number;
  /** Nothing can be opened there either. */
  isAway?: boolean;
  meets(request: Request, records: Records): boolean;
  /** Whether work on this activity can arrive only afterwards. */
  delays(activityId?: number): boolean;
}

const WORK = /\/(updateAnalytics|(save|submit)QuizResponses\w+|quiz-learners\/[\da-f-]+)(\?|$)/;

/** Whose work this is, and on which activity; nothing if it is none. */
export function workIn({ path, body }: Request, { serviceAttempts, usages }: Records) {
  if (!WORK.test(path) || !body) return undefined;
  const { analyticsId, participantRoomId, participantUserId, quizId } = JSON.parse(body);
  if (quizId) return { activityId: quizId as number, userId: participantUserId as number };
  return (
    usages.find((usage) => usage.analyticsId === analyticsId) ??
    serviceAttempts.find((attempt) => attempt.participantRoomId === participantRoomId)
  );
}

/** The server stumbles over all that it is sent of this activity. */
export const cursed = (id: number): Trouble => ({
  name: `the server can't process activity ${id}`,
  fate: 500,
  meets: (request, records) => workIn(request, records)?.activityId === id,
  delays: (activityId) => activityId === id,
});

const SAVES = { usage: /updateAnalytics/, answers: /saveQuizResponses|quiz-learners/ };

/** The server stumbles over the next such save of this activity, whenever that comes again, and over no other. */
export function spoilt(id: number, kind: keyof typeof SAVES): Trouble {
  let save: string | undefined;
  return {
    name: `the server can't process the next save of ${id}`,
    fate: 500,
    meets(request, records) {
      if (!SAVES[kind].test(request.path) || workIn(request, records)?.activityId !== id) return false;
      // Work that has waited says so, and has the id that the server gives then.
      const content = request.body.replace(/"(analyticsId|isAccessedOnline)":\w+/g, '');
      return content === (save ??= content);
    },
    delays: () => false,
  };
}

const SERVICES = [
  { name: 'the quiz service', paths: /^\/svc\/quiz-revamp\//, has: isServiceQuiz },
  { name: 'the service for usage', paths: /\/api\/activity\//, has: (id?: number) => id !== undefined },
];

/** What a service does that is away, or that takes nobody's token. */
export const DOWN: Fate[] = [401, 503, 'never'];

/** The service that has this activity does so to everybody. */
export function away(activityId: number, fate: Fate): Trouble {
  const { name, paths, has } = SERVICES.find((service) => service.has(activityId))!;
  return {
    name: `${name}: ${fate}`,
    fate,
    isAway: true,
    meets: ({ path }) => paths.test(path),
    delays: has,
  };
}
