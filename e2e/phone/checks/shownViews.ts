import { SCREEN } from '../device/Layout';
import { flatten, type NativeView } from '../device/NativeView';
import type { Screen } from '../device/Screen';

const isGone = ({ closedWindows }: Screen, { props, isModal, tag }: NativeView) =>
  props.display === 'none' || (isModal && (props.visible === false || closedWindows.has(tag)));

const isUnspoken = ({ props }: NativeView) =>
  Boolean(props.accessibilityElementsHidden) || props.importantForAccessibility === 'no-hide-descendants';

/** Not drawn, or behind another screen, tab or menu. What is small and kept from screen readers is an ornament. */
export const isCovered = (screen: Screen, view: NativeView) =>
  isGone(screen, view) ||
  (isUnspoken(view) && !view.hasWorkletProps && screen.layout.boxOf(view).height > SCREEN.height / 2);

export const shownViews = (screen: Screen) => flatten(screen.views, (view) => isCovered(screen, view));

export const openModal = (screen: Screen) =>
  flatten(screen.views, (view) => isGone(screen, view)).findLast(({ isModal }) => isModal);

/** What a finger can reach: of an open modal, only what is in it. */
export function reachableViews(screen: Screen) {
  const modal = openModal(screen);
  return flatten(modal ? [modal] : screen.views, (view) => isCovered(screen, view));
}

const tidy = (text: string) => text.replace(/\s+/g, ' ').trim();

/** What a stop may call it by. */
export const namesOf = ({ isText, text, props }: NativeView): string[] =>
  [isText && text, props.accessibilityLabel, props.placeholder, props.testID].filter(Boolean).map(tidy);

export const alertTexts = ({ alerts }: Screen) =>
  alerts.flatMap(({ texts, buttons }) => [...texts, ...buttons.map(({ text }) => text)]).map(tidy);

/** In one line, for somebody who can't see the screen. Glyphs are left out. */
export const shownTexts = (screen: Screen) =>
  [
    ...alertTexts(screen),
    ...shownViews(screen).flatMap(({ props, isInput }) => (!isInput && props.text) || []),
  ]
    .map((text) => tidy(text.replace(/\p{Co}/gu, '')))
    .filter(Boolean)
    .join(' | ');
