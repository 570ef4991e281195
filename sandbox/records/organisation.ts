import { OWN_ADDRESS } from '../server/ownAddress';
import { makeSettings } from './settings';
import { makeTerminology } from './terminology';
import { DEFAULT_PASSWORD } from './users';

export const makeOrganisation = () => ({
  dbPointer: 'acme',
  name: 'Acme',
  logo: `${OWN_ADDRESS}/img/acme.png`,
  defaultPassword: DEFAULT_PASSWORD,
  /** What its sign-in screen offers. The app fills an open "where=" with the organisation's address. */
  logoConfig: {
    providerUrl: [
      { buttonText: 'Sign in with Acme ID', url: `${OWN_ADDRESS}/initsso.aspx?where=` },
      { buttonText: 'Partner sign-in', url: `${OWN_ADDRESS}/pages/sign-on/?provider=partners` },
    ],
    uiOptions_hideLoginForm: false,
  },
  /** What a list of people shows of each, by the server's keys. */
  userSearchFields: [
    { key: 'userFullName', name: 'Name' },
    { key: 'userName', name: 'User ID' },
    { key: 'region', name: 'Region' },
    { key: 'employee band', name: 'Employee band' },
  ],
  settings: makeSettings(),
  terminology: makeTerminology(),
});
