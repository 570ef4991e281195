import { checkedBody, is } from '../server/checkedBody';
import { routeGroup } from '../server/routeGroup';

const LEARNER_ADDING_BUZZ = 22;
const SPECIFIC_PROGRAM = 1;

export const buzz = routeGroup();

/** Before it offers to share on the feed, the app asks for one post to learn the user's permissions. */
buzz.post('/api/buzz/getBuzzPosts', async (c) => {
  const { takeCount, skipCount } = await checkedBody(c, {
    programId: is.number,
    userContext: is.number,
    contextId: is.number,
    takeCount: is.number,
    skipCount: is.number,
    latestBuzzId: is.number,
    buzzType: is.number,
    shareType: is.number,
  });
  const permissionMetaData = JSON.stringify({ postAt: SPECIFIC_PROGRAM });
  return c.json({
    buzzPosts: c.var.records.buzzPosts.slice(skipCount, skipCount + takeCount),
    userSkillRoleInfo: { permissions: [{ permissionId: LEARNER_ADDING_BUZZ, permissionMetaData }] },
  });
});
