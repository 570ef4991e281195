import type { RouteName } from './routeNames';

/**
 * The parameters of each route. Whoever opens or builds a screen declares them beside that code:
 *
 *     declare module '@/core/tables/routeParams' {
 *       interface DeclaredParams { SkillScreen: { skillId: number } }
 *     }
 */
export interface DeclaredParams {
  HomeView: { initialRouteName?: RouteName } | undefined;
  LoginView: { ssoUrl?: string; useLoginCredentials?: boolean; isAutoLogin?: boolean } | undefined;
  IntroScreen: { showLoginIntro?: boolean; initialUrl?: string } | undefined;
  GuestUserLiveModuleView: { ssoUrl: string };
  GeoFencingView: { errorCode: number };
}

export type RouteParams = {
  [Name in RouteName]: Name extends keyof DeclaredParams
    ? DeclaredParams[Name]
    : Record<string, unknown> | undefined;
};
