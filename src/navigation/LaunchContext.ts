import { createContext } from 'react';

export interface Launch {
  /** The link that opened the app. */
  initialUrl?: string;
  /** The first screens are drawn, and what they don't need may load. They can still be covered: ask `startCover`. */
  hasStarted: boolean;
}

export const LaunchContext = createContext<Launch>({ hasStarted: true });
