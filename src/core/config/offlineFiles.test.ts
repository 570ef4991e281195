import { disk, eraseDisk } from '@test/platform/files/files';
import { signIn } from '@test/signIn';

import { session } from '@/core/state/session';
import { files } from '@/platform/files/files';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import {
  getFileBlobFromUrl,
  getInteractiveActivityUrl,
  getOfflineUrl,
  getOfflineVideoUrl,
} from './offlineFiles';

const URL = 'https://cdn.test/media/clip.mp4?sv=2';
const COPY = '/documents/.1001-acme/media/clip.mp4';

const addresses = () =>
  Promise.all([getOfflineUrl(URL), getOfflineVideoUrl(URL), getInteractiveActivityUrl(URL)]);

beforeEach(() => {
  signIn({ appEntitlements: { allowOffline: true } });
  session.isOnline = false;
  disk.set(COPY, 'hi');
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['https://cdn.test/docs/My%20File.pdf?sv=1', 'docs/My_File.pdf'],
  ['https://cdn.test/docs/page.jpg!thumb', 'docs/page.jpg'],
  ['https://cdn.test/docs/page.jpg?sig=a/b', 'docs/page.jpg'],
  ['https://cdn.test/docs/100%.pdf', 'docs/100_.pdf'],
  ['https://cdn.test/../secret.db', '_/secret.db'],
  ['https://cdn.test/docs/..%5C..%2Fsecret.db', 'docs/______2Fsecret.db'],
  ['https://cdn.test//', '_/_'],
  ['page.jpg', '_/page.jpg'],
])("the copy of %s is %s in the user's own folder", (url, expected) => {
  expect(getFileBlobFromUrl(url)).toBe(`/documents/.1001-acme/${expected}`);
});

test('names that lose letters keep a copy each, however the address spells them', () => {
  const copyOf = (name: string) => getFileBlobFromUrl(`https://cdn.test/docs/${name}`);
  expect(copyOf('पाठ.pdf')).toMatch(/\/docs\/\w+\.pdf$/);
  expect(copyOf('पाठ.pdf')).not.toBe(copyOf('सूची.pdf'));
  expect(copyOf('पाठ.pdf')).toBe(copyOf(`${encodeURI('पाठ.pdf')}?sig=2`));
});

test('offline, views get the copy in the form that their platform loads', async () => {
  expect(await addresses()).toEqual(['data:image/jpg;base64,aGk=', `file://${COPY}`, `file://${COPY}`]);
  jest.spyOn(PlatformUtils, 'isiOS').mockReturnValue(true);
  expect(await addresses()).toEqual([COPY, COPY, `file://${COPY}`]);
});

test.each<[string, () => unknown]>([
  ['the device is online', () => (session.isOnline = true)],
  ['the user may not work offline', () => signIn()],
  [
    "the copy is another organisation's",
    () => signIn({ appEntitlements: { allowOffline: true }, user: { dbPointer: 'other' } }),
  ],
  ['there is no copy', eraseDisk],
  ['the files are out of reach', () => jest.spyOn(files, 'exists').mockRejectedValue(new Error('Locked'))],
])('views get the address itself when %s', async (_, arrange) => {
  arrange();
  expect(await addresses()).toEqual([URL, URL, URL]);
});
