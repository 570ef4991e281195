import type { ReactNode } from 'react';

import type { Navigator } from '@/core/navigateTo';

/** What a header knows of the screen that it stands on. */
export interface HeaderInput<Params> {
  params: Params;
  navigation: Navigator;
  /** False for the first screen of the stack, such as one that a link has opened alone. */
  hasScreenBelow: boolean;
  /** Set by the screen with `setOptions`. */
  ownTitle?: string;
}

export type Header<Params> = (screen: HeaderInput<Params>) => ReactNode;
