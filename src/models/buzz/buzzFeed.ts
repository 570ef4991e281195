import type { SubjectPermission } from '@/core/user/subjectPermissions';
import type { Sent } from '@/models/module/ModuleJson';

import type { BuzzPost, BuzzPostJson } from './BuzzPost';

/** Which posts the server is asked for. A field without a value isn't sent. */
export interface BuzzFeedQuery {
  programId: number;
  userContext: number;
  /** The skill, team or module whose feed this is; 0 for the whole feed. */
  contextId: number;
  /** The skills or teams chosen in the filter. */
  contextIds?: number[];
  takeCount: number;
  skipCount: number;
  latestBuzzId: number;
  /** One of `BuzzTypes`. */
  buzzType: number;
  /** One of `ShareTypes`; 0 for all. */
  shareType: number;
  /** One of `BUZZ_SORT_OPTION_KEYS`. */
  sortType?: number;
  /** One of the date types of `DateFilterOptions`; 0 for any time. */
  dateFilterType?: number;
  relevanceFilters?: number[];
  /** The user's own drafts come among the posts. */
  isDraftIncluded?: boolean;
  isModuleLevel?: boolean;
}

/** What the user may do in the feed that it came with. */
export type UserSkillRoleInfo = Sent<{ permissions: SubjectPermission[] }>;

export type BuzzFeedAnswer = Sent<{ buzzPosts: BuzzPostJson[]; userSkillRoleInfo: UserSkillRoleInfo }>;

export interface BuzzFeedPage {
  buzzDataInstance: BuzzPost[];
  /** The whole answer. */
  buzzData: BuzzFeedAnswer;
  /** For the record of the loading time. */
  serviceUrl: string;
}

/** A kind of post that the organisation offers. */
export interface BuzzPostType {
  /** One of `BuzzTypes`. */
  buzzPostTypeId: number;
  typeName?: string | null;
  /** JSON text: who may be chosen as the audience of a new post. It may be empty. */
  typeMeta?: string | null;
}

/** What the feed can be filtered by. */
export type BuzzFilterValues = Sent<{
  skills: { skillId: number; skillName: string }[];
  teams: { teamId: number; teamName: string }[];
  dateFilters: { filterValueId: number }[];
  relevanceFilters: { filterValueId: number }[];
}>;

export interface TeamName {
  teamId: number;
  teamName: string;
}
