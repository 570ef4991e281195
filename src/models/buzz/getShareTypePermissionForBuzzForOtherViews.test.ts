import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { getShareTypePermissionForBuzzForOtherViews } from './getShareTypePermissionForBuzzForOtherViews';

const postingAt = (postAt?: number) => ({
  userSkillRoleInfo: { permissions: [{ permissionId: 22, permissionMetaData: JSON.stringify({ postAt }) }] },
});

test.each([
  ['no place to post at', postingAt(), true],
  ['a programme', postingAt(1), true],
  ['a skill', postingAt(3), true],
  ['a team', postingAt(4), false],
  ['no permissions', { buzzPosts: [] }, false],
  ['a failure', status(500), false],
])('when the feed answers with %s', async (_, answer, mayShare) => {
  signIn();
  const sent = stubServer({ getBuzzPosts: () => answer });

  expect(await getShareTypePermissionForBuzzForOtherViews()).toBe(mayShare);
  expect(sent[0]?.body).toBe(
    '{"programId":0,"userContext":2,"contextId":0,"takeCount":1,"skipCount":0,"latestBuzzId":0,"buzzType":1,"shareType":1}',
  );
});
