import {
  addAlphaToColor,
  brandOn,
  getBackgroundColorByIndex,
  getProgressBarColor,
  quietOn,
  readableOn,
  tintOn,
  visibleAnywhere,
} from './colors';
import { CurrentTheme } from './CurrentTheme';

const { Theme } = CurrentTheme;

test.each([
  [29.9, 'ALERT'],
  [30, 'WARNING'],
  [79.9, 'WARNING'],
  [80, 'SUCCESS'],
] as const)('progress of %d is shown as %s', (percent, key) => {
  expect(getProgressBarColor(percent)).toBe(Theme[key]);
});

test('backgrounds start again after the fifth', () => {
  expect([0, 4, 5, 6].map(getBackgroundColorByIndex)).toEqual([
    Theme.SKILLS_COLOR,
    Theme.WALLET_BALANCE_COLOR,
    Theme.SKILLS_COLOR,
    Theme.TEAM_COLOR,
  ]);
});

test.each([
  ['#f36f21', 0.65, '#f36f21A6'],
  ['#f36f21', 0.04, '#f36f210A'],
  ['#f36f21', 0, '#f36f21FF'],
  ['#f36f21', undefined, '#f36f21FF'],
  ['#f36f21', 7, '#f36f21FF'],
  ['#000000A6', 0.1, '#0000001A'],
  ['rgb(112,112,112)', 0.5, '#70707080'],
  ['transparent', 0.5, 'transparent'],
])('%s with alpha %s is %s', (color, alpha, expected) => {
  expect(addAlphaToColor(color, alpha)).toBe(expected);
});

test.each([
  ['#BD2E7A', 'WHITE'],
  ['#ED1C24', 'WHITE'],
  ['rgba(19, 25, 29, 0.85)', 'WHITE'],
  ['#00f', 'WHITE'],
  ['#FFE600', 'BLACK1'],
  ['#ff900f', 'BLACK1'],
  ['transparent', 'BLACK1'],
] as const)('text on %s is %s', (background, key) => {
  expect(readableOn(background)).toBe(Theme[key]);
});

test.each([
  ['#fcfcfc', 'TEXTCOLORTWO'],
  ['#dedede', 'NEUTRALCOLOR'],
] as const)('quiet text on %s is %s', (background, key) => {
  expect(quietOn(background, Theme.TEXTCOLORTWO)).toBe(Theme[key]);
});

describe('the brand colour is kept where it can be read', () => {
  afterEach(() => CurrentTheme.ThemeName(null));

  test.each([
    ['Tovrin', 'PRIMARYCOLOR', 'PRIMARYCOLOR', 'PRIMARYCOLOR'],
    ['Jamores', 'BLACK1', 'BLACK1', 'BLACK1'],
    ['Raradavudozevudo', 'PRIMARYCOLOR', 'WHITE', 'BLACK1'],
  ] as const)('%s: on a card %s, on the page %s, on either %s', (name, onCard, onPage, onEither) => {
    CurrentTheme.ThemeName(name);
    const { Theme: theme } = CurrentTheme;
    expect(brandOn(theme.WHITE)).toBe(theme[onCard]);
    expect(brandOn(theme.BACKGROUNDCOLOR)).toBe(theme[onPage]);
    expect(visibleAnywhere(theme.PRIMARYCOLOR)).toBe(theme[onEither]);
  });
});

test('a tint of a card is opaque', () => {
  expect(tintOn('#ffffff', 'rgb(0,142,170)', 0.1)).toBe('#E6F4F7');
});
