import { objectsIn, parseList, parseObject, readObject, type JsonObject } from '@/core/base/json';
import { getThumbnailUrl } from '@/core/files/fileUrls';
import { ApplicationSettingIds as Settings } from '@/core/tables/applicationSettingIds';
import { ProductPermissions } from '@/core/tables/permissions';
import { UserContexts } from '@/core/tables/signInCodes';

import type { ApplicationSetting, OrganizationField } from './AuthResponse';

/** A user-defined field by which the leaderboard can be filtered. */
export interface LeaderboardField {
  fieldId: number;
  /** It is offered as a filter. */
  displayed?: boolean;
  /** It starts with the user's own value. */
  defaultToUserValue?: boolean;
}

export interface LeaderboardConfiguration extends JsonObject {
  leaderboardFields?: LeaderboardField[];
  /** How many points of the rewards store one leaderboard point is worth. */
  redemptionConfig?: { conversionFactor?: number };
  /** What each event earns, by its name. */
  pointsTable?: Record<string, number | null | undefined>;
}

export interface LearningWalletConfig {
  enabled?: boolean;
  selfRechargeAllowed?: boolean;
  currencyConfiguration?: JsonObject & { currencyImage?: string; currencyName?: string };
}

export interface CertificatePreference {
  moduleType: number;
  preferredCertificateDesignIds?: number[];
}

interface SystemConfiguration {
  kpiConfiguration?: JsonObject;
  userCertificateConfiguration?: { defaultIssuingAuthority?: string };
}

interface SpocConfig {
  freeAndPaidSkillsInfo?: { freeSkillId: number; paidSkillSpocUrl?: string }[];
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
  static readonly ProductPermissions = ProductPermissions;
  /** Texts, although `userStatus` is a number. */
  static readonly UserStatus = { ACTIVE: '1', INACTIVE: '0' } as const;

  userId: number;
  userName: string;
  password: string;
  firstName: string;
  lastName: string;
  email: string;
  mobileNumber: string;
  roleName: string;
  userImage: string;
  profilePic: string;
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
  /** Never filled at sign-in: the user's roles are `allowedContexts`. */
  contexts?: number[];
  baseUserContext?: number;
  productPermissions: number[];
  restrictedAdminConfiguration: JsonObject[];
  adminRestrictionsData: JsonObject[];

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
    this.profilePic = options.profilePic || '';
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
    this.applicationSettings = settingsIn(options.applicationSettings);

    this.allowedContexts = options.allowedContexts || [];
    this.contexts = options.contexts;
    this.productPermissions = options.productPermissions || [];
    this.restrictedAdminConfiguration = options.restrictedAdminConfiguration || [];
    this.adminRestrictionsData = options.adminRestrictionsData || [];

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

  static isLearner = (context: number) =>
    context === UserContexts.LEARNER || context === UserContexts.STUDENT;

  static isVuzuvEruvir = (contexts: number[]) => contexts.includes(UserContexts.VUZUVERUVIR);

  static isTeacher = (context: number) =>
    context === UserContexts.VUZUVERUVIR || context === UserContexts.TEACHER;

  static isAdministrator = (context: number) =>
    context === UserContexts.ADMINISTRATOR || context === UserContexts.K12ADMINISTRATOR;

  // Who the user is

  getUserId() {
    return this.userId;
  }

  getFullName() {
    return `${this.firstName} ${this.lastName}`;
  }

  getUserProfileImage() {
    return this.userImage;
  }

  getThumbnailUrl(): string {
    return getThumbnailUrl(this.userImage);
  }

  isMe(userName?: string | null) {
    return this.userName.toLowerCase() === userName?.toLowerCase();
  }

  isK12Segment(): boolean {
    return this.clientSegment === AuthenticatedUser.ClientSegments.K12;
  }

  getClientSegmentCls() {
    return '';
  }

  /** The organisation's own profile fields that have a value, by their id. */
  getUserUdfAssociation(): Record<number, string> {
    return Object.fromEntries(
      objectsIn(this.organizationalMetaDataFields).flatMap(({ fieldId, fieldValue }) =>
        fieldValue ? [[fieldId, fieldValue]] : [],
      ),
    );
  }

  // What the profile and the wallet change

  setFirstName(firstName: string) {
    this.firstName = firstName;
  }

  setLastName(lastName: string) {
    this.lastName = lastName;
  }

  setPassword(password: string) {
    this.password = password;
  }

  setEmail(email: string) {
    this.email = email;
  }

  setUserImage(userImage: string) {
    this.userImage = userImage;
  }

  setOrganisationMetaFields(fields: OrganizationField[]) {
    this.organizationalMetaDataFields = fields;
  }

  setUserApplicationSettings(settings: ApplicationSetting[]) {
    this.applicationSettings = settingsIn(settings);
  }

  setAllowedContexts(contexts: number | number[]) {
    this.allowedContexts = [contexts].flat();
  }

  updateWalletBalance(amount: number) {
    this.walletBalance = amount;
  }

