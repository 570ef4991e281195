import { parseList, parseObject, type JsonObject } from '@/core/base/json';
import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';

import type { ApplicationSetting, OrganizationField } from './AuthResponse';

export interface LeaderboardConfiguration extends JsonObject {
  leaderboardFields?: { fieldId: number; displayed?: boolean }[];
}

export interface LearningWalletConfig {
  enabled?: boolean;
  currencyConfiguration?: JsonObject & { currencyImage?: string };
}

/** A permission for the skill or course in view. */
export interface SubjectPermission {
  permissionId: number;
  /** JSON text. */
  permissionMetaData?: string;
}

type Fields = {
  [
    Key in keyof AuthenticatedUser as AuthenticatedUser[Key] extends Function ? never : Key
  ]: AuthenticatedUser[Key];
};
export type UserOptions = Partial<Omit<Fields, 'getLearningWalletConfig'>>;

let userSearchWidgetConfig: JsonObject[] | null = null;

/** The signed-in user, with the organisation's settings for them. */
export class AuthenticatedUser {
  static readonly ClientSegments = { CORPORATE: 'Corporate', K12: 'K12', ONLINE: 'Online' } as const;

  userId: number;
  userName: string;
  password: string;
  firstName: string;
  lastName: string;
  email: string;
  mobileNumber: string;
  roleName: string;
  userImage: string;
  userStatus: number;
  createdOn: string | null;
  userPreferredLanguage: string | null;
  userProfileUrlInfo: JsonObject;

  organizationName: string;
  dbPointer: string;
  clientSegment: string;
  defaultMetaValue?: string;
  metaInformation?: Record<string, string>;
  organizationalMetaDataFields?: OrganizationField[];
  applicationSettings: ApplicationSetting[];

  allowedContexts: number[];
  productPermissions: number[];
  restrictedAdminConfiguration: JsonObject[];

  isAssignedSkills?: boolean;
  isUserOnboarded?: boolean;
  pendingSurveys: JsonObject[];
  walletBalance: number;

  additionalAuthStep: number;
  intermediateToken: string | null;
  refreshToken: string | null;

  private walletConfig?: LearningWalletConfig;

  constructor(options: UserOptions = {}) {
    this.userId = options.userId || 0;
    this.userName = options.userName || '';
    this.password = options.password || '';
    this.firstName = options.firstName || '';
    this.lastName = options.lastName || '';
    this.email = options.email || '';
    this.mobileNumber = options.mobileNumber || '';
    this.roleName = options.roleName || '';
    this.userImage = options.userImage || '';
    this.userStatus = options.userStatus ?? 1;
    this.createdOn = options.createdOn || null;
    this.userPreferredLanguage = options.userPreferredLanguage || null;
    this.userProfileUrlInfo = options.userProfileUrlInfo || {};

    this.organizationName = options.organizationName || '';
    this.dbPointer = options.dbPointer || '';
    this.clientSegment = options.clientSegment || AuthenticatedUser.ClientSegments.CORPORATE;
    this.defaultMetaValue = options.defaultMetaValue;
    this.metaInformation = options.metaInformation;
    this.organizationalMetaDataFields = options.organizationalMetaDataFields;
    this.applicationSettings = options.applicationSettings || [];

    this.allowedContexts = options.allowedContexts || [];
    this.productPermissions = options.productPermissions || [];
    this.restrictedAdminConfiguration = options.restrictedAdminConfiguration || [];

    this.isAssignedSkills = options.isAssignedSkills;
    this.isUserOnboarded = options.isUserOnboarded;
    this.pendingSurveys = options.pendingSurveys || [];
    this.walletBalance = options.walletBalance || 0;

    this.additionalAuthStep = options.additionalAuthStep || 0;
    this.intermediateToken = options.intermediateToken || null;
    this.refreshToken = options.refreshToken || null;
  }

  static setUserSearchWidgetConfig(text?: string) {
    userSearchWidgetConfig = parseList(text);
  }

  /** Null before the first sign-in. */
  static getUserSearchWidgetConfig() {
    return userSearchWidgetConfig;
  }

  isK12Segment(): boolean {
    return this.clientSegment === AuthenticatedUser.ClientSegments.K12;
  }

  /** Empty when the organisation has no such setting. */
  getSettingValue(settingId: number): string {
    return this.applicationSettings.find((setting) => setting.settingId === settingId)?.settingValue ?? '';
  }

  allowOffline(): boolean {
    const entitlements = parseObject<{ appEntitlements?: JsonObject }>(
      this.getSettingValue(ApplicationSettingIds.CLIENT_ENTITLEMENTS),
    );
    return Boolean(entitlements?.appEntitlements?.allowOffline);
  }

  getLeaderboardConfiguration(): LeaderboardConfiguration | undefined {
    return parseObject(this.getSettingValue(ApplicationSettingIds.LEADERBOARD_CONFIGURATION));
  }

  get getLearningWalletConfig(): LearningWalletConfig {
    this.walletConfig ??=
      parseObject(this.getSettingValue(ApplicationSettingIds.LEARNING_WALLET_CONFIGURATION)) ?? {};
    return this.walletConfig;
  }
}
