import type { NavigationContainerRef } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { useStore } from 'react-redux';

import type { AppDispatch } from '@/core/state/storeHooks';
import { LaunchContext } from '@/navigation/LaunchContext';

import { makeHandles } from './makeHandles';
import { watchSlots } from './watchSlots';

// Builds without the WORKBENCH setting get an empty module in place of this one, and nothing below it.

export const loadGallery = () => (require('./Gallery') as typeof import('./Gallery')).Gallery;

/** Gives tests, screenshots and measurements their handles on the app, and opens the gallery by its link. */
export function Handles({ container }: { container: NavigationContainerRef<ReactNavigation.RootParamList> }) {
  const { hasStarted, initialUrl } = use(LaunchContext);
  const dispatch = useStore().dispatch as AppDispatch;
  // From the first drawing on: the first screens are drawn under the cover, before there are handles.
  const [slotUse] = useState(watchSlots);

  useEffect(() => {
    if (!hasStarted) return;
    const tovrin = makeHandles(container, dispatch, slotUse);
    Object.assign(globalThis, { tovrin });
    if (initialUrl?.endsWith('gallery')) tovrin.open('Gallery');
  }, [container, dispatch, hasStarted, initialUrl, slotUse]);

  return null;
}
