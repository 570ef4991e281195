/*
 * Checks posts of the feed and their attachments: default codes, reply counts, shared content,
 * permissions, audience choices and previews. Most tests build a record from a few JSON fields and
 * look at what its methods derive. The tests of notifications and permissions call static methods
 * instead, after putting in a mock service or signing in a user.
 */
import { provideServices } from '@/core/services';
import { applyDefaultTerms } from '@/language/defaultTerms';
import { signIn } from '@test/signIn';

import { BuzzAttachment } from './BuzzAttachment';
import { BuzzPost } from './BuzzPost';

test('a post whose codes are 0 is a draft for a programme', () => {
  // Both codes are falsy, so the fields take their fallbacks, which are the values expected here.
  const post = new BuzzPost({ status: 0, buzzPostShareType: 0 });
  expect([post.isDraft(), post.buzzPostShareType]).toEqual([true, BuzzPost.ShareTypes.SPECIFIC_PROGRAM]);
});

test('replies of all kinds are counted', () => {
  const post = new BuzzPost({ textReplyCount: 4, audioReplyCount: 2, videoReplyCount: 1 });
  // The total is 4 + 2 + 1 = 7, and the media count leaves out the 4 text replies.
  expect([post.totalResponsesCount, post.mediaResponsesCount]).toEqual([7, 3]);
});

test.each(['', '{"actionContext":', 'null'])(
  'the metadata %p shares nothing, until it is replaced',
  (text) => {
    const post = new BuzzPost({ buzzPostMetaData: text });
    expect(post.getBuzzPostMetaData()).toEqual({});
    // The parsed result is kept under a key that contains the text, so a new text is parsed afresh
    // instead of returning the earlier empty object.
    post.buzzPostMetaData = '{"actionContext":2}';
    expect(post.getBuzzPostMetaData()).toEqual({ actionContext: 2 });
  },
);

test("a post's notification is taken from the tray by its id", () => {
  const cancelLocalNotification = jest.fn();
  provideServices({ cancelLocalNotification });
  BuzzPost.clearLocalNotificationForThisBuzz(77);
  expect(cancelLocalNotification).toHaveBeenCalledWith('TovrinBUZZ77');
});

test.each([
  ['Corporate', 'skillPermissions'],
  ['K12', 'permissions'],
])('a %s user gets the permissions to post as %s', (clientSegment, field) => {
  // The segment decides the kind of user, and with it the field in which the same permissions end
  // up.
  const user = signIn({ user: { clientSegment } });
  const permissions = [{ permissionId: 3, permissionMetaData: '{}' }];

  expect(BuzzPost.setPermissionsToBuzz({ permissions })).toBe(true);
  // Without role information the call reports false and leaves the user's permissions alone, as
  // the next check shows.
  expect(BuzzPost.setPermissionsToBuzz(undefined)).toBe(false);
  expect(user).toMatchObject({ [field]: [3], [`${field}WithMeta`]: permissions });
});

test("all audiences are listed in the organisation's words, and the allowed ones marked", () => {
  applyDefaultTerms();
  const choices = BuzzPost.shareTypeDropdownData({ ALL: true, SPECIFIC_TEAM: true });
  // The order is that of the list on screen, not of the ids. Audiences that aren't allowed stay in
  // it, with `shouldShow` unset or false.
  expect(choices.map(({ id }) => id)).toEqual([5, 3, 4, 1, 2, 6, 7]);
  expect(choices.filter(({ shouldShow }) => shouldShow).map(({ label }) => label)).toEqual([
    'Share to all',
    'Teams',
  ]);
  // A leftover '{term' would mean that a placeholder was not replaced by the organisation's word.
  expect(choices.map(({ label }) => label).join()).not.toContain('{term');
});

describe('an attachment', () => {
  test.each([
    ['.pdf', true],
    ['mp4', true],
    ['PDF', false],
    ['zip', false],
  ])('with the extension %s has a preview: %s', (fileExtension, hasPreview) => {
    // The constructor strips the dot, so '.pdf' counts as 'pdf'. Case is not evened out, which is
    // why 'PDF' has no preview.
    expect(new BuzzPost({ attachments: [{ fileExtension }] }).attachments[0]?.isPreviewable()).toBe(
      hasPreview,
    );
  });

  test.each([
    ['pdf', ['https://cdn.test/plan.pdf?sig=1'], true],
    ['pdf', ['https://cdn.test/plan.pdf', 'https://cdn.test/2.png'], false],
    ['pdf', ['https://cdn.test/1.png'], false],
    ['pdf', [], false],
    ['mp4', ['https://cdn.test/plan.pdf'], false],
  ])('of type %s with the pages %j is locked by a password: %s', (fileExtension, pages, isLocked) => {
    const convertedPagesInfo = pages.map((pageUrl) => ({ pageUrl }));
    // A lock is recognised by a single page whose address contains the file's own. It is a search
    // within the text, so a host in front and a query behind don't matter.
    expect(
      new BuzzAttachment({ fileUrl: 'plan.pdf', fileExtension, convertedPagesInfo }).isPasswordProtected(),
    ).toBe(isLocked);
  });

  test('is new again while its file is replaced', () => {
    const attachment = new BuzzAttachment({
      fileUrl: 'plan.pdf',
      fileExtension: 'pdf',
      attachmentMetaData: '{}',
    });
    attachment.prepForReUpload();
    // The pages are null at this point, which must read as no pages rather than fail.
    expect([attachment.isNew(), attachment.isPasswordProtected()]).toEqual([true, false]);
    attachment.setFileUrl('files/talk.v2.mp4');
    // The extension is what follows the last dot, so 'talk.v2.mp4' gives 'mp4'.
    expect([attachment.isNew(), attachment.fileExtension]).toEqual([false, 'mp4']);
  });
});
