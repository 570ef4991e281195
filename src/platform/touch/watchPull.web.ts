/** A finger has to come this far before it is clear where it goes. */
const SLOP = 6;

interface PullListener {
  onMove(distance: number): void;
  /** With 0 when the browser has taken the touch away. */
  onRelease(distance: number): void;
}

/** Follows a finger that drags down from the very top of what scrolls in `area`. Returns how to stop. */
export function watchPull(area: HTMLElement, listener: PullListener) {
  let start: Touch | undefined;
  let distance: number | undefined;

  function begin({ touches, target }: TouchEvent) {
    if (distance !== undefined) return;
    start = touches.length === 1 && isAtTop(target as Element, area) ? touches[0] : undefined;
  }

  function move(event: TouchEvent) {
    const touch = event.touches[0];
    if (!start || !touch) return;
    const down = touch.clientY - start.clientY;
    if (distance === undefined) {
      const sideways = Math.abs(touch.clientX - start.clientX);
      if (Math.max(sideways, Math.abs(down)) < SLOP) return;
      if (down < sideways) return void (start = undefined);
      // Only a scroll event makes the row under the finger let go of its press.
      area.dispatchEvent(new Event('scroll'));
    }
    // Or the browser would pull the whole page.
    if (event.cancelable) event.preventDefault();
    distance = Math.max(0, down);
    listener.onMove(distance);
  }

  function end({ type }: TouchEvent) {
    if (distance !== undefined) listener.onRelease(type === 'touchend' ? distance : 0);
    start = distance = undefined;
  }

  const watching = new AbortController();
  const { signal } = watching;
  area.addEventListener('touchstart', begin, { signal, passive: true });
  area.addEventListener('touchmove', move, { signal, passive: false });
  area.addEventListener('touchend', end, { signal });
  area.addEventListener('touchcancel', end, { signal });
  return () => watching.abort();
}

function isAtTop(element: Element | null, area: Element): boolean {
  if (!element || element === area) return true;
  return element.scrollTop <= 0 && isAtTop(element.parentElement, area);
}
