import { NavigationContext } from '@react-navigation/native';
import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';
import { widgetProps } from '@test/widgetProps';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { AppConfig } from '@/core/AppConfig';
import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';
import type { UserRecord } from '@/core/user/AuthResponse';
import { openInAppBrowser } from '@/platform/links/inAppBrowser';

import { BannerWidget } from './BannerWidget';
import { getBanners, getBannerText } from './getBanners';
import type { BannerActionConfig, LandingPageBanner } from './LandingPageBanner';

const signInWith = (banners: LandingPageBanner[], user?: UserRecord) =>
  signIn({
    user,
    settings: {
      [ApplicationSettingIds.LANDING_PAGE_WIDGET_CONFIGURATION]: {
        learnerLandingPage: { default: { banners } },
      },
    },
  });

test('banners are those of the audiences that the user is in, by their order, and those without one last', () => {
  const audience = (contextId: number, ...pairs: [number, number][]) => ({
    contextId,
    udfAssociations: pairs.map(([fieldId, listItemId]) => ({ fieldId, listItemId })),
  });
  const user = signInWith(
    [
      { bannerId: 1 },
      { bannerId: 2, bannerOrder: 2 },
      { bannerId: 3, bannerOrder: 0 },
      { bannerId: 4, bannerOrder: 1 },
      { bannerId: 5 },
    ],
    { targetAudienceForBanners: [audience(2, [5, 12], [5, 13], [7, 2]), audience(3), audience(4, [5, 13])] },
  );
  user.organizationalMetaDataFields = [{ fieldId: 5, fieldValue: '12' }];
  expect(getBanners().map(({ bannerId }) => bannerId)).toEqual([3, 2, 1, 5]);
});

test.each([
  [{ localeSettings: { en: { mobileText: '' } }, text: 'web' }, ''],
  [{ localeSettings: { fr: { mobileText: 'salut' } }, mobileText: 'app', text: 'web' }, 'app'],
  [{ mobileText: '', text: 'web' }, 'web'],
])('the text of %j is "%s"', (banner, text) => expect(getBannerText(banner)).toBe(text));

const EVENTS = 'https://sso.test/?to=https%3a%2f%2fevents.acme.example%2F';

async function press(actionConfig: BannerActionConfig, eventsUrl?: string) {
  stubServer({
    'moduleIds=[12]': () => [{ moduleId: 12, isEnrolled: true, moduleType: 4, name: 'Ladders' }],
    'moduleIds=[40]': () => [{ moduleId: 40, isEnrolled: false, moduleType: 1 }],
    getLiveEventsUrl: () => ({ url: eventsUrl }),
  });
  signInWith([{ text: 'Safety week', actionConfig }]);
  const { props, opened } = widgetProps('banner');
  const screenInView = { isFocused: () => true, addListener: () => () => {} };
  render(
    <NavigationContext value={screenInView as never}>
      <BannerWidget {...props} />
    </NavigationContext>,
  );
  await act(() => jest.advanceTimersByTimeAsync(0));
  fireEvent.press(screen.getByText('Safety week'));
  await act(() => jest.advanceTimersByTimeAsync(0));
  return opened;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [
    { moduleId: 12, url: 'https://a.test' },
    'ClassroomModuleView',
    { selectedModule: { moduleName: 'Ladders' } },
  ],
  [{ moduleId: 40 }, 'ModuleDetailsView', { moduleData: { moduleId: 40 }, isFromNotification: true }],
  [{ moduleId: 77 }, 'ModuleDetailsView', { moduleData: { moduleId: 77 } }],
  [{ moduleId: 0, journeyId: 3, buzzId: 4 }, 'JourneyView', { journeyId: 3 }],
  [{ buzzId: 4, programId: 9 }, 'BuzzView', { buzzDetails: { buzzPostId: 4, programId: 9, contextId: 0 } }],
  [
    { searchString: 'safety', skillId: 5 },
    'SearchView',
    { searchText: 'safety', triggerAutomaticSearch: true },
  ],
  [{ searchString: '', skillId: 5 }, 'SkillScreen', { skillId: 5 }],
  [
    { url: 'https://a.test', mobileUrl: 'https://m.test' },
    'CustomWebURLWithParamsView',
    { url: 'https://m.test' },
  ],
])('a banner with %j opens %s', async (action, name, params) => {
  expect(await press(action)).toMatchObject([{ name, params }]);
});

test("a live event's path lands on the events site inside the address; without an address nothing opens", async () => {
  expect(await press({ url: ':liveevents/2026/a&b' })).toEqual([]);
  expect(openInAppBrowser).not.toHaveBeenCalled();

  await press({ url: ':liveevents/2026/a&b' }, `${EVENTS}&from=app`);
  expect(openInAppBrowser).toHaveBeenCalledWith(`${EVENTS}2026%2Fa%26b&from=app`, expect.anything());
  expect(AppConfig.getLiveEventsUrl()).toBe(`${EVENTS}&from=app`);
});
