import { useMemo } from 'react';

export const FeatureType = {
  LOGIN: 'login',
  DASHBOARD: 'dashboard',
  BUZZ: 'buzz',
  TEAMS: 'teams',
  LEADERBOARD: 'leaderboard',
  CHAT: 'chat',
  NOTIFICATION: 'notification',
  JOURNEY: 'journey',
} as const;
export type FeatureType = (typeof FeatureType)[keyof typeof FeatureType];

export const PageName = {
  LOGIN_VIEW: 'login-view',
  TERMS_AND_CONDITIONS: 'terms-and-conditions',
  DRAWER_HOME_ITEM: 'drawer-home-item',
  HOME_VIEW: 'home-screen',
} as const;
export type PageName = (typeof PageName)[keyof typeof PageName];

export const ComponentType = {
  ICON: 'icon',
  IMAGE: 'image',
  TEXT_INPUT: 'text_input',
  TEXT: 'text',
  BUTTON: 'button',
  TOUCHABLE: 'touchable',
  LIST: 'list',
  // The dashboard widgets, which also go by these names
  BANNER_WIDGET: 'banner-widget',
  LEARNING_DASHBOARD_WIDGET: 'learning-dashboard-widget',
  JOURNEY_WIDGET: 'journey-widget',
  CERTIFICATES_WIDGET: 'certificates-widget',
  CONTENT_COLLECTION_WIDGET: 'content-collection-widget',
  MY_REPORTEES_WIDGET: 'my-reportees-widget',
  MY_TODO_WIDGET: 'my-todo-widget',
  PEOPLE_EVALUATION_WIDGET: 'people-evaluation-widget',
  PROGRAM_WIDGET: 'program-widget',
  RECOMMENDATION_MODULES_WIDGET: 'recommendation-widget',
  SKILL_WIDGET: 'skill-widget',
  CUSTOM_MODULES_WIDGET: 'custom-modules-widget',
  CONTINUE_LEARNING_WIDGET: 'continue-learning-widget',
  TEAMS_WIDGET: 'teams-widget',
  TRENDING_MODULES_WIDGET: 'trending-modules-widget',
  LIVE_NOW_WIDGET: 'live-now-widget',
  LEARNING_PARTNERS_WIDGET: 'learning-partners-widget',
  MY_SKILLS: 'my-skills',
} as const;
export type ComponentType = (typeof ComponentType)[keyof typeof ComponentType];

export const AccessibilityIds = {
  enableAccessibilityTesting: false,
  enableAccessibilityForTouchable: true,
  keys: { login: { username: 'username', password: 'password' } },
} as const;

export type AutomationIdGenerator = (id: string | number, kind: ComponentType) => string;

/** The id becomes the part's `testID`, never its label: a screen reader keeps reading what the learner sees. */
export interface AutomationProps {
  uniqueId?: string | number;
  generateAutomationId?: AutomationIdGenerator;
}

/** What a screen hands to its parts as `generateAutomationId`. */
export function useAutomationIdGenerator(feature: FeatureType, page: PageName) {
  return useMemo<AutomationIdGenerator>(
    () => (id, kind) => `${feature}-${page}-${id}-${kind}`,
    [feature, page],
  );
}
