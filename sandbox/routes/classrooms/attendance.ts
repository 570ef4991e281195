/*
 * Marks the signed-in learner as present in a classroom batch or in one of its sessions. The
 * checks run in a fixed order: a confirmed seat, a matching session, the time, and last the
 * location. The first that fails answers with its code and changes nothing; once they pass, the
 * seat in the records is altered in place.
 */
import { seatIn, sessionIdOf } from '../../records/batches';
import { States } from '../../records/modules';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, FLAG } from '../../server/checkedQuery';
import { routeGroup } from '../../server/routeGroup';

const Objections = {
  LOCATION: 'QJ_QR_001',
  AUDIENCE: 'QJ_QR_002',
  SESSION: 'QJ_QR_003',
  TIME: 'QJ_QR_004',
} as const;

export const attendance = routeGroup();

/** The server doesn't know where the phone is: it objects wherever a venue has coordinates, once. */
attendance.post('/api/classrooms/:id{[0-9]+}/batches/:batchId{[0-9]+}/attendance', async (c) => {
  const { records, user } = c.var;
  const { id, batchId } = c.req.param();
  const { checkLocation } = checkedQuery(c, { checkLocation: FLAG });
  const { sessionId } = await checkedBody(c, { sessionId: is.whole });

  const module = records.modules.find(({ moduleId }) => moduleId === Number(id));
  const batch = records.batches.find(
    (each) => each.batchId === Number(batchId) && each.moduleId === module?.moduleId,
  );
  const enrolment = records.enrolments.find(
    (each) => each.userId === user.userId && each.moduleId === module?.moduleId,
  );
  const seat = enrolment && batch && seatIn(enrolment, batch.batchId);
  if (!module || !batch || !seat || seat.isInWaitlist) return c.json({ errorCode: Objections.AUDIENCE });

  const session = batch.sessions.find((_, index) => sessionIdOf(batch, index) === sessionId);
  // A batch with sessions needs the id of one of them; a batch without sessions is asked for with
  // 0.
  if (batch.sessions.length ? !session : sessionId !== 0) return c.json({ errorCode: Objections.SESSION });

  const { attendedSessionIds = [] } = seat;
  const start = session?.sessionStartDate ?? batch.batchStartDate;
  // With sessions, attendance counts for each one separately, as isAttended may already be true
  // from an earlier session.
  const isMarked = session ? attendedSessionIds.includes(sessionId) : seat.isAttended;
  // A missing start date, a start still ahead, a second mark and a completed batch share this
  // code.
  if (!start || new Date(start) > new Date() || isMarked || batch.batchStatus === States.COMPLETED)
    return c.json({ errorCode: Objections.TIME });

  const { location } = batch.meta;
  // Comes last, so that a learner who repeats the request without the location check has met the
  // other conditions already.
  if (checkLocation === 'true' && location) return c.json({ errorCode: Objections.LOCATION, location });

  seat.isAttended = true;
  if (session) seat.attendedSessionIds = [...attendedSessionIds, sessionId];
  return c.json({ moduleName: module.name, batchName: batch.batchName, sessionName: session?.sessionName });
});
