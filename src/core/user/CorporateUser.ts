import type { JsonObject } from '@/core/base/json';
import { ProductPermissions, SkillLevelPermissions } from '@/core/tables/permissions';
import { UserContexts } from '@/core/tables/signInCodes';

import { AuthenticatedUser, type UserOptions } from './AuthenticatedUser';
import type { BannerAudience } from './AuthResponse';
import { buzzMetaDataIn, holdsAny, type SubjectPermission } from './subjectPermissions';

const TO_POST = [SkillLevelPermissions.ADDING_BUZZ, SkillLevelPermissions.LEARNER_ADDING_BUZZ];

const SKILL_LISTS: Record<number, string> = {
  [UserContexts.VUZUVERUVIR]: 'getSkillsForVuzuvEruvir',
  [UserContexts.LEARNER]: 'getSkillsForLearner',
};

export interface CorporateUserOptions extends UserOptions {
  hasReportees?: boolean;
  hasManagersAboveUser?: boolean;
  reportees?: JsonObject[];
  targetAudienceForBanners?: BannerAudience[];
}

/** An employee of a company, whose subjects are skills. */
export class CorporateUser extends AuthenticatedUser {
  static readonly SkillLevelPermissions = SkillLevelPermissions;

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

  toDisplayOrgAnalytics() {
    return this.hasReportees;
  }

  getTargetAudienceOfABanner(bannerId: number) {
    return this.targetAudienceForBanners.find(({ contextId }) => contextId === bannerId);
  }

  /** The role last used, else the first that is allowed. */
  override determineUserContext({ lastLoggedInMode }: { lastLoggedInMode?: number | null }): number {
    const context = lastLoggedInMode || this.allowedContexts[0];
    if (!context) throw new Error(`Authenticated user ${this.userName} has NO allowed contexts!`);
    return context;
  }

  override getPermittedUserContexts() {
    return this.allowedContexts;
  }

  getSubjectsMethodName(context: number) {
    return `api/skill/${SKILL_LISTS[context] ?? ''}`;
  }

  getSubjectInfoMethodName() {
    return 'api/skill/getSkillById';
  }

  // In the whole product

  override canAddPrograms() {
    return this.productPermissions.includes(ProductPermissions.ADDING_PROGRAMS);
  }

  override canAddSubjects() {
    return this.productPermissions.includes(ProductPermissions.ADDING_SKILLS);
  }

  canPerformAdministration() {
    return this.productPermissions.includes(ProductPermissions.APP_ADMINISTRATION);
  }

  canPerformCorpAdministration() {
    return this.canPerformAdministration();
  }

  canPerformOnlyCorpAdministration() {
    return this.productPermissions.length === 1 && this.canPerformAdministration();
  }

  // In the skill in view

  setSubjectLevelPermissions(ids: number[]) {
    this.skillPermissions = ids;
  }

  setSubjectLevelPermissionsWithMeta(permissions: SubjectPermission[]) {
    this.skillPermissionsWithMeta = permissions;
  }

  hasSkillPermissions() {
    return !!this.skillPermissions;
  }

  private may(...permissions: number[]) {
    return holdsAny(this.skillPermissions, permissions);
  }

  canLearn() {
    return this.may(SkillLevelPermissions.LEARNING_SKILLS);
  }

  canSelfEnroll() {
    return this.may(SkillLevelPermissions.SELF_ENROLLING_SKILLS);
  }

  canAddSelfPacedModules() {
    return this.may(SkillLevelPermissions.ADD_SELFPACED_MODULES);
  }

  canScheduleLiveModules() {
    return this.may(SkillLevelPermissions.SCHEDULE_LIVE_MODULES);
  }

  canDeliverLiveModules() {
    return this.may(
      SkillLevelPermissions.DELIVER_LIVE_MODULES,
      SkillLevelPermissions.LEARNER_DELIVER_LIVE_MODULES,
    );
  }

  canModerateLiveModules() {
    return this.may(SkillLevelPermissions.MODERATE_LIVE_MODULES);
  }

  canAddMoocModules() {
    return this.may(SkillLevelPermissions.ADD_MOOC_MODULES);
  }

  canViewSkillAnalytics() {
    return this.may(SkillLevelPermissions.VIEW_SKILL_ANALYTICS);
  }

  canManageSkillUsers() {
    return this.may(SkillLevelPermissions.MANAGE_SKILL_USERS);
  }

  canRespondToBuzz() {
    return this.may(SkillLevelPermissions.REPLY_TO_BUZZ, SkillLevelPermissions.LEARNER_REPLY_TO_BUZZ);
  }

  /** Outside a skill everybody may post. */
  canAddBuzz() {
    return !this.skillPermissions || this.may(...TO_POST);
  }

  getBuzzPermissionMetaData() {
    return buzzMetaDataIn(this.skillPermissionsWithMeta, TO_POST);
  }

  override canEditActivity(_activity?: unknown) {
    return this.canAddSelfPacedModules();
  }

  override canEditActivitySettings() {
    return this.canAddSelfPacedModules();
  }
}
