import type { NativeView } from '../device/NativeView';
import type { Phone } from '../device/Phone';
import { placeOf } from './placeOf';
import { namesOf, shownViews } from './shownViews';

const LEADS_BACK = /\b(back|close|cancel|menu|done|exit|leave|skip|decline|log ?out)\b/i;

/** A spinner, a skeleton, a progress bar without a value, or anything that tells a screen reader it is busy. */
export function isWaiting({ type, props, reactProps }: NativeView) {
  if (/ActivityIndicator|AndroidProgressBar/.test(type)) return props.animating !== false;
  const isBar = [props.role, props.accessibilityRole].includes('progressbar');
  return Boolean(
    (isBar && props.accessibilityValue?.now === undefined) ||
    props.testID === 'skeleton' ||
    props.accessibilityState?.busy ||
    reactProps.refreshing,
  );
}

export const loaderOn = ({ screen }: Phone) => shownViews(screen).find(isWaiting);

/** What must hold once the app has given up on bad answers. */
export function recoveryFaults(phone: Phone, wasSignedIn: boolean): string[] {
  const faults: string[] = [];
  const loader = loaderOn(phone);
  if (loader) faults.push(`still waiting, in ${placeOf(loader)}`);
  if (wasSignedIn && !phone.app?.isSignedIn()) faults.push('the user is signed out');
  if (!hasWayBack(phone)) faults.push('no way back: no control is named Back, Close, Cancel or the like');
  return faults;
}

/** Wherever there is a screen below. It must show: iOS has no button of its own for it. */
function hasWayBack({ screen, app }: Phone) {
  if (!app?.canGoBack()) return true;
  return shownViews(screen)
    .filter(({ reactProps, props }) => reactProps.onResponderRelease && !props.accessibilityState?.disabled)
    .some((control) => [...namesOf(control), control.text].some((name) => LEADS_BACK.test(name)));
}
