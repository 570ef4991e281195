import { use, useEffect, useState } from 'react';

import { onLink } from '@/platform/links/incomingLinks';

import { LaunchContext } from './LaunchContext';

/**
 * For the screens before sign-in: the link to follow after them. One that arrives while they show
 * takes the place of the one that they were handed, or that opened the app.
 */
export function useStartLink(handedOver?: string) {
  const { initialUrl } = use(LaunchContext);
  const [received, setReceived] = useState<string>();
  useEffect(() => onLink(setReceived), []);
  return received ?? handedOver ?? initialUrl;
}
