/*
 * Hands out stored files, pictures of their pages and lists of those pages. Every route looks its
 * record up through attachmentOf, which turns an unknown id into a 404, and file contents leave
 * through sendBytes. The download addresses carry their own proof of access, while the page lists
 * compare the signed-in user with the uploader.
 */
import type { Context } from 'hono';
import { readFileSync } from 'node:fs';

import { drawPage } from '../../documents/drawPage';
import { attachedPages } from '../../documents/pagesOf';
import { pdfOf } from '../../documents/pdfOf';
import { pngOf } from '../../documents/pngOf';
import { FileContexts, pageRecordsOf, type Attachment } from '../../records/attachments';
import { refuse } from '../../server/failures';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { sendBytes } from '../../server/sendBytes';

/**
 * Text that is no number becomes NaN, which equals no id, so it ends in the same 404.
 */
export const attachmentOf = (c: Context<SandboxEnv>, id: unknown) =>
  c.var.records.attachments.find((attachment) => attachment.id === Number(id)) ??
  refuse(404, 'No such file.');

function send(c: Context<SandboxEnv>, attachment: Attachment) {
  const { name, path, bytes } = attachment;
  // A path wins over bytes. With neither, the file is drawn as a PDF from its attached pages.
  const stored = path ? readFileSync(`sandbox/${path}`) : bytes;
  return sendBytes(c, stored ?? pdfOf(attachedPages(attachment).map(drawPage)), name);
}

/** Fetched without a token. */
export const attachments = routeGroup();

/** The address itself names the organisation and the user. */
for (const area of ['fileattachment', 'buzz', 'assignment'])
  attachments.get(`/api/${area}/downloadAttachment/:id/:dbPointer/:userId`, (c) => {
    const { organisation, users } = c.var.records;
    const { id, dbPointer, userId } = c.req.param();
    // Tested before the file is looked up, so a wrong organisation or user gets 403 even for an id
    // that doesn't exist.
    if (dbPointer !== organisation.dbPointer || !users.some((user) => user.userId === Number(userId)))
      refuse(403, 'This file is not for you.');
    const attachment = attachmentOf(c, id);
    // Encoded because a quote or line break in the name would break the header.
    c.header('Content-Disposition', `attachment; filename="${encodeURIComponent(attachment.name)}"`);
    return send(c, attachment);
  });

attachments.get('/files/:id/:name', (c) => {
  const attachment = attachmentOf(c, c.req.param('id'));
  return attachment.name === c.req.param('name') ? send(c, attachment) : refuse(404, 'No such file.');
});

attachments.get('/files/:id/pages/:file', (c) => {
  const { id, file } = c.req.param();
  const page =
    attachedPages(attachmentOf(c, id)).find(({ number }) => file === `${number}.png`) ??
    refuse(404, 'No such page.');
  return sendBytes(c, pngOf(drawPage(page)), file);
});

export const attachmentPages = routeGroup();

for (const service of ['assignment/getAttachmentPages', 'buzz/getBuzzPostAttachmentPages'])
  attachmentPages.get(`/api/${service}/:id`, (c) => {
    const { records, user, logged } = c.var;
    const attachment = attachmentOf(c, c.req.param('id'));
    const owner = records.users.find(({ userId }) => userId === attachment.uploadedBy);
    const isPrivate = attachment.contextType === FileContexts.ASSIGNMENT_RESPONSE;
    // Without an owner record the list holds just undefined, so nobody passes.
    if (isPrivate && ![owner?.userId, owner?.managerId].includes(user.userId))
      refuse(403, 'This file is not for you.');
    // The note is all that follows: the request is still answered.
    if (!c.req.url.includes('Pages//'))
      logged.note = 'A page service is asked with two slashes before the id.';
    return c.json(pageRecordsOf(attachment));
  });
