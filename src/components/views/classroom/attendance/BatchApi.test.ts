import { eraseDisk } from '@test/platform/files/files';
import { status, stubServer } from '@test/server';
import { ACCESS_TOKEN, signIn } from '@test/signIn';

import { BatchApi } from './BatchApi';

const photo = { uri: 'file:///picked/a', fileName: 'proof.jpg', type: 'image/jpeg' };
const RECORD = { attachments: [{ attachmentId: 3, fileUrl: 'https://cdn.test/proof.jpg' }] };

beforeEach(() => {
  eraseDisk();
  signIn();
});

test('attendance is asked for with its session, which may be none', async () => {
  const sent = stubServer({ attendance: () => ({ batchName: 'Pune' }) });
  await BatchApi.updateAttandanceFromDashboardScanner({ moduleId: 5, batchId: 12 }, false);
  expect(sent).toMatchObject([{ method: 'POST', body: '{"sessionId":0}' }]);
  expect(sent[0]!.url).toContain('api/classrooms/5/batches/12/attendance?checkLocation=false&V=');
});

test.each([
  ['a record', RECORD],
  ['its text, encoded once more', JSON.stringify(RECORD)],
])('an upload gives the new attachments when the server sends %s', async (_, answer) => {
  const sent = stubServer({ uploadBatchAttachment: () => answer });
  expect(await BatchApi.uploadBatchAttachment(12, photo)).toEqual(RECORD);
  expect(Object.fromEntries(sent[0]!.headers)).toMatchObject({
    'access-token': ACCESS_TOKEN,
    batchid: '12',
    isproof: 'true',
  });
  expect(photo.uri).toBe('file:///picked/a');
});

test('a refused upload has failed, whatever its body says', async () => {
  stubServer({ uploadBatchAttachment: () => status(413, RECORD) });
  await expect(BatchApi.uploadBatchAttachment(12, photo)).rejects.toMatchObject({ status: 413 });
});
