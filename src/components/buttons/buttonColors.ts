import { buildSettings } from '@/core/state/buildSettings';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

export const ButtonTypes = { ALERT: 1, SUCCESS: 2, WARNING: 3, INFO: 4, DEFAULT: 5 } as const;
export type ButtonType = (typeof ButtonTypes)[keyof typeof ButtonTypes];

interface Colors {
  box: string;
  title: string;
}
type Look = Record<ButtonType | 'disabled', Colors>;

const { Theme } = CurrentTheme;
const whiteOn = (box: string) => ({ box, title: whiteIfVisibleOn(box) });

const commonLook: Look = {
  [ButtonTypes.ALERT]: whiteOn(Theme.ALERT),
  [ButtonTypes.SUCCESS]: whiteOn(Theme.SUCCESS),
  [ButtonTypes.WARNING]: whiteOn(Theme.WARNING),
  [ButtonTypes.INFO]: whiteOn(Theme.INFO),
  [ButtonTypes.DEFAULT]: whiteOn(Theme.PRIMARYCOLOR),
  disabled: { box: Theme.GREY7, title: Theme.WHITE },
};

/** What single clients want otherwise. An edition names its own in the build setting BUTTON_LOOK. */
const editionLooks: Record<string, Partial<Look> | undefined> = {
  invertedAlert: { [ButtonTypes.ALERT]: { box: Theme.WHITE, title: Theme.ALERT } },
  brandTitles: {
    [ButtonTypes.SUCCESS]: { box: Theme.SUCCESS, title: Theme.PRIMARYCOLOR },
    disabled: { box: Theme.ACCENTCOLOR, title: Theme.PRIMARYCOLOR },
  },
  orange: { [ButtonTypes.DEFAULT]: whiteOn('#EC691E') },
};

export function buttonColors(state: ButtonType | 'disabled'): Colors {
  return editionLooks[buildSettings.BUTTON_LOOK ?? '']?.[state] ?? commonLook[state];
}
