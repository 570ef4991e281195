import { useEffect } from 'react';

import { useLatestCallback } from '@/core/base/useLatestCallback';
import type { BusEventNames } from '@/core/tables/busEvents';

import { EventBus, type BusListener } from './EventBus';

/** Listens while the component is mounted, always with the listener of its latest drawing. */
export function useBusEvent<Name extends BusEventNames>(name: Name, listener: BusListener<Name>) {
  const onEvent = useLatestCallback(listener);
  useEffect(() => EventBus.bind(name, onEvent), [name, onEvent]);
}
