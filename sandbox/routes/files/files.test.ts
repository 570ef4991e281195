/*
 * Drives the upload, completion, parser and page services through a test client, as a phone would.
 * signedIn gives each test a client with a token and helpers that build correct requests, so a
 * test states just what it changes. The usual path is sendChunk, then complete with the answer of
 * the last chunk, then a look at the stored file.
 */
import { testClient } from '../../testClient';

/**
 * The file service cuts at one of these, the video service at five.
 */
const MIB = 1_048_576;
const FILE_SERVICE = '/svc/file-upload/api/fileUpload/Upload';
const VIDEO_SERVICE = '/svc/video-upload/videos/multipart/upload';
const COMPLETION = '/svc/file-upload/api/fileUpload/completeUpload';

/**
 * What a test may change in a correct chunk. The length counts the bytes really sent and the total
 * is the size claimed for the whole file, so the two can be set against each other. Fields and
 * headers are laid over the computed ones.
 */
interface Chunk {
  number?: number;
  length?: number;
  total?: number;
  name?: string;
  service?: string;
  fields?: Record<string, string>;
  headers?: Record<string, string>;
}

/**
 * The token is read once here. postForm keeps using it even if the client later signs in as
 * somebody else.
 */
async function signedIn(userName?: string) {
  const client = testClient();
  const { accessToken } = await client.signIn(userName);

  /** Written by hand: the tests' own FormData is the phone's. */
  function postForm(path: string, fields: object, name: string, content: string, headers: object) {
    // The text parts come first and the file last, because the receiver compares the order of the
    // parts too.
    const parts = [
      ...Object.entries(fields).map(([key, value]) => `name="${key}"\r\n\r\n${value}`),
      `name="file"; filename="${name}"\r\nContent-Type: text/plain\r\n\r\n${content}`,
    ];
    const body = `${parts.map((part) => `--cut\r\nContent-Disposition: form-data; ${part}\r\n`).join('')}--cut--\r\n`;
    // The given headers are spread last, so a case can blank the token or drop the boundary.
    const all = {
      'Access-Token': accessToken,
      'Content-Type': 'multipart/form-data; boundary=cut',
      ...headers,
    };
    return client.get(path, { method: 'POST', body, headers: all });
  }

  // With no arguments this is a complete file of three bytes in a single chunk. The total follows
  // the length unless it is given.
  function sendChunk({
    number = 1,
    length = 3,
    total = length,
    name = 'note.pdf',
    service = FILE_SERVICE,
    ...changes
  }: Chunk = {}) {
    // Three bytes of note.pdf give "3-notepdf". replace takes out the first dot alone, which is
    // enough for the names used here.
    const identifier = `${total}-${name.replace('.', '')}`;
    // The same fields go into the address and the form. For a total of one byte over a mebibyte,
    // the number of chunks is 2 at the file service and 1 at the video service.
    const fields = {
      resumableChunkNumber: `${number}`,
      resumableChunkSize: `${length}`,
      resumableCurrentChunkSize: `${total}`,
      resumableTotalSize: `${total}`,
      resumableType: 'application/pdf',
      resumableIdentifier: identifier,
      resumableFilename: name,
      resumableRelativePath: name,
      resumableTotalChunks: `${Math.ceil(total / (service === FILE_SERVICE ? MIB : 5 * MIB))}`,
      ...changes.fields,
    };
    const headers = { contextId: '0', contextType: '14', attachmentId: '0', fileIdentifier: identifier };
    // The content is the chunk's number repeated, so chunk 1 is all "1" and chunk 2 all "2". That
    // shows later where one ends and the next begins. It gives the right length for numbers of one
    // digit.
    return postForm(`${service}?${new URLSearchParams(fields)}`, fields, name, `${number}`.repeat(length), {
      ...headers,
      ...changes.headers,
    });
  }

  // Takes the answer to a chunk, whose uploadId names the upload to complete.
  const complete = (last: object, contextId = 0, contextType: number | string = '14') =>
    client.post(COMPLETION, { ...last, contextId, contextType, attachmentId: 0 });
  return { ...client, postForm, sendChunk, complete };
}

test('chunks in their turn become one file, which is completed once and served in ranges', async () => {
  const { sendChunk, complete, get } = await signedIn();
  const second = { number: 2, length: 1, total: MIB + 1 };
  // Nothing has begun yet, so a second chunk is out of turn.
  expect((await sendChunk(second)).status).toBe(400);
  const first = await sendChunk({ length: MIB, total: MIB + 1 });
  // One byte is still missing. The refusal leaves the upload in place, and the next chunk can
  // still join it.
  expect((await complete(first.body)).status).toBe(400);
  const last = await sendChunk(second);
  const { body } = await complete(last.body);
  expect(body).toMatchObject({ fileName: 'note.pdf', conversationStatus: 3, consumableUrl: body.url });
  // The first completion removed the upload, so its id is no longer known.
  expect((await complete(last.body)).status).toBe(404);
  // The range starts at the last byte of chunk 1 and runs to the end, so "12" proves that the
  // chunks were joined in order.
  expect(await get(new URL(body.url).pathname, { headers: { Range: `bytes=${MIB - 1}-` } })).toEqual({
    status: 206,
    body: '12',
  });
});

