import { flatten, type NativeView } from '../device/NativeView';
import type { Phone } from '../device/Phone';
import { contrastFaults } from './contrastFaults';
import { layoutFaults } from './layoutFaults';
import { placeOf } from './placeOf';
import { alertTexts, namesOf, shownViews } from './shownViews';

/** A term or a placeholder that nobody has filled in. */
const LEFT_OVER = /\bterm_\w+|\{\w+\}|%[a-z]\w*%/i;

/** What must never be, whatever the server answers. */
export function screenFaults({ screen, platform }: Phone): string[] {
  const shown = shownViews(screen);
  const faults = [...layoutFaults(screen), ...contrastFaults(screen)];
  if (shown.some(({ props }) => props.testID === 'errorScreen')) faults.push('the error screen shows');
  for (const text of [...alertTexts(screen), ...shown.flatMap(namesOf)])
    if (LEFT_OVER.test(text)) faults.push(`a text isn't filled in: ${JSON.stringify(text)}`);

  const [first, second] = outermostModals(shown);
  if (platform === 'ios' && first && second)
    faults.push(`iOS shows only one of two modals: ${placeOf(first)} and ${placeOf(second)}`);
  return faults;
}

function outermostModals(shown: NativeView[]) {
  const modals = shown.filter(({ isModal }) => isModal);
  return modals.filter((modal) => !modals.some(({ children }) => flatten(children).includes(modal)));
}
