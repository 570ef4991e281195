/*
 * Serves a classroom's batches to learners: the filtered and paged list, the instructors, the
 * attachments, and the answers to approval requests and invitations. The routes check their
 * queries first and reach the module or batch through classroomOf or batchOf, so a single batch is
 * tied to its module before it is used. A request for approval is added to
 * records.approvalRequests, from where the list reports it as pending until isApproved is set.
 */
import { attachmentsFor } from '../../records/attachments';
import { availableMode, batchAnswer, Modes, seatIn, type Batch } from '../../records/batches';
import { inDays } from '../../records/dates';
import { States } from '../../records/modules';
import { userNamed } from '../../records/users';
import { checkedQuery, FLAG, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { enrolmentOf } from '../../server/lookUps';
import { requireSelf } from '../../server/ownData';
import { pageOf } from '../../server/paging';
import { routeGroup } from '../../server/routeGroup';
import { batchOf, classroomOf } from './batchOf';

const Filters = { ALL: '1', ENROLLED: '2', OPEN_TO_ENROL: '3' } as const;
const NoEmail = { LEARNER: 1, MANAGER: 6 } as const;

/** What learners see of a classroom's batches, and what they ask of their managers. */
export const batches = routeGroup();

batches.get('/api/module/getModuleBatchesAndDetail', (c) => {
  const { records, user } = c.var;
  const query = checkedQuery(c, {
    fetchCount: WHOLE,
    offset: WHOLE,
    totalCount: WHOLE,
    filter: /^[123]$/,
    sortOrder: /^(asc|desc)$/,
    isFetching: /^true$/,
    excludeDraft: /^true$/,
    moduleId: WHOLE,
    searchText: /^/,
    includeCompletedBatch: FLAG,
  });
  const { moduleId } = classroomOf(c, query.moduleId);
  // "12,15" becomes [12, 15]. Named ids replace the test for completion, so a completed batch can
  // be asked for by id; the search text and the filter still apply.
  const ids = c.req.query('batchIds')?.split(',').map(Number);
  // Every word must occur in the name or the venue, in whatever order. An empty text splits into
  // one empty word, which is found everywhere, so nothing is filtered out.
  const words = query.searchText.toLowerCase().split(/\s+/);
  const own = records.enrolments.find((each) => each.userId === user.userId && each.moduleId === moduleId);
  const passesFilter = (batch: Batch) => {
    // A place on the waitlist counts as a seat here, since only the existence of the seat is
    // tested.
    const isSeated = !!own && !!seatIn(own, batch.batchId);
    if (query.filter === Filters.ENROLLED) return isSeated;
    // What remains is OPEN_TO_ENROL: batches in which the learner has no seat and which still take
    // registrations.
    return query.filter === Filters.ALL || (!isSeated && isOpen(batch));
  };
  // Without a closing date the mode alone decides. passesFilter can refer to this constant
  // although it stands above it, because it isn't called before the filtering below.
  const isOpen = (batch: Batch) =>
    availableMode(records, batch) !== Modes.CLOSED &&
    !(batch.meta.registrationClosingDate && new Date(batch.meta.registrationClosingDate) < new Date());

  // Despite `excludeDraft` a draft is sent, so that its card can be seen.
  const found = records.batches
    .filter((batch) => batch.moduleId === moduleId)
    .filter((batch) =>
      ids
        ? ids.includes(batch.batchId)
        : query.includeCompletedBatch === 'true' || batch.batchStatus !== States.COMPLETED,
    )
    .filter(({ batchName, meta }) =>
      words.every((word) => `${batchName} ${meta.venue}`.toLowerCase().includes(word)),
    )
    .filter(passesFilter)
    .sort((a, b) => (a.batchStartDate ?? '').localeCompare(b.batchStartDate ?? '') || a.batchId - b.batchId);
  // Turns the ties round as well: of two batches with the same start, the higher id now comes
  // first.
  if (query.sortOrder === 'desc') found.reverse();

  // The page is cut from the sorted list, while totalBatchCount takes its full length: 30 found,
  // with fetchCount 10 and offset 20, give the last ten batches and a total of 30.
  return c.json({
    moduleBatch: pageOf(found, { limit: query.fetchCount, offset: query.offset }).map((batch) =>
      batchAnswer(records, batch),
    ),
    approvalPendingsList: records.approvalRequests
      .filter((each) => each.userId === user.userId && each.moduleId === moduleId && each.batchId)
      .map(({ batchId, isApproved }) => ({ batchId, isApprovalPending: !isApproved })),
    totalBatchCount: found.length,
  });
});

/** The trainers only: the learners have a call of their own. */
batches.get('/api/module/getClassRoomParticipantsList/:id', (c) => {
  const { batch } = batchOf(c, c.req.param('id'), checkedQuery(c, { batchId: WHOLE }).batchId);
  // The same user heads the instructors whichever batch is asked for; an assistant follows if the
  // batch names one.
  const tara = userNamed(c.var.records.users, 'tara');
  return c.json({
    instructors: [
      {
        userFullName: `${tara.firstName} ${tara.lastName}`,
        profilePic: tara.userImage,
        metadata_0: tara.roleName,
      },
      ...(batch.assistant ? [{ userFullName: batch.assistant, profilePic: null, metadata_0: '' }] : []),
    ],
  });
});

batches.get('/api/module/getFileAttachments', (c) => {
  const query = checkedQuery(c, { contextId: WHOLE, contextType: /^0$/, learnerModuleId: WHOLE });
  const { batch } = batchOf(c, query.learnerModuleId, query.contextId);
  // An enrolment in the module isn't enough: the seat must be in this very batch.
  if (!seatIn(enrolmentOf(c, batch.moduleId), batch.batchId)) refuse(403, 'You have no seat in this batch.');
  return c.json(attachmentsFor(c.var.records, batch.attachmentIds));
});

batches.get('/api/module/requestEnrollmentApproval/:id/:batchId/:userId/2', (c) => {
  const { records, user } = c.var;
  const { id, batchId, userId } = c.req.param();
  const { batch } = batchOf(c, id, batchId);
  requireSelf(c, userId);
  const manager = records.users.find((each) => each.userId === user.managerId);
  // The learner's missing address is reported before the manager's, and having no manager counts
  // as the manager's missing address. In these cases no request is recorded.
  if (!user.email) return c.json({ errorCode: NoEmail.LEARNER });
  if (!manager?.email) return c.json({ errorCode: NoEmail.MANAGER });

  const request = {
    userId: user.userId,
    moduleId: batch.moduleId,
    batchId: batch.batchId,
    requestedById: user.userId,
    requestedOn: inDays(0),
  };
  // Asking again for the same batch adds no second entry and is answered like the first time.
  if (!records.approvalRequests.some((each) => each.userId === user.userId && each.batchId === batch.batchId))
    records.approvalRequests.push(request);
  return c.json({ status: true });
});

/** Declines a manager's invitation. Whoever does so may still enrol. */
batches.get('/api/module/updateInviteeStatus/:id', (c) => {
  const { batch } = batchOf(c, c.req.param('id'), checkedQuery(c, { batchId: WHOLE }).batchId);
  if (!batch.meta.isNominationBatch) refuse(400, 'Nobody is invited to this batch.');
  // Nothing is stored, which is why a declined invitation doesn't stand in the way of enrolling.
  return c.json({ status: true });
});
