import type { TextStyle, ViewProps } from 'react-native';

export type Direction = 'ltr' | 'rtl';

// Outside the app's own store, which answers too late: libraries ask for the direction while they load.
const STORAGE_KEY = 'tovrin:direction';

let startedRightToLeft: boolean | undefined;

export const isRTL = (): boolean => (startedRightToLeft ??= readDirection() === 'rtl');

export function keepDirection(direction: Direction): boolean {
  try {
    localStorage.setItem(STORAGE_KEY, direction);
    return true;
  } catch {
    return false;
  }
}

function readDirection() {
  try {
    return localStorage.getItem(STORAGE_KEY);
  } catch {
    return null; // the browser blocks its storage
  }
}

// React Native's types know neither these two values nor the `dir` prop.
export const textStart = { textAlign: 'start' } as unknown as Pick<TextStyle, 'textAlign'>;
export const textEnd = { textAlign: 'end' } as unknown as Pick<TextStyle, 'textAlign'>;

/** Only the prop turns start and end styles here; the style `direction` turns nothing but rows. */
export function dirProps(
  direction: Direction | undefined,
  style?: ViewProps['style'],
): Pick<ViewProps, 'style'> {
  return { ...(direction && { dir: direction }), ...(style && { style }) };
}
