import type { Feature } from '@/navigation/slots';

export const signIn: Feature = {
  routes: {
    SplashScreenView: () =>
      (require('./SplashScreenView') as typeof import('./SplashScreenView')).SplashScreenView,
    LoginView: () => (require('./LoginView') as typeof import('./LoginView')).LoginView,
  },
};
