import { credentials } from './credentials';
import { guests } from './guests';
import { newPasswords } from './newPasswords';
import { secondFactor } from './secondFactor';
import { serverLookUp } from './serverLookUp';
import { signOnPages } from './signOnPages';
import { singleSignOn } from './singleSignOn';

/** All that is asked before there is a session. */
export const signInRoutes = [
  credentials,
  guests,
  newPasswords,
  secondFactor,
  serverLookUp,
  signOnPages,
  singleSignOn,
];
