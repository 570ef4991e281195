import { OWN_ADDRESS } from '../server/ownAddress';
import { makeSettings } from './settings';
import { makeTerminology } from './terminology';

export const makeOrganisation = () => ({
  dbPointer: 'acme',
  name: 'Acme',
  logo: `${OWN_ADDRESS}/img/acme.png`,
  clientSegment: 'Corporate',
  settings: makeSettings(),
  terminology: makeTerminology(),
});
