import { flatten, type NativeView } from '../device/NativeView';
import type { Phone } from '../device/Phone';
import type { Screen } from '../device/Screen';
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

  return [...faults, ...(platform === 'ios' ? faultsOnIOS(screen, shown) : faultsOnAndroid(screen, shown))];
}

function faultsOnIOS(screen: Screen, shown: NativeView[]) {
  const modals = shown.filter(({ isModal }) => isModal);
  const [first, second] = modals.filter(
    (modal) => !modals.some(({ children }) => flatten(children).includes(modal)),
  );
  const faults = modals.flatMap((modal) => stuckLists(screen, modal));
  if (first && second)
    faults.push(`iOS shows only one of two modals: ${placeOf(first)} and ${placeOf(second)}`);
  return faults;
}

/** Those that a finger on their words doesn't scroll, since a view around them takes the touch. */
function stuckLists(screen: Screen, modal: NativeView) {
  // Not the modal itself: it takes what nobody else wants, but iOS draws it elsewhere, around nothing.
  const views = flatten(modal.children);
  return views
    .filter(({ type }) => type === 'RCTScrollView')
    .flatMap((list) => {
      const isAround = (taker?: NativeView) =>
        flatten(views.find(({ tag }) => tag === taker?.tag)?.children ?? []).includes(list);
      const words = flatten(list.children).find((view) => view.isText && isAround(screen.takerOf(view)));
      return words ? [`iOS doesn't scroll by ${JSON.stringify(words.text)}, in ${placeOf(words)}`] : [];
    });
}

const faultsOnAndroid = ({ spokenNames }: Screen, shown: NativeView[]) =>
  shown.flatMap((view) => {
    const name = spokenNames.outdatedNameOf(view);
    return name ? [`TalkBack still says ${JSON.stringify(name)}, in ${placeOf(view)}`] : [];
  });
