import { useEffect } from 'react';

import { keepAwake } from '@/platform/device/keepAwake';

/** Keeps the display on for as long as the caller is mounted. */
export const useKeepAwake = () => useEffect(keepAwake, []);
