import { buildSettings } from '@/core/state/buildSettings';

import { ClientColorSets } from './ClientColorSets';
import { CurrentTheme, type Theme } from './CurrentTheme';

function themeOf(name: string | null) {
  CurrentTheme.ThemeName(name);
  return CurrentTheme.Theme;
}

afterEach(() => {
  buildSettings.THEME_NAME = 'Tovrin';
});

test.each<[string, Partial<Theme>]>([
  ['Tovrin', { PRIMARYCOLOR: '#BD2E7A', BACKGROUNDCOLOR: '#fcfcfc', MAIN_BOTTOM_BAR: '#842263' }],
  ['Tajules', { PRIMARYCOLOR: '#ed1c24', BACKGROUNDCOLOR: '#dfdfdf', MAIN_BOTTOM_BAR: '#ed1c24' }],
  ['Hodalex', { PRIMARYCOLORDARK: '#0c6db2', APP_GRADIENT: ['#f36f21', '#0c6db2'] }],
  ['Faliriv', { SUCCESS: '#FFE600', ALERT: '#ED1C24' }],
  ['Raradavudozevudo', { PROFILE_IMAGE_COLOR: '#ffffff', SEARCHTEXT: '#ffffff' }],
])('the set of %s lies over the common colours', (name, colours) => {
  expect(themeOf(name)).toMatchObject(colours);
});

test('what one set lacks or replaces does not reach the next', () => {
  const older = themeOf('Tajules');
  expect(older).not.toHaveProperty('PRIMARYCOLORDARK');
  expect(older).not.toHaveProperty('TEXTCOLORTHIRTEEN');

  expect(themeOf('Tovrin')).toMatchObject({
    TEXTCOLORTHIRTEEN: 'rgb(112,112,112)',
    BACKGROUNDCOLOR: '#fcfcfc',
  });
});

test("without a name the build's set is taken, and without that the default", () => {
  buildSettings.THEME_NAME = 'Hodalex';
  expect(themeOf(null).PRIMARYCOLOR).toBe('#f36f21');
  delete buildSettings.THEME_NAME;
  expect(themeOf(null).PRIMARYCOLOR).toBe('#BD2E7A');
});

test.each(['', 'hodalex', 'constructor'])('the unknown name "%s" gets the default colours', (name) => {
  expect(themeOf(name).PRIMARYCOLOR).toBe('#BD2E7A');
});

test('the theme is built once for each naming', () => {
  const first = themeOf('Tovrin');
  expect(CurrentTheme.Theme).toBe(first);
  expect(themeOf('Tovrin')).not.toBe(first);
});

test('every value of every edition is a colour', () => {
  const colour = /^(#[\da-f]{6}([\da-f]{2})?|rgba?\([\d., ]+\)|transparent|grey)$/i;
  const values = Object.keys(ClientColorSets).flatMap((name) => Object.values(themeOf(name)).flat());
  expect(values.filter((value) => !colour.test(value))).toEqual([]);
});
