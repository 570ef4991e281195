import type { ClientLogoConfig } from '@/core/config/AppSwitchConfig';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import type { AuthResponse } from '@/core/user/AuthResponse';
import type { SignInRequest } from '@/core/user/SignInRequest';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    /** The second factor. */
    OtpView: { authResponse: AuthResponse; request?: SignInRequest; isForgotCredentials?: boolean };
    /** The check of the mobile number, after a first sign-in. */
    OtpVerificationView: { authenticatedUser: AuthenticatedUser };
    TermsAndConditions: { request?: SignInRequest } | undefined;
    OrganizationLoginView: {
      logoOverride: ClientLogoConfig | null;
      /** With its "https://". */
      organizationUrl: string;
      clientIdentifier?: string;
      isReviewVersion: boolean;
    };
  }
}
