import { render, screen } from '@testing-library/react-native';
import { signIn } from '@test/signIn';
import type { ComponentProps } from 'react';
import { StatusBar } from 'react-native';

import { buildSettings } from '@/core/state/buildSettings';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppStatusBar } from './AppStatusBar';

afterEach(() => delete buildSettings.KEEP_SYSTEM_STATUS_BAR);

test.each<[string | undefined, ComponentProps<typeof AppStatusBar>, object]>([
  [undefined, {}, { barStyle: 'light-content', backgroundColor: CurrentTheme.Theme.PRIMARYCOLOR }],
  ['dark-content', {}, { barStyle: 'dark-content' }],
  ['dark-content', { barStyle: 'light-content' }, { barStyle: 'light-content' }],
  [undefined, { translucent: true, androidBgColor: 'red' }, { backgroundColor: 'transparent' }],
])('the bar of an organisation that chose %s, with %j', (statusBarTheme, props, bar) => {
  signIn({ appEntitlements: { statusBarTheme } });
  render(<AppStatusBar {...props} />);
  expect(screen.UNSAFE_getByType(StatusBar).props).toMatchObject(bar);
});

test('an edition can leave the bar as it is', () => {
  buildSettings.KEEP_SYSTEM_STATUS_BAR = 'true';
  render(<AppStatusBar />);
  expect(screen.UNSAFE_queryByType(StatusBar)).toBeNull();
});