// Each row departs from the correct chunk in one respect, apart from the first, which is correct.
// The row with a full first chunk is refused because resumableCurrentChunkSize has to carry the
// size of the whole file. The last row fails for want of an upload token.
test.each<[Chunk, number]>([
  [{}, 200],
  [{ length: 0 }, 400],
  [{ length: 3, total: 4 }, 400],
  [{ fields: { resumableTotalChunks: '2' } }, 400],
  [{ fields: { resumableIdentifier: '3-note.pdf' } }, 400],
  [{ fields: { resumableType: 'undefined' } }, 400],
  [{ length: MIB, total: MIB + 1, fields: { resumableCurrentChunkSize: `${MIB}` } }, 400],
  [{ headers: { contextType: '4' } }, 400],
  [{ headers: { 'Content-Type': 'multipart/form-data' } }, 415],
  [{ headers: { 'Access-Token': '' } }, 401],
  [{ service: VIDEO_SERVICE, name: 'clip.mp4' }, 403],
])('a chunk with %j: %i', async (chunk, status) => {
  expect((await (await signedIn()).sendChunk(chunk)).status).toBe(status);
});

test('a video travels in larger chunks, under its token', async () => {
  const { post, sendChunk } = await signedIn();
  const { uploadToken } = (await post('/svc/coaching/api/video/upload/token', { fileName: 'clip.mp4' })).body;
  const chunk = { service: VIDEO_SERVICE, name: 'clip.mp4', headers: { 'x-upload-token': uploadToken } };
  // This total fits into one video chunk, so a part of one mebibyte is too short, though the file
  // service would take it.
  expect((await sendChunk({ ...chunk, length: MIB, total: MIB + 1 })).status).toBe(400);
  expect((await sendChunk({ ...chunk, length: MIB + 1 })).status).toBe(200);
  const completion = { uploadToken, contextId: 0, attachmentId: 0, contextType: '14' };
  expect((await post('/svc/coaching/api/video/upload/complete', completion)).body.fileName).toBe('clip.mp4');
});

test("a file belongs to its answer at once, is the learner's alone, and stays once handed in", async () => {
  const { sendChunk, complete, get, sandbox, signIn } = await signedIn();
  // Context type 4 makes the file part of an answer, and the context id is then the question.
  const upload = async (questionId: number) => complete((await sendChunk()).body, questionId, 4);
  // Read afresh at each call, so it shows the records as they are at that moment.
  const files = async () =>
    (await get('/api/assignment/getStudentAssignment/1024/false/1001')).body.assignmentQuestions[2]
      .responseAttachments;
  const remove = async (id: number) => (await get(`/api/assignment/deleteFileAttachment/${id}`)).status;

  expect((await upload(11221)).status).toBe(400);
  // The same name and size twice: the first upload is completed before the second begins, and two
  // attachments result.
  const [first, second] = [(await upload(10243)).body.attachmentId, (await upload(10243)).body.attachmentId];
  // The calls run in order, so the second removal of the same file finds nothing.
  expect([await remove(first), await remove(first), await remove(16)]).toEqual([200, 404, 404]);
  expect(await files()).toMatchObject([{ attachmentId: second, fileExtension: '.pdf' }]);
  // Hands the work in directly in the sandbox. From here on, removing and adding both conflict.
  sandbox.orders.submitAssignment(1024);
  expect([await remove(second), (await upload(10243)).status]).toEqual([409, 409]);
  // The client now speaks for another user, who is neither the uploader nor the uploader's
  // manager.
  await signIn('leo');
  expect((await get(`/api/assignment/getAttachmentPages//${second}`)).status).toBe(403);
});

test('the parser converts step by step, wants its record back whole, and forgets what is aborted', async () => {
  const { postForm, post } = await signedIn();
  const upload = async (name: string) => {
    const headers = { contextId: '0', contextType: '0', attachmentId: '0' };
    return JSON.parse((await postForm('/api/documentParser/Upload', {}, name, 'abc', headers)).body.message);
  };
  expect(await upload('photo.png')).toMatchObject({ isConversionRequired: false });
  const record = await upload('plan.docx');
  // A change to undefined drops the name from the JSON body, which is how the next line leaves a
  // field out.
  const status = (changes = {}) => post('/api/documentParser/getStatus', { ...record, ...changes });
  expect((await status({ previewContentPaths: undefined })).status).toBe(400);
  // The refused question above moved nothing, so the count starts from 0 here. The three questions
  // are awaited in turn and give 4, 8 and 10.
  expect([record, (await status()).body, (await status()).body, (await status()).body]).toMatchObject([
    { conversationStatus: 1 },
    { conversationStatus: 2, pagesConverted: 4 },
    { conversationStatus: 2, pagesConverted: 8 },
    { conversationStatus: 3, pagesConverted: 10, noOfPages: 10 },
  ]);
  await post('/api/documentParser/abortFileProcessingOperation', record);
  expect((await status()).status).toBe(404);
});

test.each([
  [11, 1, 'image/png'],
  [12, 1, 'video/mp4'],
  [13, 1, 'audio/mpeg'],
  [14, 40, 'image/png'],
])('attachment %i has %i pages of %s', async (id, count, type) => {
  const { get, sandbox } = await signedIn();
  const { body } = await get(`/api/buzz/getBuzzPostAttachmentPages//${id}`);
  expect(body).toHaveLength(count);
  // The last page is fetched straight from the app, without the client's token.
  expect((await sandbox.app.request(body.at(-1).pageUrl)).headers.get('Content-Type')).toBe(type);
});
