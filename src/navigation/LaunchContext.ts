import { createContext } from 'react';

export interface Launch {
  /** The link that opened the app. */
  initialUrl?: string;
  /** A sign-in token that the launching app handed over. */
  authToken?: string;
  /** The first screen is drawn under a cover; nothing that is meant to be seen should start yet. */
  isCovered: boolean;
}

export const LaunchContext = createContext<Launch>({ isCovered: false });
