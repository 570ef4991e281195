/*
 * Plays a document converter whose progress depends on being asked. An upload stores an attachment
 * together with a conversion in the shared records, getStatus moves that conversion forward, and
 * an abort takes both away. The later two calls find their conversion through conversionOf, so
 * they need the record that an earlier answer gave.
 */
import type { Context } from 'hono';
import { randomUUID } from 'node:crypto';

import { addAttachment, isDocument } from '../../records/attachments';
import { conversionAnswer } from '../../records/conversions';
import { is } from '../../server/checkedBody';
import { jsonBody, refuse } from '../../server/failures';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { formWithFile } from './receiveChunk';

/** The sandbox reads no document: each has ten pages, and four more are ready at every question. */
const PAGES = 10;
/**
 * Ten pages therefore take three questions: 4, 8, then 10.
 */
const PAGES_PER_STEP = 4;

/** The status record comes back whole. */
async function conversionOf(c: Context<SandboxEnv>) {
  const { records, user } = c.var;
  const body = await jsonBody<Record<string, unknown>>(c);
  // Another user's token gets the same 404 as an unknown one.
  const conversion =
    records.conversions.find(
      ({ conversionToken, attachment }) =>
        conversionToken === body.conversionToken && attachment.uploadedBy === user.userId,
    ) ?? refuse(404, 'No such conversion.');
  // Just the presence of the names is compared. Apart from the token, their values aren't looked
  // at.
  const missing = Object.keys(conversionAnswer(conversion)).filter((name) => !(name in body));
  if (missing.length) refuse(400, `Missing or wrong: ${missing.join(', ')}.`);
  return conversion;
}

export const documentParser = routeGroup();

documentParser.post('/api/documentParser/Upload', async (c) => {
  const { records, user } = c.var;
  const faulty = ['contextId', 'contextType', 'attachmentId'].filter(
    (name) => !is.digits(c.req.header(name)),
  );
  if (faulty.length) refuse(400, `Missing or wrong in the headers: ${faulty.join(', ')}.`);
  const { fileName, bytes } = await formWithFile(c);
  if (!bytes.length) refuse(400, 'The file is empty.');

  const attachment = addAttachment(records, {
    name: fileName,
    contextType: Number(c.req.header('contextType')),
    uploadedBy: user.userId,
    bytes,
    pageCount: isDocument(fileName) ? PAGES : undefined,
  });
  // Holds the attachment object itself, which the abort later relies on to find it by identity.
  const conversion = {
    conversionToken: randomUUID(),
    contextId: Number(c.req.header('contextId')),
    attachment,
    pagesConverted: 0,
  };
  records.conversions.push(conversion);
  // The record is JSON text inside the message, so the receiver has to parse twice.
  return c.json({ message: JSON.stringify(conversionAnswer(conversion)) });
});

documentParser.post('/api/documentParser/getStatus', async (c) => {
  const conversion = await conversionOf(c);
  // Without a page count the limit is 0, so the number stays at 0 however often it is asked.
  conversion.pagesConverted = Math.min(
    conversion.attachment.pageCount ?? 0,
    conversion.pagesConverted + PAGES_PER_STEP,
  );
  return c.json(conversionAnswer(conversion));
});

documentParser.post('/api/documentParser/abortFileProcessingOperation', async (c) => {
  const { records } = c.var;
  const conversion = await conversionOf(c);
  // Both lists are replaced, not changed in place, so a reference taken to the old list would
  // still hold the aborted items.
  records.conversions = records.conversions.filter((each) => each !== conversion);
  records.attachments = records.attachments.filter((each) => each !== conversion.attachment);
  return c.json(conversionAnswer(conversion));
});
