import type { JsonObject } from '@/core/base/json';

import { AuthenticatedUser, type SubjectPermission, type UserOptions } from './AuthenticatedUser';
import type { BannerAudience } from './AuthResponse';

export interface CorporateUserOptions extends UserOptions {
  hasReportees?: boolean;
  hasManagersAboveUser?: boolean;
  reportees?: JsonObject[];
  targetAudienceForBanners?: BannerAudience[];
}

/** An employee of a company, whose subjects are skills. */
export class CorporateUser extends AuthenticatedUser {
  hasReportees: boolean;
  hasManagersAboveUser: boolean;
  reportees: JsonObject[];
  targetAudienceForBanners: BannerAudience[];
  /** The permissions for the skill in view; null until one has been opened. */
  skillPermissions: number[] | null = null;
  skillPermissionsWithMeta: SubjectPermission[] | null = null;

  constructor(options: CorporateUserOptions = {}) {
    super({ ...options, clientSegment: AuthenticatedUser.ClientSegments.CORPORATE, isAssignedSkills: true });
    this.hasReportees = options.hasReportees || false;
    this.hasManagersAboveUser = options.hasManagersAboveUser || false;
    this.reportees = options.reportees || [];
    this.targetAudienceForBanners = options.targetAudienceForBanners || [];
  }

  setSubjectLevelPermissions(ids: number[]) {
    this.skillPermissions = ids;
  }

  setSubjectLevelPermissionsWithMeta(permissions: SubjectPermission[]) {
    this.skillPermissionsWithMeta = permissions;
  }
}
