import { addAttachment, attachmentAnswer, FileContexts } from '../../records/attachments';
import { Attendance, batchAnswer, batchInfo, seatIn } from '../../records/batches';
import { inDays } from '../../records/dates';
import { States } from '../../records/modules';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { isPaging, pageOf } from '../../server/paging';
import { routeGroup } from '../../server/routeGroup';
import { batchOf, requireTrainer } from './batchOf';

/** How a trainer closes a batch that has taken place. */
export const completion = routeGroup();

completion.get('/api/module/getBatchesToComplete', (c) => {
  requireTrainer(c);
  const { skipCount, takeCount } = checkedQuery(c, {
    skipCount: WHOLE,
    takeCount: WHOLE,
    strictAdherence: /^true$/,
    photoProof: /^true$/,
  });
  const { batches, modules } = c.var.records;
  const due = batches.filter(
    ({ batchStatus, batchStartDate }) =>
      batchStatus === States.PUBLISHED && !!batchStartDate && new Date(batchStartDate) < new Date(),
  );
  return c.json({
    totalCount: due.length,
    batchList: pageOf(due, { offset: skipCount, limit: takeCount }).map((batch) => ({
      ...batchInfo(batch),
      moduleId: batch.moduleId,
      moduleName: modules.find(({ moduleId }) => moduleId === batch.moduleId)?.name,
    })),
  });
});

completion.get('/api/module/getBatchParticipantStatusCount', (c) => {
  requireTrainer(c);
  const query = checkedQuery(c, { moduleId: WHOLE, batchId: WHOLE });
  const { batchParticipants } = batchAnswer(c.var.records, batchOf(c, query.moduleId, query.batchId).batch);
  const attendances = batchParticipants.map(({ participationLog }) =>
    participationLog ? (JSON.parse(participationLog).attendance as number) : Attendance.UNMARKED,
  );
  const count = (wanted: number) => attendances.filter((each) => each === wanted).length;
  return c.json({
    presentCount: count(Attendance.PRESENT),
    totalParticipants: attendances.length,
    unMarkedCount: count(Attendance.UNMARKED),
  });
});

/** A page of the batch's people, by name. */
completion.post('/api/module/getBatchParticipants', async (c) => {
  requireTrainer(c);
  const { moduleId, batchId, pagingInfo, searchString, userIdsToExclude } = await checkedBody(c, {
    moduleId: is.number,
    batchId: is.number,
    participantMode: is.exactly(1),
    isInviteSection: is.exactly(false),
    fetchAllUsers: is.exactly(false),
    pagingInfo: isPaging,
    searchString: is.optional(is.text),
    userIdsToExclude: is.list,
    userFieldFilters: is.list,
  });
  const { records } = c.var;
  const { batchParticipants } = batchAnswer(records, batchOf(c, moduleId, batchId).batch);
  const found = batchParticipants
    .filter(
      ({ participantId, participantName }) =>
        !userIdsToExclude.includes(participantId) &&
        participantName.toLowerCase().includes((searchString ?? '').trim().toLowerCase()),
    )
    .sort((a, b) => a.participantName.localeCompare(b.participantName, 'en'));
  const { pageNumber, pageSize } = pagingInfo;
  const page = pageOf(found, { offset: String((pageNumber - 1) * pageSize), limit: String(pageSize) });
  return c.json({
    userDetails: page.map(({ participantId: userId, participantName, participationLog }) => {
      const user = records.users.find((each) => each.userId === userId);
      const [firstName, ...lastNames] = participantName.split(' ');
      return {
        userId,
        userFirstName: firstName,
        userLastName: lastNames.join(' '),
        userName: user?.userName ?? participantName.replace(' ', '.').toLowerCase(),
        profilePic: user?.userImage ?? '',
        participationLog: participationLog ?? JSON.stringify({ batchId, attendance: Attendance.UNMARKED }),
      };
    }),
    totalUserCount: found.length,
  });
});

/** All that describes the file travels in the headers. */
completion.post('/api/module/uploadBatchAttachment', async (c) => {
  requireTrainer(c);
  const { records, user } = c.var;
  const headers = { type: /^attachment$/, batchId: WHOLE, isNomination: /^false$/, isProof: /^true$/ };
  const faulty = Object.entries(headers).filter(([name, form]) => !form.test(c.req.header(name) ?? ''));
  if (faulty.length)
    refuse(400, `Missing or wrong in the headers: ${faulty.map(([name]) => name).join(', ')}.`);
  const { fileStream, ...others } = await c.req.parseBody().catch(() => refuse(400, 'The form is broken.'));
  if (!(fileStream instanceof File) || Object.keys(others).length)
    refuse(400, 'The form must hold one file, fileStream.');

  const batchId = Number(c.req.header('batchId'));
  if (!records.batches.some((batch) => batch.batchId === batchId)) refuse(404, 'No such batch.');
  const attachment = addAttachment(records, {
    name: fileStream.name,
    contextType: FileContexts.FILE_ATTACHMENT,
    uploadedBy: user.userId,
    bytes: new Uint8Array(await fileStream.arrayBuffer()),
    provesBatchId: batchId,
  });
  return c.json({ attachments: [attachmentAnswer(attachment)] });
});

completion.get('/api/module/deleteBatchAttachment/:id{[0-9]+}', (c) => {
  requireTrainer(c);
  const { attachments } = c.var.records;
  const index = attachments.findIndex(
    ({ id, provesBatchId }) => provesBatchId && id === Number(c.req.param('id')),
  );
  if (index < 0) refuse(404, 'No such photo.');
  attachments.splice(index, 1);
  return c.text('Deleted');
});

completion.get('/api/module/:id{[0-9]+}/module-batch/:batchId{[0-9]+}/completion-proof-attachments', (c) => {
  requireTrainer(c);
  const { batch } = batchOf(c, c.req.param('id'), c.req.param('batchId'));
  return c.json(
    c.var.records.attachments
      .filter(({ provesBatchId }) => provesBatchId === batch.batchId)
      .map(attachmentAnswer),
  );
});

/** The module is then completed for those who came. */
completion.get('/api/module/markBatchAsCompleted/:id{[0-9]+}/:batchId{[0-9]+}', (c) => {
  requireTrainer(c);
  const { attachments, enrolments } = c.var.records;
  const { batch } = batchOf(c, c.req.param('id'), c.req.param('batchId'));
  const hasProof = attachments.some(({ provesBatchId }) => provesBatchId === batch.batchId);
  if (batch.meta.isPhotoProofRequired && !hasProof) refuse(409, 'This batch needs a photo first.');

  batch.batchStatus = States.COMPLETED;
  for (const enrolment of enrolments)
    if (seatIn(enrolment, batch.batchId)?.isAttended)
      Object.assign(enrolment, { completionPercentage: 100, completedOn: inDays(0) });
  return c.json({ status: true });
});
