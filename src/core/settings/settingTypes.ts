import type { JsonObject } from '@/core/base/json';

/** The members that are read one by one have an accessor; these are the ones that are read whole. */
export interface AppEntitlements extends JsonObject {
  dashboardConfig?: DashboardConfig;
  tabsConfigInASkill?: Record<string, Partial<SkillTab> | undefined>;
  listForScreenshots?: Partial<ScreenshotLists>;
  isCookieConsentEnabled?: boolean;
  cookieConsentDomainId?: string;
  liveNowTitle?: string;
  /** Course-partner numbers, separated by commas. */
  ignoredModuleTypes?: string;
  pondrelWebUrl?: string;
  zoomReplayWebUrl?: string;
}

export interface ClientEntitlements {
  appEntitlements?: AppEntitlements;
  webEntitlements?: JsonObject;
}

/** Further members are the widget's own options. */
export interface WidgetEntry extends JsonObject {
  enabled?: boolean;
  title?: string | null;
  order?: number | null;
  /** By the id of a user-defined field, the values that a user needs to see the widget. */
  udfAssociations?: Record<string, (string | null)[] | null> | null;
  /** The title by language, which goes before `title`. */
  locale?: { title?: Record<string, string | null> | null } | null;
}

/** The widgets by key, in the order shown, among plain members such as the dashboard's own title. */
export interface DashboardConfig {
  title?: string | null;
  showTitle?: boolean;
  [key: string]: WidgetEntry | string | boolean | null | undefined;
}

export interface ProgramEntry extends WidgetEntry {
  showProgramScore?: boolean;
  sortOrder?: string;
}

export interface RecommendedCategory {
  id: number;
  enabled?: boolean;
  udfId?: number;
}

export interface LandingPageWidget extends JsonObject {
  componentId?: string;
}

export interface SkillTab {
  title: string;
  hide: boolean;
}

export interface ScreenshotLists {
  locked: readonly string[];
  unlocked: readonly string[];
}

export interface Geofence {
  latitude: number;
  longitude: number;
  /** The radius in metres. */
  distanceToCover?: number | null;
}

export interface UserFieldCondition {
  fieldId: number;
  fieldValue: string | string[];
}

export interface ApprovalRule {
  minThreshold: number;
  maxThreshold: number;
  approvalManagerTypes?: unknown[] | null;
}

export interface OjtConfiguration {
  isEnabled?: boolean;
  isBeta?: boolean;
  otpEnabled?: boolean;
  otpDigits?: number;
  otpValidity?: number;
  ojtWebUrl?: string;
}

export interface SkillScoreConfiguration {
  skillCategoryIds?: number[] | null;
  managerAssesmentConfiguration?: { isEnabled?: boolean };
}

/** An entry that the organisation adds to the side menu. */
export interface MoreOption {
  optionId: number;
  text: string;
  [translation: `text-${string}`]: string | undefined;
  androidUrl?: string;
  iosUrl?: string;
  applyStandardParams?: boolean;
  openInIFrame?: boolean;
  canOpenInWebView?: boolean;
  applicableContexts?: number[] | null;
}
