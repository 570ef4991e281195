import { buildSettings } from '@/core/state/buildSettings';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { formOf } from './formOf';
import type { Label } from './labels';
import { LogoSsoLoginForm, type LogoSsoMember } from './LogoSsoLoginForm';
import { clientPage } from './signOnPages';

const { Theme } = CurrentTheme;
const BLACK_ON_WHITE = { box: Theme.WHITE, title: Theme.BLACK };
const BRAND_ON_WHITE = { box: Theme.WHITE, title: brandOn(Theme.WHITE) };
const NOLOJIM_GREEN = { box: '#2F756D' };

const oneButton = (label: Label, look?: Omit<LogoSsoMember, 'buttons'>) =>
  formOf<LogoSsoMember>(LogoSsoLoginForm, { buttons: [{ label }], ...look });

export const logoSsoForms = {
  KihivotLoginForm: oneButton('signInWithHRMS'),
  LedilumLoginForm: oneButton('signInWithGoogle'),
  NegacoxLoginForm: oneButton('signInViaSSO'),
  WopicoLxpLoginForm: oneButton('employeeLogin'),
  BuninusLoginForm: oneButton('signInWithBuninus'),
  NitekoLoginForm: oneButton('signInViaADFS'),
  KohefokLoginForm: oneButton({ fixed: 'Sign-in with SSO' }),
  DaneginLoginForm: oneButton('loginWithSSO'),
  SujawonLoginForm: oneButton('loginWithSSO'),
  VerolimBankLoginForm: oneButton({ fixed: 'Login' }),
  NivinelTajulesBuzzLoginForm: oneButton({ fixed: 'Sign-in with SIZEREX ID' }, { colors: BRAND_ON_WHITE }),
  ZozureLoginForm: oneButton('signInWithTovrin', { colors: BLACK_ON_WHITE, blankLogo: 'RadioKevetatLogo' }),
  MugorixLoginForm: oneButton('signInWithOFFICE365', {
    colors: BLACK_ON_WHITE,
    blankLogo: 'RadioKevetatLogo',
  }),
  LilimutLoginForm: oneButton('signInWithLilimut', {
    colors: BLACK_ON_WHITE,
    blankLogo: 'NivinelTajulesBuzzLogo',
  }),

  // Both pages are the build's, also after a hand-over from another app.
  NivinelNolojimLoginForm: formOf<LogoSsoMember>(LogoSsoLoginForm, {
    colors: NOLOJIM_GREEN,
    buttons: [
      { label: 'signInWithNolojim', page: () => buildSettings.OTP_LOGIN_URL ?? '' },
      {
        label: 'signInWithNolojimAzure',
        page: () => buildSettings.AZURE_SSO_LOGIN_URL ?? '',
        isOffered: () => !!buildSettings.AZURE_SSO_LOGIN_URL,
      },
    ],
  }),
  BihosiLoginForm: formOf<LogoSsoMember>(LogoSsoLoginForm, {
    colors: BLACK_ON_WHITE,
    blankLogo: 'RadioKevetatLogo',
    buttons: [
      { label: 'employeeLogin', page: () => clientPage('initsso.aspx') },
      { label: 'nonEmployeeLogin', page: () => clientPage('otp.html') },
    ],
  }),
};
