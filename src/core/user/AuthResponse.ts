import type { JsonObject } from '@/core/base/json';

/** The answer of the service that finds a user's organisation. Every address ends in "/". */
export interface AuthUrlResponse {
  isAuthenticated?: boolean;
  apiUrl?: string;
  webUrl?: string;
  calmoriaUrl?: string;
  calmoriaWebUrl?: string;
}

export interface ApplicationSetting {
  settingId: number;
  /** JSON for a structured setting, "true" or "false" for a switch. */
  settingValue: string;
}

/** One of the organisation's own profile fields, with this user's value. */
export interface OrganizationField {
  fieldId: number;
  fieldValue?: string | null;
}

export interface BannerAudience {
  /** The banner's id. */
  contextId: number;
  udfAssociations?: { fieldId: number; listItemId: number }[];
}

/** The user as the server describes them. */
export interface UserRecord {
  userId?: number;
  userName?: string;
  password?: string;
  firstName?: string;
  lastName?: string;
  email?: string;
  mobileNumber?: string;
  roleName?: string;
  userImage?: string;
  userStatus?: number;
  createdOn?: string;
  userPreferredLanguage?: string | null;
  userProfileUrlInfo?: JsonObject;
  organizationName?: string;
  organizationMetaFieldValue?: string;
  dbPointer?: string;
  clientSegment?: string;
  /** JSON text of a list of `UserContexts`. */
  contexts?: string;
  applicationSettings?: ApplicationSetting[];
  productPermissions?: { permissionId: number }[];
  restrictedAdminConfiguration?: JsonObject[];
  isAssignedSkills?: boolean;
  hasReportees?: boolean;
  pendingSurveys?: JsonObject[];
  targetAudienceForBanners?: BannerAudience[];
  walletBalance?: string | number;
}

/** How the one-time password is asked for. Whoever reads it supplies the defaults. */
export interface OtpStepConfig {
  isNumericOnly?: boolean;
  otpLength?: number;
  resendOtpIntervalSecs?: number;
  allowedRetryCount?: number;
  allowedResendCount?: number;
}

export interface AdditionalAuthStep {
  /** An `AuthStepType`. */
  authStepType: number;
  additionalConfig?: OtpStepConfig | null;
}

/** The server's answer to a sign-in. It is stored whole, for a start without network. */
export interface AuthResponse {
  authResult: boolean;
  authFailureReasonCode?: number;
  accessToken?: string;
  refreshToken?: string;
  authenticatedUser: UserRecord;
  /** The user's profile values, by `getFormattedFieldKey` of the field's name. */
  metaInformation?: Record<string, string>;
  organizationalMetaDataFields?: OrganizationField[];
  isUserOnboarded?: boolean;
  /** The micro-services' addresses. */
  msvcConfig?: Record<string, string>;
  /** JSON text: the organisation's own words, by language. */
  terminologyInfoString?: string;
  userSearchWidgetConfigString?: string;

  // Steps that may stand between the credentials and the session
  intermediateToken?: string;
  additionalAuthStep?: number;
  availableAdditionalAuthSteps?: AdditionalAuthStep[];
  initialPasswordSetup?: number;
  isDefaultPasswordChangeFlow?: boolean;
  passwordResetData?: string;
  passwordComplexityRules?: string[];
  passwordRegex?: string;
}
