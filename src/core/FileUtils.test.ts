import { convertToJpeg } from '@test/platform/images/convertToJpeg';
import { endlessBody, stubServer } from '@test/server';
import { ACCESS_TOKEN, signIn } from '@test/signIn';

import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { AppImages } from '@/theme/AppImages';

import { FileTypeUtils } from './FileTypeUtils';
import { FileUtils } from './FileUtils';

test.each([
  ['getThumbnailUrl', 'https://x.test/u/pic.png', 'https://x.test/u/pic_th.png'],
  ['getThumbnailUrl', 'pic', 'pic'],
  ['getPosterImageUrl', 'https://x.test/banner.jpg?s=1', 'https://x.test/banner_Poster_Mobile.jpg?s=1'],
  ['getFileUrl', 'https://x.test/a b.aac', 'https://x.test/a b.aac'],
  ['getFileUrl', 'http://localhost:4000/a.aac', 'http://localhost:4000/a.aac'],
  ['getFileUrl', '/old/place/a b.aac', 'file:///documents/a_b.aac'],
  ['getFileUrl', '..?x', 'file:///documents/_'],
] as const)('%s of %p is %p', (name, url, expected) => {
  expect(FileUtils[name](url)).toBe(expected);
});

test.each([
  ['https://example.com/a/b?x=1&y=2', true],
  ['ftp://me:secret@files.example.in:21/', true],
  ['http://10.0.0.255', true],
  ['http://10.0.0.256', false],
  ['http://0.1.1.1', false],
  ['http://localhost', false],
  ['https://example.xyz', false],
  ['https://example.com?x=1', false],
  ['https://example.com/a//b', false],
  ['https://example.com/a b', false],
])('%p is a web address: %p', (text, expected) => {
  expect(FileUtils.validURL(text)).toBe(expected);
});

test('a file gets the icon of its kind, or a general one', () => {
  expect(['MOV', 'aac', 'XLS', 'docx', undefined].map(FileTypeUtils.getIconBasedOnFileType)).toEqual([
    AppImages.playSVG,
    AppImages.micSVG,
    AppImages.xlsSVG,
    AppImages.documentSlideSVG,
    AppImages.documentSlideSVG,
  ]);
  expect(['docx', 'PDF'].map(FileUtils.getFileIconFromExtension)).toEqual([
    AppImages.doc2SVG,
    AppImages.appCrash,
  ]);
});

test('identifiers have the usual form and differ', () => {
  const ids = Array.from({ length: 50 }, FileUtils.guidGenerator);
  expect(ids.filter((id) => !/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/.test(id))).toEqual([]);
  expect(new Set(ids).size).toBe(50);
});

test("a chunk's query and form say the same, whatever the file is called", () => {
  signIn();
  const name = 'Q&A #1+.pdf';
  const { api, data, header } = FileUtils.getResumableUploadInfo(
    3e6,
    name,
    'application/pdf',
    2,
    1_048_576,
    3,
    'id-1',
    'up-1',
    'https://x.test/upload',
  );
  const query = new URL(api).searchParams;
  expect([...query]).toEqual(data.map((field) => [field.name, field.data]));
  expect([...query.values()]).toEqual([
    '2',
    '1048576',
    '3000000',
    '3000000',
    'application/pdf',
    'id-1',
    name,
    name,
    '3',
  ]);
  expect(header).toMatchObject({
    'Access-Token': ACCESS_TOKEN,
    contextType: '14',
    fileIdentifier: 'id-1',
    'x-upload-token': 'up-1',
  });
});

test('the qualities of a stream are its variants that have a picture', async () => {
  const playlist = [
    '#EXTM3U',
    '#EXT-X-STREAM-INF:BANDWIDTH=5000,CODECS="avc1,mp4a",RESOLUTION=1920x1080',
    'high.m3u8',
    '#EXT-X-I-FRAME-STREAM-INF:RESOLUTION=640x360,URI="frames.m3u8"',
    '#EXT-X-STREAM-INF:RESOLUTION=1280x720,BANDWIDTH=3000',
    '',
    'middle.m3u8',
    '#EXT-X-STREAM-INF:RESOLUTION=1280x720',
    'low.m3u8',
    '#EXT-X-STREAM-INF:BANDWIDTH=64,NAME="a,RESOLUTION=1x1,b"',
    'sound.m3u8',
  ].join('\r\n');
  stubServer({ master: () => new Response(playlist), portal: () => new Response('<html>') });
  expect(await FileUtils.getAvailableAdaptiveStreams('https://x.test/master.m3u8')).toEqual(
    [1080, 720, 720].map((value) => ({ label: `${value}p`, value, type: 'resolution' })),
  );
  await expect(FileUtils.getAvailableAdaptiveStreams('https://x.test/portal')).rejects.toThrow(
    'not an HLS playlist',
  );
  await expect(FileUtils.getAvailableAdaptiveStreams('https://x.test/gone')).rejects.toThrow('404');
});

test('a playlist that never ends is given up', async () => {
  jest.useFakeTimers();
  stubServer({ master: endlessBody });
  const onFailure = jest.fn();
  FileUtils.getAvailableAdaptiveStreams('https://x.test/master.m3u8').catch(onFailure);
  await jest.advanceTimersByTimeAsync(30_000);
  jest.useRealTimers();
  expect(onFailure).toHaveBeenCalled();
});

describe('picked files', () => {
  const photo = { uri: 'file:///a.heic', fileName: 'a.heic', type: 'image/heic', fileSize: 9 };
  const jpeg = { uri: 'file:///cache/converted.jpg', fileName: 'converted.jpg', type: 'image/jpg' };
  const pickDocument = (type: string) =>
    FileUtils.getDocumentPickerFileResponse([{ uri: 'file:///a', name: 'a', size: 9, type }]);

  test('a HEIC document becomes a JPEG; a failed conversion is no file', async () => {
    expect(await pickDocument('text/csv')).toEqual({
      uri: 'file:///a',
      fileName: 'a',
      fileSize: 9,
      type: 'text/csv',
    });
    expect(await pickDocument('image/heic')).toEqual(jpeg);
    convertToJpeg.mockRejectedValueOnce(new Error('Unreadable'));
    await expect(pickDocument('image/heic')).rejects.toThrow();
  });

  test('a HEIC photo is converted on iOS only', async () => {
    expect(await FileUtils.getImagePickerFileResponse({ assets: [photo] })).toBe(photo);
    const onIos = jest.spyOn(PlatformUtils, 'isiOS').mockReturnValue(true);
    expect(await FileUtils.getImagePickerFileResponse({ assets: [photo] })).toEqual(jpeg);
    expect(await FileUtils.getImagePickerFileResponse({ assets: null })).toEqual({ assets: null });
    onIos.mockRestore();
  });
});
