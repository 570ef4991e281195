import { parseObject } from '@/core/base/json';

import type { Records } from '../../../sandbox/records/makeRecords';
import type { Request } from './BadLine';

const ADDRESSES = {
  usage: /\/updateAnalytics(\?|$)/,
  answers: /\/(saveQuizResponses\w+|quiz-learners\/[\da-f-]+)(\?|$)/,
  submission: /\/(submitQuizResponses\w+|quiz-learners\/[\da-f-]+\/submit-all)(\?|$)/,
};

export type WorkKind = keyof typeof ADDRESSES;

export interface Work {
  kind: WorkKind;
  userId: number;
  activityId: number;
  /** It is the usage of a visit that has completed its activity. */
  completes: boolean;
  /** The same whenever it is sent: work that has waited says so, and has the id that the server gives then. */
  content: string;
}

interface Body {
  analyticsId?: number;
  isAccessedOnline?: boolean;
  quizId?: number;
  participantUserId?: number;
  participantRoomId?: string;
}

/** What a request brings of a learner's work; nothing if it is about anything else. */
export function workIn({ path, body, headers }: Request, records: Records): Work | undefined {
  const kind = (Object.keys(ADDRESSES) as WorkKind[]).find((each) => ADDRESSES[each].test(path));
  const { analyticsId, isAccessedOnline, ...content } = parseObject<Body>(body) ?? {};
  const { quizId: activityId, participantUserId: userId, participantRoomId } = content;
  const place =
    activityId && userId
      ? { activityId, userId }
      : (records.usages.find((usage) => usage.analyticsId === analyticsId) ??
        records.serviceAttempts.find((attempt) => attempt.participantRoomId === participantRoomId));
  if (!kind || !place) return undefined;
  return {
    kind,
    userId: place.userId,
    activityId: place.activityId,
    completes: headers.get('authToken') === btoa('true'),
    content: JSON.stringify(content),
  };
}

/** For the diary: with the options chosen, the time on each page or the place in an interactive lesson. */
export function inWords({ kind, activityId, completes, content }: Work) {
  const question = /"questionId":"[\da-f-]*?([1-9]\d*)"/.exec(content)?.[1];
  const details = content.match(/\[[\d,]*\]|page \d+/g) ?? [];
  return [kind, 'of', activityId, completes && '(complete)', question && `question ${question}`, ...details]
    .filter(Boolean)
    .join(' ');
}
