/*
 * Hands out stored files under two addresses that work alike, after checking the organisation and
 * the user named in the path.
 */
import { download } from '../server/download';
import { refuse } from '../server/failures';
import { routeGroup } from '../server/routeGroup';

/** Fetched without a token: the address itself names the organisation and the user. */
export const attachments = routeGroup();

for (const area of ['fileattachment', 'buzz'])
  attachments.get(`/api/${area}/downloadAttachment/:id/:dbPointer/:userId`, (c) => {
    const { organisation, users, attachments: stored } = c.var.records;
    const { id, dbPointer, userId } = c.req.param();
    // Comes before the search for the file, so a wrong organisation or an unknown user gets a 403
    // whether or not the file exists.
    if (dbPointer !== organisation.dbPointer || !users.some((user) => user.userId === Number(userId)))
      refuse(403, 'This file is not for you.');
    const { file } =
      stored.find((attachment) => attachment.id === Number(id)) ?? refuse(404, 'No such file.');
    return download(c, file);
  });
