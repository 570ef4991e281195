import type { Feature } from '@/navigation/slots';

import { OTPView } from './codes/OTPView';
import { LoginView } from './entry/LoginView';
import { renewSession } from './engine/renewSession';
import { SplashScreenView } from './entry/SplashScreenView';
import { OTPVerificationView } from './gates/OTPVerificationView';
import { TermsAndConditionsView } from './gates/TermsAndConditionsView';
import { OrganizationLoginView } from './organisation/OrganizationLoginView';

export const signIn: Feature = {
  routes: {
    SplashScreenView: () => SplashScreenView,
    LoginView: () => LoginView,
    OrganizationLoginView: () => OrganizationLoginView,
    OtpView: () => OTPView,
    OtpVerificationView: () => OTPVerificationView,
    TermsAndConditions: () => TermsAndConditionsView,
  },
  services: { renewSession: () => renewSession() },
};
