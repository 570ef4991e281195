import { ShareTypes } from '@/models/codes/buzzCodes';

import { fetchBuzzRights } from './fetchBuzzRights';

const { SPECIFIC_PROGRAM, SPECIFIC_CONTEXT } = ShareTypes;

/** Whether the user may post a module or an artifact to the feed. False where that can't be found out. */
export const getShareTypePermissionForBuzzForOtherViews = () => mayShare().catch(() => false);

async function mayShare() {
  const rights = await fetchBuzzRights(SPECIFIC_PROGRAM);
  if (!rights) return false;
  const postAt = rights.postAt || SPECIFIC_PROGRAM;
  return postAt === SPECIFIC_PROGRAM || postAt === SPECIFIC_CONTEXT;
}
