import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';
import { UserContexts } from '@/core/tables/signInCodes';
import { CorporateUser } from '@/core/user/CorporateUser';
import { K12User } from '@/core/user/K12User';
import { BuzzTypes, ShareTypes } from '@/models/codes/buzzCodes';

import { BuzzPost } from './BuzzPost';

interface FeedAnswer {
  userSkillRoleInfo?: Parameters<typeof BuzzPost.setPermissionsToBuzz>[0];
}

/** The permissions come only with a page of the feed, so this asks for the smallest one. */
const PROBE = {
  programId: 0,
  userContext: UserContexts.LEARNER,
  contextId: 0,
  takeCount: 1,
  skipCount: 0,
  latestBuzzId: 0,
  buzzType: BuzzTypes.NORMAL,
  shareType: ShareTypes.SPECIFIC_PROGRAM,
};

/** Whether the user may post a module or an artifact to the feed. False where that can't be found out. */
export const getShareTypePermissionForBuzzForOtherViews = () => probe().catch(() => false);

async function probe() {
  const url = AppConfig.getApiUrl('api/buzz/getBuzzPosts');
  const page = await requestJson<FeedAnswer | null>(url, { method: 'POST', body: PROBE });
  if (!BuzzPost.setPermissionsToBuzz(page?.userSkillRoleInfo)) return false;

  const user = AppConfig.getAppUser();
  const canPost = user instanceof CorporateUser || user instanceof K12User;
  const postAt = (canPost && user.getBuzzPermissionMetaData()?.postAt) || ShareTypes.SPECIFIC_PROGRAM;
  return postAt === ShareTypes.SPECIFIC_PROGRAM || postAt === ShareTypes.SPECIFIC_CONTEXT;
}
