import type { Context } from 'hono';

import { availableMode, Modes, seatIn, type Batch } from '../../records/batches';
import { inDays } from '../../records/dates';
import type { Seat } from '../../records/enrolments';
import { States } from '../../records/modules';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, FLAG } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { enrolmentOf } from '../../server/lookUps';
import { requireSelf } from '../../server/ownData';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { chargeFor } from '../modules/enrolling';
import { batchOf } from './batchOf';

/** Taking, changing and leaving a place in a classroom's batch. */
export const seats = routeGroup();

/** Who is enrolled already is moved to this batch. */
seats.get('/api/module/enrolltoClassroomModule/:id/:batchId/:userId/:type{[12]}', (c) => {
  const { records, user } = c.var;
  const { id, batchId, userId, type } = c.req.param();
  const { checkOverlaps } = checkedQuery(c, { checkOverlaps: FLAG });
  requireSelf(c, userId);
  const { module, batch } = batchOf(c, id, batchId);
  const place = placeFor(c, batch);
  const conflict = checkOverlaps === 'true' && conflictWith(c, batch);
  if (conflict) return c.json(conflict);

  const present = records.enrolments.find(
    (each) => each.userId === user.userId && each.moduleId === module.moduleId,
  );
  if (present) Object.assign(present, place);
  else {
    const pricePaid = chargeFor(c, module);
    if (pricePaid === undefined) return c.json({ status: false });
    records.enrolments.push({
      userId: user.userId,
      moduleId: module.moduleId,
      enrollmentType: Number(type),
      enrolledOn: inDays(0),
      isMandatory: false,
      completionPercentage: 0,
      pricePaid,
      ...place,
    });
  }
  return c.json(seatAnswer(place));
});

seats.post('/api/module/selfChangeBatch', async (c) => {
  const { checkOverlaps } = checkedQuery(c, { checkOverlaps: FLAG });
  const body = await checkedBody(c, { moduleId: is.whole, batchId: is.whole, currentBatchId: is.whole });
  const { module, batch } = batchOf(c, body.moduleId, body.batchId);
  const enrolment = enrolmentOf(c, module.moduleId);
  if (enrolment.batchId !== body.currentBatchId) refuse(409, 'This is not your batch.');
  if (!module.discoverabilityData?.isSelfEnrollmentAllowed)
    refuse(403, 'The batches of this module are assigned.');
  if (enrolment.isAttended) refuse(409, 'You have attended your batch.');

  const place = placeFor(c, batch);
  const conflict = checkOverlaps === 'true' && conflictWith(c, batch);
  if (conflict) return c.json(conflict);
  Object.assign(enrolment, place);
  return c.json(seatAnswer(place));
});

/** One of several batches. Who has only this one leaves the module instead. */
seats.post('/api/module/removeClassroomModuleAudiences', async (c) => {
  const { moduleId, batchId, classRoomAudiences } = await checkedBody(c, {
    moduleId: is.whole,
    batchId: is.whole,
    classRoomAudiences: is.list,
  });
  const ids = classRoomAudiences.map((each) => Object(each).UserId as unknown);
  if (ids.length !== 1 || ids[0] !== c.var.user.userId) refuse(403, 'You can only take yourself out.');
  const enrolment = enrolmentOf(c, moduleId);
  const { furtherSeats = [] } = enrolment;
  if (!seatIn(enrolment, batchId)) refuse(404, 'You have no seat in this batch.');
  if (!furtherSeats.length) refuse(409, 'This is your only batch: leave the module.');

  const others = furtherSeats.filter((seat) => seat.batchId !== batchId);
  if (enrolment.batchId === batchId) Object.assign(enrolment, NO_ATTENDANCE, others.shift());
  enrolment.furtherSeats = others;
  return c.json({ status: true });
});

/** Whoever waits for a seat, or is only nominated, isn't enrolled yet. */
const seatAnswer = ({ isInWaitlist }: Pick<Seat, 'isInWaitlist'>) => ({ status: !isInWaitlist });

const NO_ATTENDANCE = { isAttended: undefined, attendedSessionIds: undefined };

/** What a newcomer gets. Refused when the batch takes nobody. */
function placeFor(c: Context<SandboxEnv>, batch: Batch) {
  const { isNominationBatch, registrationClosingDate, waitlistCapacity } = batch.meta;
  const mode = availableMode(c.var.records, batch);
  if (mode === Modes.CLOSED || batch.batchStatus === States.DRAFT) refuse(409, 'This batch takes nobody.');
  if (registrationClosingDate && new Date(registrationClosingDate) < new Date())
    refuse(409, 'The registration is closed.');
  const waiting = c.var.records.enrolments.filter((each) => seatIn(each, batch.batchId)?.isInWaitlist);
  if (mode === Modes.WAITING && waitlistCapacity > 0 && waiting.length >= waitlistCapacity)
    refuse(409, 'The waiting list is full.');
  return {
    ...NO_ATTENDANCE,
    batchId: batch.batchId,
    isInWaitlist: mode === Modes.WAITING || !!isNominationBatch,
  };
}

/** Of another module, the learner's batch that takes place at the same time. */
function conflictWith({ var: { records, user } }: Context<SandboxEnv>, wanted: Batch) {
  const timesOf = ({ sessions, batchStartDate, batchEndDate }: Batch) =>
    sessions.length
      ? sessions.map(({ sessionStartDate, sessionEndDate }) => [sessionStartDate, sessionEndDate] as const)
      : [[batchStartDate ?? '', batchEndDate ?? ''] as const];
  const clash = records.batches.find(
    (batch) =>
      batch.moduleId !== wanted.moduleId &&
      records.enrolments.some((each) => each.userId === user.userId && seatIn(each, batch.batchId)) &&
      timesOf(batch).some(([start, end]) =>
        timesOf(wanted).some(([from, until]) => start < until && from < end),
      ),
  );
  return (
    clash && {
      batchId: clash.batchId,
      moduleName: records.modules.find(({ moduleId }) => moduleId === clash.moduleId)?.name,
      batchName: clash.batchName,
      batchStartDate: clash.batchStartDate,
    }
  );
}
