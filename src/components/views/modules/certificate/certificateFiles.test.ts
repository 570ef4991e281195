import { eraseDisk } from '@test/platform/files/files';
import { openInViewer } from '@test/platform/share/share';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { currentNotice, dismissNotice, showNotice } from '@/components/notice/showNotice';
import { FileUtils } from '@/core/FileUtils';
import { provideServices } from '@/core/services';

import { viewCertificate } from './certificateFiles';
import { handleCertificate } from './handleCertificate';

const FAILED = { text: 'Certificate download failed. Please try again later.', color: 'ALERT' };
const content = () => new Response('content');

beforeEach(() => {
  jest.clearAllMocks();
  signIn();
  eraseDisk();
});
afterEach(dismissNotice);

test.each([
  [false, '/cache/c7.jpg', 'image/jpg'],
  [true, '/cache/c7.pdf', 'application/pdf'],
])('with isDownload %s the certificate is stored as %s and opened', async (isDownload, path, type) => {
  stubServer({
    generateCertificateForUser: () => ({
      imagePath: 'https://cdn.test/c7.jpg?v=1',
      pdfPath: 'https://cdn.test/c7.pdf?v=1',
    }),
    'cdn.test': content,
  });
  await handleCertificate(7, isDownload);
  expect(openInViewer).toHaveBeenCalledWith(path, type);
  expect(currentNotice()).toMatchObject({ color: 'SUCCESS' });
});

test('whoever has gone on to another screen while a certificate is made is offered it there', async () => {
  let isStillThere = true;
  provideServices({
    showNotice,
    noteScreen() {
      const wasThere = isStillThere;
      return () => wasThere === isStillThere;
    },
  });
  stubServer({
    generateCertificateForUser() {
      isStillThere = false;
      return { imagePath: 'https://cdn.test/c7.jpg' };
    },
    'cdn.test': content,
  });
  await handleCertificate(7);
  expect(openInViewer).not.toHaveBeenCalled();
  currentNotice()!.action!.onPress!();
  expect(openInViewer).toHaveBeenCalledTimes(1);
});

test('an answer without an address is a failure', async () => {
  stubServer({ generateCertificateForUser: () => ({}) });
  await handleCertificate(7);
  expect(currentNotice()).toMatchObject(FAILED);
});

test.each([
  ['an error status', () => status(404), true],
  ['an answer without content', () => status(204), true],
  ['a refused permission', content, false],
])(
  'after %s the learner is told, nothing opens, and the caller hears of the end',
  async (_, answer, isAllowed) => {
    const callback = jest.fn();
    stubServer({ 'cdn.test': answer });
    jest.spyOn(FileUtils, 'mayDownload').mockResolvedValueOnce(isAllowed);
    await viewCertificate({ certificateURL: 'https://cdn.test/c7.jpg', callback });
    expect(currentNotice()).toMatchObject(FAILED);
    expect(openInViewer).not.toHaveBeenCalled();
    expect(callback).toHaveBeenCalledTimes(1);
  },
);
