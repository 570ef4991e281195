import { openInViewer, showShareSheet } from '@test/platform/share/share';

import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { type ShareRequest, ShareUtils } from './ShareUtils';

const content = { message: 'Look', url: '/documents/a b.pdf' };
const isiOS = jest.spyOn(PlatformUtils, 'isiOS');

beforeEach(() => jest.clearAllMocks());

test.each<[string, ShareRequest, object[]]>([
  ['iOS', { content }, [{ title: 'Share', ...content }]],
  ['iOS', { content, isTextSharing: true }, [{ title: 'Share', message: 'Look' }]],
  ['iOS', { content: { message: 'Look' } }, []],
  ['Android', { content }, [{ url: 'file:///documents/a%20b.pdf' }]],
  ['Android', { content: { url: 'https://x.test/a' } }, [{ url: 'https://x.test/a' }]],
  ['Android', { content, isTextSharing: true }, [{ title: 'Share', message: 'Look' }]],
  ['Android', { content, shouldOpenInAndroid: true }, []],
])('on %s, %j shares %j', (platform, request, shared) => {
  isiOS.mockReturnValue(platform === 'iOS');
  ShareUtils.share(request);
  expect(showShareSheet.mock.calls.map(([sheet]) => sheet)).toEqual(shared);
  expect(openInViewer).not.toHaveBeenCalled();
});

test("the caller's options win over the iOS sheet's usual ones", () => {
  isiOS.mockReturnValue(true);
  ShareUtils.share({ content, options: { subject: 'My certificate' } });
  expect(showShareSheet.mock.lastCall?.[1]).toMatchObject({
    subject: 'My certificate',
    excludedActivityTypes: expect.arrayContaining(['com.apple.UIKit.activity.AirDrop']),
  });
});
