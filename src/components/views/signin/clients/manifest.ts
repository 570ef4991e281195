import type { Feature } from '@/navigation/slots';

type LogoSsoForms = typeof import('./logoSsoForms');
type SsoCredentialForms = typeof import('./ssoCredentialForms');
type GoogleForms = typeof import('./GoogleSsoLoginForm');

const logoSso = (name: keyof LogoSsoForms['logoSsoForms']) => () =>
  (require('./logoSsoForms') as LogoSsoForms).logoSsoForms[name];
const ssoCredential = (name: keyof SsoCredentialForms['ssoCredentialForms']) => () =>
  (require('./ssoCredentialForms') as SsoCredentialForms).ssoCredentialForms[name];
const google = (name: keyof GoogleForms) => () => (require('./GoogleSsoLoginForm') as GoogleForms)[name];

const GizonanLoginForm = () =>
  (require('./MobileNumberLoginForm') as typeof import('./MobileNumberLoginForm')).MobileNumberLoginForm;
const DohefeProdLoginForm = () =>
  (require('./ApplicantLoginForm') as typeof import('./ApplicantLoginForm')).ApplicantLoginForm;
const BimevimIndoLoginForm = () =>
  (require('./BimevimIndoLoginForm') as typeof import('./BimevimIndoLoginForm')).BimevimIndoLoginForm;

/** The editions that have a sign-in form of their own, by environment name. */
export const clientSignInForms: Feature = {
  signInForms: {
    dohefeprod: DohefeProdLoginForm,
    gizonan: GizonanLoginForm,
    nivineljinadak: GizonanLoginForm,
    bimevimindo: BimevimIndoLoginForm,

    gololonlimited: google('GololonLoginForm'),
    nebejesmining: google('NebejesLoginForm'),

    bimevimbrunei: ssoCredential('BimevimBruneiLoginForm'),
    bimevimbruneiintune: ssoCredential('BimevimBruneiLoginForm'),
    bimevimbruneiuat: ssoCredential('BimevimBruneiUatLoginForm'),
    bimevimsingapore: ssoCredential('BimevimSingaporeLoginForm'),
    bimevimsingaporeintune: ssoCredential('BimevimSingaporeLoginForm'),
    kefosis: ssoCredential('KefosisLoginForm'),
    lobabitinsurance: ssoCredential('LobabitInsuranceLoginForm'),

    bihosi: logoSso('BihosiLoginForm'),
    buninus: logoSso('BuninusLoginForm'),
    danegin: logoSso('DaneginLoginForm'),
    tegisit: logoSso('DaneginLoginForm'),
    kihivot: logoSso('KihivotLoginForm'),
    kohefok: logoSso('KohefokLoginForm'),
    ledilum: logoSso('LedilumLoginForm'),
    lilimut: logoSso('LilimutLoginForm'),
    mugorix: logoSso('MugorixLoginForm'),
    negacox: logoSso('NegacoxLoginForm'),
    niteko: logoSso('NitekoLoginForm'),
    zemeilms: logoSso('NitekoLoginForm'),
    nivinelnolojim: logoSso('NivinelNolojimLoginForm'),
    nivineltajulesbuzz: logoSso('NivinelTajulesBuzzLoginForm'),
    sujawonprod: logoSso('SujawonLoginForm'),
    sujawonstore: logoSso('SujawonLoginForm'),
    verolimbank: logoSso('VerolimBankLoginForm'),
    wopicolxp: logoSso('WopicoLxpLoginForm'),
    zozure: logoSso('ZozureLoginForm'),
  },
};
