import type { Feature } from '@/navigation/slots';

import { ApplicantLoginForm } from './ApplicantLoginForm';
import { BimevimIndoLoginForm } from './BimevimIndoLoginForm';
import { GololonLoginForm, NebejesLoginForm } from './GoogleSsoLoginForm';
import { logoSsoForms } from './logoSsoForms';
import { MobileNumberLoginForm } from './MobileNumberLoginForm';
import { ssoCredentialForms } from './ssoCredentialForms';

/** The editions that have a sign-in form of their own, by environment name. */
export const clientSignInForms: Feature = {
  signInForms: {
    dohefeprod: () => ApplicantLoginForm,
    gizonan: () => MobileNumberLoginForm,
    nivineljinadak: () => MobileNumberLoginForm,
    bimevimindo: () => BimevimIndoLoginForm,

    gololonlimited: () => GololonLoginForm,
    nebejesmining: () => NebejesLoginForm,

    bimevimbrunei: () => ssoCredentialForms.BimevimBruneiLoginForm,
    bimevimbruneiintune: () => ssoCredentialForms.BimevimBruneiLoginForm,
    bimevimbruneiuat: () => ssoCredentialForms.BimevimBruneiUatLoginForm,
    bimevimsingapore: () => ssoCredentialForms.BimevimSingaporeLoginForm,
    bimevimsingaporeintune: () => ssoCredentialForms.BimevimSingaporeLoginForm,
    kefosis: () => ssoCredentialForms.KefosisLoginForm,
    lobabitinsurance: () => ssoCredentialForms.LobabitInsuranceLoginForm,

    bihosi: () => logoSsoForms.BihosiLoginForm,
    buninus: () => logoSsoForms.BuninusLoginForm,
    danegin: () => logoSsoForms.DaneginLoginForm,
    tegisit: () => logoSsoForms.DaneginLoginForm,
    kihivot: () => logoSsoForms.KihivotLoginForm,
    kohefok: () => logoSsoForms.KohefokLoginForm,
    ledilum: () => logoSsoForms.LedilumLoginForm,
    lilimut: () => logoSsoForms.LilimutLoginForm,
    mugorix: () => logoSsoForms.MugorixLoginForm,
    negacox: () => logoSsoForms.NegacoxLoginForm,
    niteko: () => logoSsoForms.NitekoLoginForm,
    zemeilms: () => logoSsoForms.NitekoLoginForm,
    nivinelnolojim: () => logoSsoForms.NivinelNolojimLoginForm,
    nivineltajulesbuzz: () => logoSsoForms.NivinelTajulesBuzzLoginForm,
    sujawonprod: () => logoSsoForms.SujawonLoginForm,
    sujawonstore: () => logoSsoForms.SujawonLoginForm,
    verolimbank: () => logoSsoForms.VerolimBankLoginForm,
    wopicolxp: () => logoSsoForms.WopicoLxpLoginForm,
    zozure: () => logoSsoForms.ZozureLoginForm,
  },
};
