import { signIn } from '@test/signIn';
import { activityOf, moduleOf, visitModule } from '@test/visitRig';

import { AppConfig } from '@/core/AppConfig';
import { goBack, pushScreen } from '@/core/navigateTo';
import { OfflineStore } from '@/core/OfflineStore';
import { EventBus } from '@/core/state/EventBus';
import { CurrentLanguage } from '@/language/CurrentLanguage';

import { endVisit } from './leaving';
import { onActivitySelectedFromList } from './opening';

const LIST = ['HomeScreen', 'ActivitiesView'];
const PLAYING = [...LIST, 'RevampActivityView'];
const ORDERED = { maintainSequence: true };

const inLanguage = (activityId: number, contentLanguage: string) =>
  activityOf(activityId, { mappingMetadata: JSON.stringify({ groupId: 'g', contentLanguage }) });

type Rig = Awaited<ReturnType<typeof visitModule>>;

function consumeIn({ front }: Rig) {
  const { activity, displayedActivityId, onUpdateActivityConsumed } = front();
  onUpdateActivityConsumed(activity.activityId, activity.activityId, displayedActivityId);
}

async function play(...choices: Parameters<typeof visitModule>) {
  const rig = await visitModule(...choices);
  onActivitySelectedFromList(rig.visit, 0);
  return { ...rig, consume: () => consumeIn(rig) };
}

function watchEvents() {
  const fire = jest.spyOn(EventBus, 'fire');
  return () => fire.mock.calls.map(([name]) => name).filter((name) => !name.startsWith('ajax:'));
}

