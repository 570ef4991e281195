import { createContext } from 'react';

export interface Launch {
  /** The link that opened the app. */
  initialUrl?: string;
  /** A sign-in token that the launching app handed over. */
  authToken?: string;
  /** The first screens are drawn, and what they don't need may load. They can still be covered: ask `startCover`. */
  hasStarted: boolean;
}

export const LaunchContext = createContext<Launch>({ hasStarted: true });
