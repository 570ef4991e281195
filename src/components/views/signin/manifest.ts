import type { Feature } from '@/navigation/slots';

export const signIn: Feature = {
  routes: {
    SplashScreenView: () =>
      (require('./entry/SplashScreenView') as typeof import('./entry/SplashScreenView')).SplashScreenView,
    LoginView: () => (require('./entry/LoginView') as typeof import('./entry/LoginView')).LoginView,
    OrganizationLoginView: () =>
      (
        require('./organisation/OrganizationLoginView') as typeof import('./organisation/OrganizationLoginView')
      ).OrganizationLoginView,
    OtpView: () => (require('./codes/OTPView') as typeof import('./codes/OTPView')).OTPView,
    OtpVerificationView: () =>
      (require('./gates/OTPVerificationView') as typeof import('./gates/OTPVerificationView'))
        .OTPVerificationView,
    TermsAndConditions: () =>
      (require('./gates/TermsAndConditionsView') as typeof import('./gates/TermsAndConditionsView'))
        .TermsAndConditionsView,
  },
};
