import { AppConfig } from '@/core/AppConfig';
import { CorporateUser } from '@/core/user/CorporateUser';
import { K12User } from '@/core/user/K12User';

import type { UserSkillRoleInfo } from './buzzFeed';
import { BuzzPost } from './BuzzPost';

export interface BuzzRights {
  canAdd: boolean;
  canRespond: boolean;
  /** The level at which the user may post: one of `ShareTypes`. */
  postAt?: number;
}

/**
 * Gives the user the rights that came with a page or a post, and says what they are. On the user they hold only
 * until something else of the feed is loaded: a screen keeps its own. Undefined when none came.
 */
export function takeBuzzRights(info: UserSkillRoleInfo | null | undefined): BuzzRights | undefined {
  return BuzzPost.setPermissionsToBuzz(info) ? currentBuzzRights() : undefined;
}

/** Those that were loaded last. Before any were, everybody may post. */
export function currentBuzzRights(): BuzzRights {
  const user = AppConfig.getAppUser();
  if (!(user instanceof CorporateUser || user instanceof K12User)) return { canAdd: true, canRespond: false };
  return {
    canAdd: user.canAddBuzz(),
    canRespond: user.canRespondToBuzz(),
    postAt: user.getBuzzPermissionMetaData().postAt,
  };
}
