import { flatten, type NativeView } from '../device/NativeView';
import type { Phone } from '../device/Phone';
import { layoutFaults } from './layoutFaults';
import { placeOf } from './placeOf';
import { shownViews } from './shownViews';

/** What must never be, whatever the server answers. */
export function screenFaults({ screen, platform }: Phone): string[] {
  const shown = shownViews(screen);
  const faults = layoutFaults(screen);
  if (shown.some(({ props }) => props.testID === 'errorScreen')) faults.push('the error screen shows');

  const [first, second] = outermostModals(shown);
  if (platform === 'ios' && first && second)
    faults.push(`iOS shows only one of two modals: ${placeOf(first)} and ${placeOf(second)}`);
  return faults;
}

function outermostModals(shown: NativeView[]) {
  const modals = shown.filter(({ isModal }) => isModal);
  return modals.filter((modal) => !modals.some(({ children }) => flatten(children).includes(modal)));
}
