import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { parseObject } from '@/core/base/json';
import { buildSettings } from '@/core/state/buildSettings';
import { UserContexts } from '@/core/tables/signInCodes';
import { BuzzService } from '@/models/buzz/BuzzService';
import { takeBuzzRights } from '@/models/buzz/takeBuzzRights';
import { BuzzTypes, ShareTypes } from '@/models/codes/buzzCodes';

/** Whether the members may post to the team's feed. Never rejects: the team is shown all the same. */
export async function fetchMayPost() {
  if (!AppConfig.isBuzzAvailable()) return false;
  void takeTeamRights().catch(emptyFn);
  const [type] = await BuzzService.getBuzzPostTypes().catch(() => []);
  return buildSettings.HIDE_POST_TO_BUZZ !== 'true' && canAddBuzz(type?.typeMeta);
}

/** JSON text: without a list of audiences, all are allowed. */
export function canAddBuzz(typeMeta: string | null | undefined) {
  const meta = parseObject<{ creation?: { allowedShareOptions?: number[] } | null }>(typeMeta);
  const allowed = meta?.creation?.allowedShareOptions ?? [];
  return allowed.length === 0 || allowed.includes(ShareTypes.SPECIFIC_TEAM);
}

/** The composer goes by what the user may do where it was opened from. */
async function takeTeamRights() {
  const { buzzData } = await BuzzService.getBuzzPost({
    programId: 0,
    userContext: UserContexts.LEARNER,
    contextId: 0,
    takeCount: 1,
    skipCount: 0,
    latestBuzzId: 0,
    buzzType: BuzzTypes.NORMAL,
    shareType: ShareTypes.SPECIFIC_TEAM,
  });
  takeBuzzRights(buzzData.userSkillRoleInfo);
}
