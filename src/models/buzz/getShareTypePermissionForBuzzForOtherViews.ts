import { UserContexts } from '@/core/tables/signInCodes';
import { BuzzTypes, ShareTypes } from '@/models/codes/buzzCodes';

import { BuzzService } from './BuzzService';
import { takeBuzzRights } from './takeBuzzRights';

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
  const { buzzData } = await BuzzService.getBuzzPost(PROBE);
  const rights = takeBuzzRights(buzzData.userSkillRoleInfo);
  if (!rights) return false;
  const postAt = rights.postAt || ShareTypes.SPECIFIC_PROGRAM;
  return postAt === ShareTypes.SPECIFIC_PROGRAM || postAt === ShareTypes.SPECIFIC_CONTEXT;
}
