import { useSyncExternalStore } from 'react';

import { currentLanguageKey } from './texts';
import { onWordingChange, wordingRevision } from './wordingChanges';

/** Draws its caller again when the pack or the organisation's terms change. Gives the language's code. */
export function useLanguage() {
  useWordingRevision();
  return currentLanguageKey();
}

/** Another number after each such change: a key for what doesn't draw itself again. */
export const useWordingRevision = () => useSyncExternalStore(onWordingChange, wordingRevision);
