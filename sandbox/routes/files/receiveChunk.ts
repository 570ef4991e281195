/*
 * Takes in one chunk of a file and checks it strictly before storing it. receiveChunk reads the
 * address, then the form through formWithFile, works out what a correct chunk would say and
 * compares the two. Uploads live in the shared records, where a later completion finds them by the
 * uploadId returned here. Chunks have to arrive in order, since their position in the list is
 * their number.
 */
import type { Context } from 'hono';
import { randomUUID } from 'node:crypto';

import type { Upload } from '../../records/attachments';
import { checkedQuery, FILLED, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import type { SandboxEnv } from '../../server/routeGroup';

/** In the address and in the form, in this order. */
const FIELDS = {
  resumableChunkNumber: WHOLE,
  resumableChunkSize: WHOLE,
  resumableCurrentChunkSize: WHOLE,
  resumableTotalSize: WHOLE,
  resumableType: /^.+\/.+$/,
  resumableIdentifier: FILLED,
  resumableFilename: FILLED,
  resumableRelativePath: FILLED,
  resumableTotalChunks: WHOLE,
};

/**
 * Counts the bytes really stored, so it equals the total size just when the file is whole.
 */
export const receivedSize = ({ chunks }: Upload) => chunks.reduce((sum, { length }) => sum + length, 0);

/** A form of these text parts, and then a file. */
export async function formWithFile(c: Context<SandboxEnv>, names: string[] = []) {
  // Without a boundary the parts can't be told apart, so this is refused before the body is
  // parsed.
  if (!/^multipart\/form-data;.*boundary=/.test(c.req.header('Content-Type') ?? ''))
    refuse(415, 'The body must be a multipart form, with its boundary.');
  const form: Record<string, unknown> = await c.req
    .parseBody()
    .catch(() => refuse(400, 'The form is broken.'));
  const wanted = [...names, 'file'].join(', ');
  const { file } = form;
  // Comparing the joined names catches a missing, an extra and a misplaced part at once. A text
  // part called "file" is no File and is refused too.
  if (Object.keys(form).join(', ') !== wanted || !(file instanceof File))
    refuse(400, `The form must hold ${wanted}.`);
  return { form, fileName: file.name, bytes: new Uint8Array(await file.arrayBuffer()) };
}

/** Adds a chunk to the user's upload of its file. A first chunk begins the upload anew. */
export async function receiveChunk(c: Context<SandboxEnv>, chunkSize: number, uploadToken?: string) {
  const { records, user } = c.var;
  const query = checkedQuery(c, FIELDS);
  const { form, fileName, bytes } = await formWithFile(c, Object.keys(FIELDS));
  const number = Number(query.resumableChunkNumber);
  const totalSize = Number(query.resumableTotalSize);
  // A full chunk, or what is left for the last one. With chunks of 1048576 and a total of 1048577,
  // chunk 1 needs 1048576 bytes, chunk 2 needs 1, and chunk 3 comes out below 1 and is refused. So
  // is the first chunk of an empty file.
  const length = Math.min(chunkSize, totalSize - (number - 1) * chunkSize);
  if (number < 1 || length < 1) refuse(400, 'The file has no such chunk.');
  if (bytes.length !== length) refuse(400, `This chunk must have ${length} bytes.`);

  const identifier = `${totalSize}-${fileName.replaceAll('.', '')}`;
  // What the address and the form must both say. The query is spread first, so the number, total
  // and type stand as sent, and for these the form just has to agree with the address.
  const fields = {
    ...query,
    resumableChunkSize: length,
    // Despite its name.
    resumableCurrentChunkSize: totalSize,
    resumableIdentifier: identifier,
    resumableFilename: fileName,
    resumableRelativePath: fileName,
    resumableTotalChunks: Math.ceil(totalSize / chunkSize),
  };
  // The address isn't encoded, so a "+" in it arrives as a blank.
  const same = (a: unknown, b: unknown) => String(a).replaceAll('+', ' ') === String(b).replaceAll('+', ' ');
  // The owner's context comes with the completion.
  const headers = { contextId: '0', contextType: '14', attachmentId: '0', fileIdentifier: identifier };
  // Gathers the faulty names from all three places, so that one answer reports them together.
  const faulty = [
    ...(Object.keys(FIELDS) as (keyof typeof FIELDS)[]).filter(
      (name) => !same(query[name], fields[name]) || !same(form[name], fields[name]),
    ),
    ...Object.entries(headers).flatMap(([name, value]) => (c.req.header(name) === value ? [] : [name])),
  ];
  if (faulty.length) refuse(400, `Missing or wrong: ${faulty.join(', ')}.`);

  const identity = { userId: user.userId, fileName, totalSize, uploadToken };
  if (number === 1) records.uploads.push({ ...identity, uploadId: randomUUID(), chunks: [] });
  // The newest match counts, because a restarted upload leaves its older one in the records.
  // Comparing the token, undefined for plain files, keeps files and videos apart.
  const upload = records.uploads.findLast(
    (each) =>
      each.userId === user.userId &&
      each.fileName === fileName &&
      each.totalSize === totalSize &&
      each.uploadToken === uploadToken,
  );
  // Chunk 3 needs exactly two before it. A repeated later chunk fails here, and so does one whose
  // upload was never begun, as undefined equals no number.
  if (upload?.chunks.length !== number - 1) refuse(400, `Chunk ${number} is out of turn.`);
  upload.chunks.push(bytes);
  return {
    uploadId: upload.uploadId,
    fileName,
    fileIdentifier: identifier,
    receivedSize: receivedSize(upload),
  };
}
