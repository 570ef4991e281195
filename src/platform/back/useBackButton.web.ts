import { useEffect, useInsertionEffect, useRef } from 'react';

import { addBackHandler, type BackPressHandler, pressBack } from './backHandlers';

/** `useBack` for what can lie over other screens than its own. */
export function useBackButton(handler: BackPressHandler, active: boolean) {
  const latest = useRef(handler);
  useInsertionEffect(() => {
    latest.current = handler;
  });

  useEffect(() => {
    if (!active) return;
    listen();
    standOnTopEntry();
    return addBackHandler(() => latest.current());
  }, [active]);
}

// The app owns two entries of the browser's history and stands on the upper one, however many things are
// open. Opening and closing never move through the history, so there is no move to race with; only the
// user's "back" lands on the lower entry.
type Entry = 'lower' | 'upper';

const currentEntry = () => (history.state as { backEntry?: Entry } | null)?.backEntry;

function standOnTopEntry() {
  if (currentEntry() === 'upper') return;
  history.replaceState({ backEntry: 'lower' }, '');
  history.pushState({ backEntry: 'upper' }, '');
}

/** Adding a listener twice changes nothing. */
function listen() {
  // On the way down and on keyup: text fields stop keydown, and the toolkit's Modal acts on keyup.
  window.addEventListener('keyup', onKeyUp, true);
  window.addEventListener('popstate', onHistoryMove);
}

function onKeyUp(event: KeyboardEvent) {
  if (event.key === 'Escape' && !event.isComposing && pressBack()) event.stopImmediatePropagation();
}

function onHistoryMove() {
  if (currentEntry() !== 'lower') return;
  if (pressBack()) {
    // Not a new entry: browsers skip those that a page adds without having been touched in between.
    history.forward();
  } else {
    history.back();
    // Where there is no page to leave to, the app stays and must hear the next "back" too.
    window.addEventListener('pointerdown', standOnTopEntry, { capture: true, once: true });
  }
}
