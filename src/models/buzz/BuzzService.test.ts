import { provideServices } from '@/core/services';
import { applyDefaultTerms } from '@/language/defaultTerms';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { BuzzService } from './BuzzService';

const showNotice = jest.fn();

beforeEach(() => {
  applyDefaultTerms();
  provideServices({ showNotice });
  signIn();
});

test.each([
  ['deletes', true, {}, true, 'Buzz Post Deleted'],
  ['deletes an empty draft', true, { isIgnored: true }, true, 'Ignoring empty Buzz'],
  ['keeps', false, {}, false, 'Deleting Buzz post Failed!'],
  ['fails to delete', status(500), {}, false, 'Deleting Buzz post Failed!'],
])('the user is told when the server %s a post', async (_, answer, options, isGone, text) => {
  const sent = stubServer({ deleteBuzzPost: () => answer });
  expect(await BuzzService.deleteDraftBuzz(7, options)).toBe(isGone);
  expect(showNotice.mock.lastCall[0].text).toBe(text);
  expect(sent[0]!.url).toContain('api/buzz/deleteBuzzPost/7');
});

test.each([
  ['is published by now', { buzzPost: { status: 2 } }, [], true],
  ['may be published by now', status(503), [], false],
  ['the server shows to nobody', status(404), ['deleteBuzzPost'], true],
  ['the server refuses to show in its own way', status(500, { errorCode: 2 }), ['deleteBuzzPost'], true],
])('whether a draft is deleted that %s', async (_, details, expected, isOutdated) => {
  const sent = stubServer({ getBuzzPostDetails: () => details, deleteBuzzPost: () => true });
  expect(await BuzzService.deleteDraftBuzz(7, { isDraft: true })).toBe(isOutdated);
  expect(sent.slice(1).map(({ url }) => url.split('/')[5])).toEqual(expected);
  expect(showNotice.mock.lastCall[0].text).toMatch(expected.length ? /Deleted/ : /Failed/);
});

test('pupils have no filters, and other codes', async () => {
  const sent = stubServer({ getBuzzPostDetails: () => ({ buzzPost: { buzzPostId: 5 } }) });
  signIn({ user: { clientSegment: 'K12' } });
  expect(await BuzzService.getApplicableFiltersForBuzz()).toBeUndefined();
  expect([2, 4, 6].map(BuzzService.getBuzzPostContextType)).toEqual([2, 4, 0]);
  await BuzzService.getBuzzPostDetails({ buzzPostId: '5' });
  expect(sent.map(({ url }) => url.split('?')[0])).toEqual([
    'https://acme.test/api/buzz/getBuzzPostDetails/5/0/5/0',
  ]);
});
