import { buildSettings } from '@/core/state/buildSettings';

import { BaseColors } from './BaseColors';
import { clientColorSet } from './clientColorSet';
import { ClientColorSets, type ColorSetName } from './ClientColorSets';
import {
  AppSwitchColors,
  LiveClassColors,
  ModuleTypeColors,
  MySkillColors,
  OnboardingColors,
  SearchColors,
  SocialColors,
} from './featureColors';

export const ThemeId = 1;

export type Theme = Readonly<ReturnType<typeof buildTheme>>;

/** A key that holds one colour in every edition: no gradient, and none that a set may lack. */
export type ThemeKey = { [Key in keyof Theme]-?: Theme[Key] extends string ? Key : never }[keyof Theme];

let givenName: string | null | undefined;
let theme: Theme | undefined;

export const CurrentTheme = {
  /** The app's colours. Built on the first read; every later one is a plain look-up. */
  get Theme(): Theme {
    return (theme ??= buildTheme(CurrentTheme.colorSetName));
  },

  /** The client set in use. A name of no edition gets the default set rather than an app without colours. */
  get colorSetName(): ColorSetName {
    const name = givenName ?? buildSettings.THEME_NAME ?? '';
    return isColorSetName(name) ? name : 'Tovrin';
  },

  /** Call it before any screen loads: style sheets keep the colours that they were built with. */
  ThemeName(name: string | null | undefined) {
    givenName = name;
    theme = undefined;
  },
};

const isColorSetName = (name: string): name is ColorSetName => Object.hasOwn(ClientColorSets, name);

const buildTheme = (name: ColorSetName) => ({
  ...BaseColors,
  ...ModuleTypeColors,
  ...SocialColors,
  ...SearchColors,
  ...LiveClassColors,
  ...MySkillColors,
  ...OnboardingColors,
  ...AppSwitchColors,
  ...clientColorSet(ClientColorSets[name]),
});
