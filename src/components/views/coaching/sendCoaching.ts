import { RequestError } from '@/core/http/requestJson';
import type { CoachingRecord, CoachingSession } from '@/models/people/coachingRecords';
import { CoachingHistoryService } from '@/models/people/CoachingService';

type Completion = (coachingId: number) => Partial<CoachingRecord>;

/**
 * Sends one new coaching: first its session, then all that needs the id which the server has given it. Tried
 * again after a failure, it goes on with the coaching that is there by then, and doesn't create a second one.
 */
export function newCoachingSender() {
  let created: CoachingRecord | undefined;
  return async (session: CoachingSession, complete: Completion) => {
    created ??= await createCoaching(session);
    const coachingId = created.coachingId ?? 0;
    return updateCoaching({
      ...created,
      session: { ...created.session, ...session, coachingId },
      ...complete(coachingId),
    });
  };
}

async function createCoaching(session: CoachingSession) {
  const created = await CoachingHistoryService.addCoachingToLearner(session, 'POST');
  if (!created.coachingId) throw new RequestError('unreadable', { status: 200 });
  return created;
}

/** Gives the coaching's id. */
export async function updateCoaching(record: CoachingRecord) {
  const updated = await CoachingHistoryService.addCoachingToLearner(record, 'PUT');
  return updated.coachingId ?? record.coachingId ?? 0;
}
