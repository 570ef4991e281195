/*
 * Receives files and videos in chunks and turns finished uploads into attachments. Both kinds
 * share receiveChunk and complete; they differ in chunk size and in the token a video must fetch
 * first. The order is token for a video, chunks, then completion, with the uploads and tokens kept
 * in the shared records between calls.
 */
import type { Context } from 'hono';
import { randomUUID } from 'node:crypto';

import { addAttachment, FileContexts, fileUrlOf, isDocument, type Upload } from '../../records/attachments';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { answerTakingFiles } from '../activities/assignments';
import { receiveChunk, receivedSize } from './receiveChunk';

const MEBIBYTE = 1024 * 1024;
const COMPLETED = 3;

/** A chat names its context by a text. */
const isContextId = (value: unknown): value is number | string => is.number(value) || is.filled(value);

/**
 * Digits alone aren't enough: the number must be one of the known contexts.
 */
const isContextType = (value: unknown): value is number | string =>
  is.digits(value) && Object.values<number>(FileContexts).includes(Number(value));

/**
 * Shared by both completion routes, and its keys give complete the type of its body.
 */
const context = { contextId: isContextId, contextType: isContextType };

/** Makes an attachment of an upload that has arrived whole. It can be completed once. */
function complete(
  c: Context<SandboxEnv>,
  upload: Upload | undefined,
  body: Record<keyof typeof context, unknown>,
) {
  const { records, user } = c.var;
  // A missing upload gives undefined here, so it gets the same 404 as somebody else's.
  if (upload?.userId !== user.userId) refuse(404, 'No such upload.');
  if (receivedSize(upload) !== upload.totalSize) refuse(400, 'Some chunks are missing.');
  const contextType = Number(body.contextType);
  // Asked before anything is stored. If it refuses, no attachment is left behind and the upload
  // can still be completed.
  const answered =
    contextType === FileContexts.ASSIGNMENT_RESPONSE ? answerTakingFiles(c, body.contextId) : undefined;

  const { fileName, chunks } = upload;
  // A document counts as one page here, and other files get no page count.
  const attachment = addAttachment(records, {
    name: fileName,
    contextType,
    uploadedBy: user.userId,
    bytes: Buffer.concat(chunks),
    pageCount: isDocument(fileName) ? 1 : undefined,
  });
  answered?.attachmentIds.push(attachment.id);
  // Removing the upload is what makes a second completion fail.
  records.uploads.splice(records.uploads.indexOf(upload), 1);

  const address = fileUrlOf(attachment);
  const answer = { attachmentId: attachment.id, fileName, conversationStatus: COMPLETED };
  // A video is named by an address of its own kind, and the one that can be fetched goes into
  // consumableUrl.
  if (upload.uploadToken)
    return c.json({ ...answer, url: `vs:vid-${attachment.id}`, consumableUrl: address });
  // A picture needs no other address than its own.
  const consumableUrl = /\.(png|jpe?g|gif|heic)$/i.test(fileName) ? undefined : address;
  return c.json({ ...answer, url: address, consumableUrl });
}

export const uploads = routeGroup();

uploads.post('/svc/file-upload/api/fileUpload/Upload', async (c) => {
  if (c.req.header('x-upload-token')) refuse(400, 'The file service takes no upload token.');
  return c.json(await receiveChunk(c, MEBIBYTE));
});

uploads.post('/svc/file-upload/api/fileUpload/completeUpload', async (c) => {
  const body = await checkedBody(c, {
    ...context,
    uploadId: is.filled,
    attachmentId: is.optional(is.number),
  });
  // An upload begun with a token is passed over, so a video can't be completed here.
  const upload = c.var.records.uploads.find(
    ({ uploadId, uploadToken }) => uploadId === body.uploadId && !uploadToken,
  );
  return complete(c, upload, body);
});

uploads.post('/svc/coaching/api/video/upload/token', async (c) => {
  const { fileName } = await checkedBody(c, { fileName: is.filled });
  if (!/\.(mp4|webm|mov|m3u8)$/i.test(fileName)) refuse(400, 'This is no video.');
  const uploadToken = randomUUID();
  // Bound to the user and the file name, both of which each chunk has to match.
  c.var.records.uploadTokens.push({ uploadToken, fileName, userId: c.var.user.userId });
  return c.json({ uploadToken });
});

uploads.post('/svc/video-upload/videos/multipart/upload', async (c) => {
  // The name is taken from the address. receiveChunk later checks that it agrees with the file in
  // the form.
  const { uploadToken } =
    c.var.records.uploadTokens.find(
      (each) =>
        each.uploadToken === c.req.header('x-upload-token') &&
        each.userId === c.var.user.userId &&
        each.fileName === c.req.query('resumableFilename'),
    ) ?? refuse(403, "The upload token isn't this file's.");
  return c.json(await receiveChunk(c, 5 * MEBIBYTE, uploadToken));
});

uploads.post('/svc/coaching/api/video/upload/complete', async (c) => {
  const body = await checkedBody(c, { ...context, uploadToken: is.filled, attachmentId: is.digits });
  // Sending the first chunk again leaves several uploads under one token, and the newest is meant.
  // Whose it is gets checked in complete.
  const upload = c.var.records.uploads.findLast(({ uploadToken }) => uploadToken === body.uploadToken);
  return complete(c, upload, body);
});
