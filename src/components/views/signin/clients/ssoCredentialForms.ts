import { AppConfig } from '@/core/AppConfig';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ROUNDED_FIELD } from './credentialLooks';
import { formOf } from './formOf';
import type { RoundedCredentialsLook } from './RoundedCredentials';
import { samlStartPage, ssoStartPage } from './signOnPages';
import { SsoCredentialLoginForm, type SsoCredentialMember } from './SsoCredentialLoginForm';

const { Theme } = CurrentTheme;

const form = (member: SsoCredentialMember) => formOf(SsoCredentialLoginForm, member);

const candidate = (): RoundedCredentialsLook => ({ identifier: 'candidatePlaceholder', size: 'compact' });

/** The page serves where the screen doesn't offer Microsoft's sign-in. */
const agentLogin = (page: () => string) => ({
  buttons: [{ label: { fixed: 'Agent Login' }, page }],
  buttonHeight: 42,
});

/** Its own app writes white into the fields, so there they have a dark ground. */
function kefosisCredentials(): RoundedCredentialsLook {
  const look = { identifier: 'loginIdPlaceholderKEFOSIS', size: 'roomy' } as const;
  if (AppConfig.isSwitchFromWhiteLabelApp())
    return { ...look, field: { ...ROUNDED_FIELD, input: { color: Theme.BLACK } } };
  const box = { ...ROUNDED_FIELD.box, backgroundColor: Theme.TEXTCOLORFOUR };
  return {
    ...look,
    field: { ...ROUNDED_FIELD, box, input: { color: Theme.WHITE }, selectionColor: Theme.WHITE },
    placeholderColor: Theme.GREY,
  };
}

export const ssoCredentialForms = {
  BimevimBruneiLoginForm: form({
    credentials: candidate,
    ...agentLogin(() => ssoStartPage('where=bimevimsgagent&relaystate=BIMEVIMSingaporeBru')),
  }),
  BimevimBruneiUatLoginForm: form({ credentials: candidate, ...agentLogin(() => samlStartPage(86)) }),
  BimevimSingaporeLoginForm: form(agentLogin(() => ssoStartPage('where=bimevimsgagent'))),
  KefosisLoginForm: form({
    credentials: kefosisCredentials,
    colors: { box: Theme.ACCENTCOLOR },
    buttons: [
      { label: { fixed: 'Login with KEFOSIS' }, page: () => samlStartPage(115) },
      { label: { fixed: 'Login with PIZIDIT' }, page: () => samlStartPage(114) },
    ],
  }),
  LobabitInsuranceLoginForm: form({
    credentials: () => ({ identifier: 'loginIdPlaceholder', size: 'roomy' }),
    buttons: [{ label: 'signInWithOKTA', page: () => ssoStartPage('where=lobabitlearning') }],
  }),
};
