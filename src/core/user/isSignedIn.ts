import { session } from '@/core/state/session';

import type { AuthenticatedUser } from './AuthenticatedUser';

/** For work that outlasts its screen: meanwhile somebody else may have signed in. */
export const isSignedIn = ({ userName, dbPointer }: AuthenticatedUser) =>
  session.user?.userName === userName && session.user.dbPointer === dbPointer;