beforeEach(() => {
  jest.useFakeTimers();
  signIn({ webEntitlements: { selfpacedModuleThemes: [{ id: 1 }] } });
});
afterEach(() => {
  AppConfig.setOnlineStatus(true);
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each(['onBack', 'onNext'] as const)(
  'a player that asks for %s after a slow save moves nobody who has gone on',
  async (wayOut) => {
    const { visit, front, screens } = await play(moduleOf());
    const leave = front()[wayOut];
    pushScreen(visit.navigation, 'CreateBuzzView');
    leave();
    expect(screens()).toEqual([...PLAYING, 'CreateBuzzView']);
    goBack(visit.navigation);
    leave();
    expect(screens()).toEqual(wayOut === 'onBack' ? LIST : PLAYING);
  },
);

test('in an ordered module "next" leads on only after the completion, and after the last to the list', async () => {
  const { visit, front, screens, consume } = await play(moduleOf({}, ORDERED));
  front().onNext();
  onActivitySelectedFromList(visit, 1);
  expect(screens()).toEqual(LIST);

  onActivitySelectedFromList(visit, 0);
  consume();
  front().onNext();
  expect(screens()).toEqual(PLAYING);
  expect(front()).toMatchObject({ activity: { activityId: 12 }, isThisTheLastActivityToComplete: true });
  front().onNext();
  expect(screens()).toEqual(LIST);
});

test('a second tap on a row, on "next" or on "back" does nothing', async () => {
  const onGoBack = jest.fn();
  const { visit, front, screens } = await play(moduleOf(), { onGoBack });
  onActivitySelectedFromList(visit, 1);
  const first = front();
  first.onNext();
  const second = front();
  first.onNext();
  expect([screens(), front()]).toEqual([PLAYING, second]);
  second.onBack();
  second.onBack();
  expect(screens()).toEqual(LIST);
  expect(onGoBack).toHaveBeenCalledTimes(1);
});

test('a player that closes without a word leaves the list alive, and the module ends all the same', async () => {
  const { visit, consume, closeSilently, asked } = await play(moduleOf({ activities: [activityOf(11)] }));
  consume();
  closeSilently();
  await jest.advanceTimersByTimeAsync(0);
  expect(visit.state).toMatchObject({ currentActivityIndex: -1, swiperViewIndex: 2 });
  expect(asked('getPointsEarnedForModule?moduleId=1')).toHaveLength(1);
});

test('in French the French version is played and marked, and the version chosen last opens next time', async () => {
  jest.spyOn(CurrentLanguage, 'languageKey', 'get').mockReturnValue('fr');
  const activities = [inLanguage(21, 'en'), inLanguage(22, 'fr'), activityOf(12)];
  const { visit, front, consume } = await play(moduleOf({ activities }, ORDERED));
  expect(front()).toMatchObject({ activity: { activityId: 22 }, displayedActivityId: 21 });

  front().onAnyActivityOpened();
  consume();
  expect(visit.state.moduleData?.canLearnerAccessActivity(1)).toBe(true);
  jest.advanceTimersByTime(2000);
  front().onChangeLanguage(21, { id: 'en', label: 'English' });
  front().onBack();
  onActivitySelectedFromList(visit, 0);
  expect(front().activity).toMatchObject({
    activityId: 21,
    lastAccessedDate: expect.stringMatching(/:\d\dZ$/),
  });
});

test('a theme celebrates the first completion of an activity, and no later one', async () => {
  const { visit, front, screens, consume } = await play(moduleOf({ selectedTheme: 1 }));
  consume();
  front().onNext();
  expect(screens()).toEqual([...LIST, 'ActivityThemesView']);
  expect(front()).toMatchObject({
    isModuleCompleted: false,
    nextActivity: { activityId: 12 },
    videoUrl: expect.stringMatching(/1\/2\.mp4$/),
  });
  front<{ onNavigateToNextActivity(): void }>().onNavigateToNextActivity();
  expect([screens(), front().currentActivityIndex]).toEqual([PLAYING, 1]);

  front().onBack();
  onActivitySelectedFromList(visit, 0);
  consume();
  front().onNext();
  expect(screens()).toEqual(PLAYING);
});

test('a quiz that is reset locks what comes after it again', async () => {
  const { visit, front, consume } = await play(moduleOf({}, ORDERED));
  consume();
  front().onResetQuiz(11);
  expect(visit.state.moduleData?.canLearnerAccessActivity(1)).toBe(false);
});

test('a quiz that is reset in another language than the list shows is open again, until it is done anew', async () => {
  const activities = [inLanguage(21, 'en'), inLanguage(22, 'in-hi'), activityOf(12)];
  const { visit, front } = await play(moduleOf({ activities }, ORDERED));
  const isNextOpen = () => visit.state.moduleData?.canLearnerAccessActivity(1);
  const { displayedActivityId, onUpdateActivityConsumed, onResetQuiz } = front();
  onUpdateActivityConsumed(21, 22, displayedActivityId);
  onResetQuiz(22);
  expect(isNextOpen()).toBe(false);
  onUpdateActivityConsumed(21, 22, displayedActivityId);
  expect(isNextOpen()).toBe(true);
});

test.each([
  [false, true],
  [true, false],
])('a module that was started before: %s; on leaving, the lists are told: %s', async (isInProgress, told) => {
  const events = watchEvents();
  const { visit } = await play(moduleOf({ activities: [activityOf(11, { isInProgress })] }));
  expect(events()).toEqual([]);
  endVisit(visit);
  expect(events().includes('refreshCompletedModules')).toBe(told);
});

test('what was done online is still done when the module is opened without a network', async () => {
  signIn({ appEntitlements: { allowOffline: true } });
  OfflineStore.setOfflineEnabled(true);
  const { visit, consume } = await play(moduleOf({}, ORDERED));
  consume();
  endVisit(visit);

  AppConfig.setOnlineStatus(false);
  const again = await visitModule(() => Promise.reject(new Error('Offline')));
  expect(again.visit.state.moduleData?.canLearnerAccessActivity(1)).toBe(true);
});

test('offline, the marks are reported on opening, on completing and on leaving', async () => {
  const rig = await visitModule(moduleOf({ activities: [activityOf(11, { isInProgress: true })] }));
  jest.spyOn(AppConfig.getAppUser()!, 'allowOffline').mockReturnValue(true);
  AppConfig.setOnlineStatus(false);
  const events = watchEvents();
  onActivitySelectedFromList(rig.visit, 0);
  expect(events()).toHaveLength(1);
  consumeIn(rig);
  expect(events()).toHaveLength(2);
  endVisit(rig.visit);
  expect(events()).toEqual([...Array(3).fill('onActivityConsumedOrCompleted'), 'visitEnded']);
});
