import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';

import type { JsonObject } from '@/core/base/json';

import type { HeaderParams } from './headers/HeaderParams';
import { steady } from './headers/steady';

/** Goes along with every write. Parameters without it are new ones, which have replaced all that was written. */
const WRITTEN = Symbol('written by useHeader');

/**
 * Drives the header of the screen that it is called in. Write the values in place: only what has changed is
 * written, and a callback is always the one of the latest drawing. With the route's name, as in
 * `useHeader<'TeamView'>({ … })`, the compiler takes only what that route's header reads.
 */
export function useHeader<Name extends keyof HeaderParams = keyof HeaderParams>(values: HeaderParams[Name]) {
  const navigation = useNavigation();
  const params = (useRoute().params ?? {}) as JsonObject;
  const latest = useRef<unknown>(values);
  const written = useRef<JsonObject>({});

  useLayoutEffect(() => {
    latest.current = values;
    const before = written.current;
    const wanted = steady(values, before, () => latest.current) as JsonObject;
    written.current = wanted;

    // Only its own changes: two parts of a screen that name the same parameter would else take turns for ever.
    const known = WRITTEN in params ? before : params;
    const changes = Object.keys({ ...before, ...wanted })
      // A value that the screen doesn't have yet leaves what its opener gave.
      .filter((key) => wanted[key] !== undefined || before[key] !== undefined)
      .filter((key) => !Object.is(wanted[key], known[key]))
      .map((key) => [key, wanted[key]]);
    if (changes.length > 0)
      navigation.dispatch(CommonActions.setParams({ ...Object.fromEntries(changes), [WRITTEN]: true }));
  });
}
