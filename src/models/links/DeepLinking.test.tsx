import {
  createNavigationContainerRef,
  createNavigatorFactory,
  DrawerRouter,
  NavigationContainer,
  type NavigationState,
  type ParamListBase,
  StackRouter,
  useFocusEffect,
  useNavigation,
  useNavigationBuilder,
} from '@react-navigation/native';
import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';
import { act, render } from '@testing-library/react-native';
import { Fragment } from 'react';

import { navigateTo, type Navigator } from '@/core/navigateTo';
import { provideServices } from '@/core/services';
import { MAIN_ROUTES, ROOT_ROUTES } from '@/navigation/routeTable';

import { doDeepLinking, getDeepLinkParamsFromUrl } from './DeepLinking';
import {
  navigateToDeeplyLinkedScreen,
  replaceCurrentScreenWithHomeView,
} from '@/models/module/ModuleNavigation';

beforeEach(() => {
  jest.useFakeTimers();
  // The navigators warn of functions in route parameters, which matters only where state is saved.
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  stubServer();
  signIn({
    appEntitlements: { dashboardConfig: { todo: { title: 'To do', locale: { title: { en: 'Due' } } } } },
  });
});
afterEach(() => jest.useRealTimers());

const ARTIFACT = btoa('{"moduleId":"a1"}');

test.each([
  ['/module/987/details', 'ModuleDetailsView', { moduleData: { moduleId: '987' }, isDeepLinking: true }],
  [
    '/l/module/join/livesession/42',
    'ModuleDetailsView',
    { moduleData: { moduleType: 2 }, isDeepLinking: false },
  ],
  [`/artifact/${ARTIFACT}`, 'ArtifactView', { artifact: { moduleId: 'a1' } }],
  ['/skill/12', 'SkillScreen', { skillId: '12' }],
  ['/journey/44', 'JourneyView', { journeyId: '44' }],
  ['/coaching', 'MyReporteesView', { showBackButton: true }],
  ['/organizationalanalytics', 'MyPeopleAnalyticsView', {}],
  ['/classroom/pondrel/join/s1', 'JoinSessionRouteView', { providerSessionId: 's1' }],
  ['/programs/0/buzz/31', 'BuzzView', { buzzDetails: { buzzPostId: '31' } }],
  ['/careeradvancement', 'ViewFeatureNotSupported', { image: 'notSupported' }],
  ['/l/landingpage/fullscreen/developmentPlan/1/0', 'JourneyWidgetView', { isJourneyListLanding: true }],
  ['/l/landingpage/fullscreen/pendingCourses', 'MaxedSingleWidgetView', { key: 2, title: 'Due' }],
  ['/l/landingpage/fullscreen/contentCollection', 'MaxedSingleWidgetView', { key: 18 }],
  ['/l/landingPage/fullscreen/learningRecommendations', 'MaxedSingleWidgetView', { key: 4 }],
  [`/adoptionlogger/mail/eu/5/id/${btoa('/skill/12')}`, 'SkillScreen', { skillId: '12' }],
])('%s opens %s over the home screen, and sign-in is gone', async (path, name, params) => {
  await signInWith(path);
  expect(stacks()).toEqual([['HomeView'], ['DrawerHomeItem'], ['HomeScreen', name]]);
  expect(container.getCurrentRoute()?.params).toMatchObject(params);
});

test.each(['/artifact/xxxx', '/module/', '/', `/adoptionlogger/mail/eu/5/${btoa('/landingpage/7')}`])(
  '%s leads home',
  async (path) => {
    await signInWith(path);
    expect(stacks()).toEqual([['HomeView'], ['DrawerHomeItem'], ['HomeScreen']]);
  },
);

test('a nudge is counted, and chat starts once', async () => {
  const filled = { startChat: jest.fn(), logAdoptionLogger: jest.fn() };
  provideServices(filled);
  await signInWith(`/adoptionlogger/mail/eu/5/id/${btoa('/skill/12')}`);
  const record = expect.objectContaining({ nudgeId: '5', identifier: 'id', userId: 1001, dbPointer: 'acme' });
  expect(filled.logAdoptionLogger.mock.calls).toEqual([
    [record, 'click'],
    [record, 'login'],
  ]);
  expect(filled.startChat).toHaveBeenCalledTimes(1);
});

test('leaving a linked screen ends on one home screen', async () => {
  await signInWith('/skill/12');
  await act(async () => replaceCurrentScreenWithHomeView(front));
  expect(stacks()[2]).toEqual(['HomeScreen']);
});

test('a screen that sign-in insists on has nothing to go back to, and can still lead home', async () => {
  await render(<App />);
  await act(async () => navigateToDeeplyLinkedScreen(front, 'MyProfileView'));
  expect(stacks()).toEqual([['HomeView'], ['DrawerHomeItem'], ['MyProfileView']]);
  await act(async () => replaceCurrentScreenWithHomeView(front));
  expect(stacks()[2]).toEqual(['HomeScreen']);
});

test('a link followed inside the app keeps the screens that are open', async () => {
  await signInWith('/skill/12');
  await act(async () => doDeepLinking({ journeyId: '44' }, front, false));
  expect(stacks()[2]).toEqual(['HomeScreen', 'SkillScreen', 'JourneyView']);
});

/** Sign-in ends on a second screen over the form, as it does with a one-time password. */
async function signInWith(path: string) {
  await render(<App />);
  await act(async () => navigateTo(front, 'TermsAndConditions'));
  await act(async () => doDeepLinking(getDeepLinkParamsFromUrl(`https://acme.test/#!${path}`), front));
  await act(() => jest.advanceTimersByTimeAsync(500));
}

/** The screens of each navigator on the way to the one in front. */
function stacks(state = container.getRootState()): string[][] {
  if (!state) return [];
  const inner = state.routes[state.index]?.state as NavigationState | undefined;
  return [state.routes.map((route) => route.name), ...(inner ? stacks(inner) : [])];
}

// The app's navigators with their real routers, and nothing to look at.

const container = createNavigationContainerRef<ParamListBase>();
let front: Navigator;

function bare(router: typeof StackRouter) {
  return createNavigatorFactory(function Bare(props: Parameters<typeof useNavigationBuilder>[1]) {
    const { state, descriptors, NavigationContent } = useNavigationBuilder(router, props);
    const screens = state.routes.map(({ key }) => (
      <Fragment key={key}>{descriptors[key]?.render()}</Fragment>
    ));
    return <NavigationContent>{screens}</NavigationContent>;
  })();
}
const Stack = bare(StackRouter);
const Drawer = bare(DrawerRouter as unknown as typeof StackRouter);

function Screen() {
  const navigation = useNavigation();
  useFocusEffect(() => void (front = navigation));
  return null;
}

const screensOf = (names: readonly string[]) =>
  names.map((name) => <Stack.Screen key={name} name={name} component={Screen} />);

const MainStack = () => (
  <Stack.Navigator initialRouteName="HomeScreen">{screensOf(['HomeScreen', ...MAIN_ROUTES])}</Stack.Navigator>
);

const Home = () => (
  <Drawer.Navigator>
    <Drawer.Screen name="DrawerHomeItem" component={MainStack} />
  </Drawer.Navigator>
);

const App = () => (
  <NavigationContainer ref={container}>
    <Stack.Navigator initialRouteName="LoginView">
      {screensOf(ROOT_ROUTES)}
      <Stack.Screen name="HomeView" component={Home} />
    </Stack.Navigator>
  </NavigationContainer>
);
