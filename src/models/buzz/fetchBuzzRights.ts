import { AppConfig } from '@/core/AppConfig';
import type { JsonRequestOptions } from '@/core/http/requestJson';
import { BuzzTypes } from '@/models/codes/buzzCodes';

import { BuzzService } from './BuzzService';
import { takeBuzzRights } from './takeBuzzRights';

/** The rights come only with a page of the feed, so this asks for the smallest one, of one of the `ShareTypes`. */
export async function fetchBuzzRights(shareType: number, options?: JsonRequestOptions) {
  const query = {
    programId: 0,
    userContext: AppConfig.UserContexts.LEARNER,
    contextId: 0,
    takeCount: 1,
    skipCount: 0,
    latestBuzzId: 0,
    buzzType: BuzzTypes.NORMAL,
    shareType,
  };
  const { buzzData } = await BuzzService.getBuzzPost(query, options);
  return takeBuzzRights(buzzData.userSkillRoleInfo);
}
