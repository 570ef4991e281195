import type { RefObject } from 'react';

import type { AutomationIdGenerator } from '@/components/touch/automationIds';
import type { Navigator } from '@/core/navigateTo';
import type { LoginDetails } from '@/core/state/loginDetails';
import type { SignInRequest } from '@/core/user/SignInRequest';

/** What a screen hands over for signing in with name and password. It holds the typed texts; no form does. */
export interface Credentials {
  username: string;
  password: string;
  onUserNameChange: (text: string) => void;
  onPasswordChange: (text: string) => void;
  showPassword: boolean;
  onChangePasswordVisibility: () => void;
  /** Signs in with the two texts. Its argument joins the request: never hand it a press event. */
  preAuthenticationProcess: (extra?: SignInRequest) => void;
  loginDetails: LoginDetails;
  updateState: (fields: Partial<LoginDetails>) => void;
  getAutomationIdPrefix?: AutomationIdGenerator;
}

interface WebSignInHandle {
  open(): void;
  close(): void;
}

/** What the sign-in screen gives every form, the default one and those of the client editions. */
export interface ClientLoginFormProps extends Credentials {
  navigation: Navigator;
  /** Always false in a client's form: a build under review shows the default one. */
  isReviewVersion: boolean;
  /** The screen draws the logo itself. */
  isNewLoginPage: boolean;

  /** The web sign-in modal. Read `current` when it is needed, not while drawing. */
  otpWebViewRef: RefObject<WebSignInHandle | null>;
  /** Sets the modal's page; the form then opens it. Where the page opens outside the app, it never settles. */
  changeOTPUrl: (address: string) => Promise<void>;
  /** Opens the modal on the registration page. */
  onRegisterClick: () => void;
  /** A form may leave `redirect` here, for when the one-time-password page is done. */
  callBackRef: RefObject<{ redirect?: () => void }>;

  /** Signs in by the name alone, which must come from `getUserByEmail` after a Google sign-in. */
  onGoogleAuth: (userName: string) => void;
  /** The agent's button signs in with Microsoft instead of opening its page. */
  msalEnabled: boolean;
  signInWithMsal: () => void;
}

declare module '@/navigation/slots' {
  interface DeclaredSlots {
    signInForms: Record<string, ClientLoginFormProps>;
  }
}
