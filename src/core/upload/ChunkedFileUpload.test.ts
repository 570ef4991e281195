import { isKeptAwake } from '@test/platform/device/keepAwake';
import { disk, eraseDisk } from '@test/platform/files/files';
import { type SentRequest, status, stubServer } from '@test/server';
import { ACCESS_TOKEN, signIn } from '@test/signIn';

import { session } from '@/core/state/session';

import { ChunkedFileUpload } from './ChunkedFileUpload';
import { describeUpload } from './describeUpload';

const MIB = 1_048_576;
const CHUNK = 'fileUpload/Upload';
const COMPLETION = 'completeUpload';

const WORKING = {
  [CHUNK]: () => ({ filePath: 'stored/1', contextId: 0 }),
  [COMPLETION]: () => ({ attachmentId: 7 }),
  'upload/token': () => ({ uploadToken: 'T1' }),
  'multipart/upload': () => ({}),
  'upload/complete': () => ({ consumableUrl: 'vs:vid:1' }),
};

function fileOf(content: string, fileName = 'my photo.final.JPG', type = 'image/jpeg', uri = '/picked/a') {
  disk.set(uri, content);
  return { uri, fileName, type };
}

const bodyOf = ({ body = '' }: SentRequest) => JSON.parse(body);
const leftOver = () => [...disk.keys()].filter((path) => path.startsWith('/cache'));

beforeEach(() => {
  eraseDisk();
  signIn();
});

test.each(['/picked/a', 'content://media/7'])('one byte too many makes a second chunk (%s)', async (uri) => {
  const sent = stubServer(WORKING);
  const onProgress = jest.fn();
  const file = fileOf(`${'a'.repeat(MIB)}z`, undefined, undefined, uri);

  const context = { contextId: 12, contextType: 4, attachmentId: '5' };
  expect(await ChunkedFileUpload.send(file, { ...context, onProgress })).toEqual({ attachmentId: 7 });

  const [first, second, completion] = sent.map(bodyOf);
  expect(first.file.content).toHaveLength(MIB);
  expect(second).toMatchObject({
    resumableChunkNumber: '2',
    resumableChunkSize: '1',
    resumableTotalChunks: '2',
    resumableIdentifier: '1048577-my_photo_finalJPG',
    file: { content: 'z', fileName: 'my_photo_final.JPG', type: 'image/jpeg' },
  });
  expect(Object.keys(second).at(-1)).toBe('file');
  expect(sent[1]!.headers.get('Access-Token')).toBe(ACCESS_TOKEN);
  expect(completion).toEqual({ filePath: 'stored/1', contextId: 12, contextType: 4, attachmentId: 5 });
  expect(onProgress.mock.calls.map(([bytes]) => bytes)).toEqual([0, MIB / 2, MIB, MIB + 1, MIB + 1]);
  expect(leftOver()).toEqual([]);
});

test('the display stays on from the first chunk to the completion, and no longer', async () => {
  const states: boolean[] = [];
  const noteFor = (answer: object) => () => {
    states.push(isKeptAwake());
    return answer;
  };
  stubServer({ [CHUNK]: noteFor({ filePath: 'stored/1' }), [COMPLETION]: noteFor({ attachmentId: 7 }) });
  await ChunkedFileUpload.send(fileOf('a'.repeat(MIB + 1)));
  expect([...states, isKeptAwake()]).toEqual([true, true, true, false]);
});

test('a video takes the video service only when the owner asks for it', async () => {
  const film = fileOf('v'.repeat(10 * MIB + 1000), 'clip', 'video/mp4');
  let sent = stubServer(WORKING);
  await ChunkedFileUpload.send(film, { useVideoService: true });
  expect(bodyOf(sent[0]!)).toEqual({ fileName: 'clip.mp4' });
  expect(
    sent
      .slice(1, -1)
      .map((chunk) => [bodyOf(chunk).file.content.length, chunk.headers.get('x-upload-token')]),
  ).toEqual([5 * MIB, 5 * MIB, 1000].map((length) => [length, 'T1']));
  expect(bodyOf(sent[4]!)).toEqual({ contextId: 0, contextType: '14', uploadToken: 'T1' });

  sent = stubServer(WORKING);
  await ChunkedFileUpload.send(film);
  expect(sent.filter(({ url }) => url.includes(CHUNK))).toHaveLength(11);
});

test.each([
  ['an empty file', 0, {}, 0],
  ['a refused chunk', 2 * MIB, { [CHUNK]: () => status(500) }, 1],
  ['a lost connection', 2 * MIB, { [CHUNK]: () => Promise.reject(new Error('Lost')) }, 1],
  ['a last answer that is no JSON', 5, { [CHUNK]: () => new Response('<html>') }, 1],
  ['an unfinished completion', 5, { [COMPLETION]: () => ({ attachmentId: 0, conversationStatus: 2 }) }, 2],
  ['an empty completion', 5, { [COMPLETION]: () => null }, 2],
])('%s fails the upload there, and leaves no file behind', async (_, size, answers, requests) => {
  const sent = stubServer({ ...WORKING, ...answers });
  await expect(ChunkedFileUpload.send(fileOf('a'.repeat(size)))).rejects.toThrow();
  expect(sent).toHaveLength(requests);
  expect(leftOver()).toEqual([]);
});

test.each([
  [CHUNK, 1],
  [COMPLETION, 0],
])('nothing more is sent when somebody else has signed in before %s', async (_, whole) => {
  const sent = stubServer({ ...WORKING, [CHUNK]: () => (session.accessToken = 'access-1003') });
  await expect(ChunkedFileUpload.send(fileOf('a'.repeat(whole * MIB + 1)))).rejects.toThrow();
  expect(sent.map(({ headers }) => headers.get('Access-Token'))).toEqual([ACCESS_TOKEN]);
});

test.each([
  [{ uri: '/a', fileName: 'clip.MP4', type: 'video/mp4' }, ['clip.MP4', 'video/mp4', true]],
  [{ uri: '/a', fileName: 'clip.mov', type: 'video/quicktime' }, ['clip.mov', 'video/quicktime', false]],
  [{ uri: 'blob:a', fileName: 'Q3 plan.pdf' }, ['Q3_plan.pdf', 'application/pdf', false]],
])('name, type and kind of %j', (file, expected) => {
  expect(Object.values(describeUpload(file))).toEqual(expected);
});
