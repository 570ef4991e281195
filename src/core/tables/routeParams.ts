import type { HeaderParams } from '@/navigation/headers/HeaderParams';

import type { LoginViewState } from '@/core/state/loginDetails';
import type { SignInRequest } from '@/core/user/SignInRequest';

import type { RouteName } from './routeNames';

export interface LoginViewParams {
  /** The link that has led here. */
  ssoUrl?: string;
  /** Signs in with the refresh token although there is a link. */
  useLoginCredentials?: boolean;
  /** Signs in by itself even where `loginDetails` says no. */
  isAutoLogin?: boolean;
  /** In place of the stored one. */
  refreshToken?: string;
  loginViewState?: LoginViewState;

  // For a new password in the middle of a sign-in or a recovery
  encryptedString?: string;
  intermediateAccessToken?: string;
  passwordComplexityRules?: string[];
  passwordRegex?: string;
  isForgotCredentials?: boolean;
  request?: SignInRequest;
}

/**
 * The parameters of each route. Whoever opens or builds a screen declares them beside that code:
 *
 *     declare module '@/core/tables/routeParams' {
 *       interface DeclaredParams { SkillScreen: { skillId: number } }
 *     }
 */
export interface DeclaredParams {
  HomeView: { initialRouteName?: RouteName } | undefined;
  LoginView: LoginViewParams | undefined;
  IntroScreen: { showLoginIntro?: boolean; initialUrl?: string } | undefined;
  GuestUserLiveModuleView: { ssoUrl: string };
  GeoFencingView: { errorCode?: number } | undefined;
}

type WithHeader<Name, Params> = Name extends keyof HeaderParams
  ? (NonNullable<Params> & HeaderParams[Name]) | Extract<Params, undefined>
  : Params;

/** What is declared for a route, and what its header reads. A route with neither takes anything. */
export type RouteParams = {
  [Name in RouteName]: Name extends keyof DeclaredParams
    ? WithHeader<Name, DeclaredParams[Name]>
    : (Name extends keyof HeaderParams ? HeaderParams[Name] : Record<string, unknown>) | undefined;
};
