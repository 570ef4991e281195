import { fakeNavigator } from '@test/navigator';
import { signIn, type SignInChoices } from '@test/signIn';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { buildSettings } from '@/core/state/buildSettings';
import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';
import type { BottomTabName } from '@/core/tables/bottomTabs';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { HomeScreenHeader } from './HomeScreenHeader';

function showHeader(choices: SignInChoices, routeName: BottomTabName = 'HomeTabTrigger') {
  signIn(choices);
  const { navigation, opened } = fakeNavigator();
  render(<HomeScreenHeader navigation={navigation} routeName={routeName} />);
  return opened;
}

const QR = 'Scan QR Code';
const ALL = /^All /;
const FIELD = 'What would you like to learn today?';
const OPTIONAL = [QR, 'Search', FIELD, ALL, 'ENROLL NOW', 'Calendar'];
const buyNowUrl = 'https://acme.test/buy';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, object, SignInChoices['user'], (string | RegExp)[]]>([
  ['no switches', {}, {}, [QR, 'Calendar']],
  ['explore', { exploreEnabled: true, showAllModules: true, showCalender: false }, {}, [QR, 'Search', ALL]],
  ['a pupil', { exploreEnabled: true }, { clientSegment: 'K12' }, [QR, 'Calendar']],
  ['the search bar', { exploreEnabled: true, fullSearchBarEnabled: true }, {}, [FIELD]],
  ['a shop', { buyNowUrl, shouldShowQrScannerInDashboard: false }, {}, ['ENROLL NOW', 'Calendar']],
  ['a shop under review', { buyNowUrl, iosReviewVersion: buildSettings.VERSION }, {}, [QR, 'Calendar']],
  ['Gizonan on Android', { buyNowUrl }, { dbPointer: 'gizonancorp' }, [QR]],
])("home's buttons with %s", (_case, appEntitlements, user, buttons) => {
  jest.spyOn(PlatformUtils, 'isAndroid').mockReturnValue(true);
  showHeader({ appEntitlements, user });
  expect(OPTIONAL.filter((name) => screen.queryByRole('button', { name }))).toEqual(buttons);
  expect(screen.getByRole('button', { name: 'Notifications' })).toBeOnTheScreen();
});

test('with contests, the leaderboard has a switch whose other side opens the badges', () => {
  const system = { contestsConfiguration: { enabled: true } };
  const opened = showHeader(
    { settings: { [ApplicationSettingIds.SYSTEM_CONFIGURATION]: system } },
    'LeaderboardTabTrigger',
  );
  fireEvent.press(screen.getByRole('tab', { name: 'Leaderboard', selected: true }));
  fireEvent.press(screen.getByRole('tab', { name: 'Badges' }));
  expect(opened).toMatchObject([{ name: 'ContestView' }]);
});