  // Roles and rights

  determineUserContext(_session: { lastLoggedInMode?: number | null }): number | undefined {
    return undefined;
  }

  getPermittedUserContexts(): number[] | undefined {
    return undefined;
  }

  getBaseUserContext() {
    return this.baseUserContext;
  }

  isRestrictedAdminUser() {
    return this.restrictedAdminConfiguration.length > 0;
  }

  isSuperAdmin(): boolean {
    return this.allowedContexts.includes(UserContexts.ADMINISTRATOR) && !this.isRestrictedAdminUser();
  }

  canAddPrograms(): boolean {
    throw leftToSegment('canAddPrograms');
  }

  canAddSubjects(): boolean {
    throw leftToSegment('canAddSubjects');
  }

  canEditActivity(_activity?: unknown): boolean {
    throw leftToSegment('canEditActivity');
  }

  canEditActivitySettings(): boolean {
    throw leftToSegment('canEditActivitySettings');
  }

  // The organisation's settings

  /** Empty when the organisation has no such setting. */
  getSettingValue(settingId: number): string {
    return this.applicationSettings.find((setting) => setting.settingId === settingId)?.settingValue ?? '';
  }

  private parsedSetting<T extends object = JsonObject>(settingId: number): T | undefined {
    return parseObject<T>(this.getSettingValue(settingId));
  }

  private isSwitchedOn(settingId: number): boolean {
    return this.getSettingValue(settingId).toLowerCase() === 'true';
  }

  allowOffline(): boolean {
    const entitlements = this.parsedSetting<{ appEntitlements?: JsonObject }>(Settings.CLIENT_ENTITLEMENTS);
    return Boolean(entitlements?.appEntitlements?.allowOffline);
  }

  isSelfServiceEnabled(): boolean {
    return this.isSwitchedOn(Settings.SELF_SERVICE_ENABLED);
  }

  disablePasswordChange(): boolean {
    return this.isSwitchedOn(Settings.DISALLOW_STUDENTS_CHANGING_PASSWORD);
  }

  disableProfileEdit(): boolean {
    return this.isSwitchedOn(Settings.DISALLOW_STUDENTS_CHANGING_PROFILE);
  }

  isPasswordSalted(): boolean {
    return Boolean(this.parsedSetting(Settings.SECURITY_SETTINGS)?.isPasswordSalted);
  }

  getPasswordComplexityRegex(): string {
    return this.getSettingValue(Settings.PASSWORD_COMPLEXITY);
  }

  isLoggingEnabled() {
    return this.dbPointer.toLowerCase() === 'lujuhox';
  }

  isSPOCClient(): boolean {
    return !!this.getSettingValue(Settings.SPOC_CONFIG);
  }

  /** Where this user buys the paid form of a free skill; empty when it has none. */
  getSPOCURL(freeSkillId: number): string {
    const offers = objectsIn(this.parsedSetting<SpocConfig>(Settings.SPOC_CONFIG)?.freeAndPaidSkillsInfo);
    const offer = offers.find((each) => each.freeSkillId === freeSkillId);
    return offer?.paidSkillSpocUrl?.replace('{0}', () => this.email) ?? '';
  }

  isNLPSearchEnabled(): boolean {
    return !!this.getSettingValue(Settings.NLP_SEARCH_CONFIGURATION);
  }

  getDefaultSearchSortType(): string | undefined {
    return this.parsedSetting<{ defaultSortType?: string }>(Settings.NLP_SEARCH_CONFIGURATION)
      ?.defaultSortType;
  }

  getLeaderboardConfiguration(): LeaderboardConfiguration | undefined {
    return this.parsedSetting(Settings.LEADERBOARD_CONFIGURATION);
  }

  getKPIConfig(): JsonObject {
    return this.parsedSetting<SystemConfiguration>(Settings.SYSTEM_CONFIGURATION)?.kpiConfiguration ?? {};
  }

  getModuleCertificateConfiguration(): CertificatePreference[] {
    return parseList(this.getSettingValue(Settings.MODULE_CERTIFICATE_PREFERENCES));
  }

  getUserCertificateIssuingAuthority(): string {
    const system = this.parsedSetting<SystemConfiguration>(Settings.SYSTEM_CONFIGURATION);
    return system?.userCertificateConfiguration?.defaultIssuingAuthority ?? 'Tovrin';
  }

  get getLearningWalletConfig(): LearningWalletConfig {
    this.walletConfig ??= this.parsedSetting(Settings.LEARNING_WALLET_CONFIGURATION) ?? {};
    return this.walletConfig;
  }
}

/** An entry may itself be a JSON text. */
const settingsIn = (entries: (ApplicationSetting | string)[] | null | undefined) =>
  (Array.isArray(entries) ? entries : []).flatMap((entry) => readObject<ApplicationSetting>(entry) ?? []);

const leftToSegment = (operation: string) =>
  new Error(`Client-segment Sub-class has to implement ${operation}()`);
