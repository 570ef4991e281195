import { act, render, screen } from '@testing-library/react-native';
import { NavigationContainer } from '@react-navigation/native';
import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { applyDefaultTerms } from '@/language/defaultTerms';

import { EventEntities as Entity, LeaderboardLogEntry, type LogRecordJson } from './LeaderboardLogEntry';
import { LeaderBoardUserLogs } from './LeaderBoardUserLogs';
import { rulePointsText, rulesInForce } from './pointRules';

beforeEach(() => {
  signIn();
  applyDefaultTerms();
});
// By then the screen is unmounted, which clears its timers.
afterEach(() => void jest.useRealTimers());

test.each<[LogRecordJson, string]>([
  [
    {
      eventIdentifier: 'onQuizActivityPassCompleted',
      entityType: Entity.ACTIVITY,
      moduleName: 'Fire Safety Basics',
      activityName: 'Check What You Know',
    },
    'Passed the quiz "Check What You Know" in "Fire Safety Basics"',
  ],
  [
    { eventIdentifier: 'onVideoActivityCompleted', entityType: Entity.ACTIVITY, moduleName: '100% Safe' },
    'Completed the video "(Deleted)" in "100% Safe"',
  ],
  [
    { eventIdentifier: 'onearlySelfPacedModuleCompletion', entityType: Entity.MODULE },
    'Completed "(Deleted Module)" before time',
  ],
  [
    { eventIdentifier: 'onJourneyCompleted', entityType: Entity.JOURNEY, entityName: 'First Week' },
    'Completed the Standard Journey "First Week"',
  ],
  [{ eventIdentifier: 'onBuzzPostCreated', entityType: Entity.BUZZ }, 'Posted a Buzz post'],
  [{ eventIdentifier: 'onKudos', entityType: Entity.USER_ACTION, event: 'Was thanked' }, 'Was thanked'],
  [{ eventIdentifier: 'onKudos', entityType: Entity.MODULE, moduleName: 'Any', event: 'Was thanked' }, ''],
])('%j reads: %s', (record, text) => {
  expect(new LeaderboardLogEntry(record).getEventDescriptionText()).toBe(text);
});

test('the time of an event is the learner’s own already', () => {
  const entry = new LeaderboardLogEntry({ eventDate: '2026-12-05T08:07:00', pointsEarned: -10 });
  expect([entry.getCompletedDateText(), entry.getPointsText()]).toEqual([
    'on Dec 5, 2026 at 8:07 AM',
    '-10 Pts',
  ]);
});

test('events of the same second and events without points are all counted, and a refresh brings its own total', async () => {
  jest.useFakeTimers();
  let total = 25;
  const sent = stubServer({
    getLeaderboardLog({ url }) {
      const offset = Number(new URL(url).searchParams.get('offset'));
      return Array.from({ length: Math.min(20, total - offset) }, (_, index) => ({
        eventIdentifier: 'onSelfPacedModuleCompleted',
        eventDate: '2026-12-05T08:07:00',
        entityType: Entity.MODULE,
        moduleName: `M${total - offset - index}`,
        pointsEarned: index === 1 ? 0 : 5,
        ...(offset + index === 0 && { totalCount: total }),
      }));
    },
  });
  render(
    <NavigationContainer>
      <LeaderBoardUserLogs />
    </NavigationContainer>,
  );
  const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));
  const list = () => screen.getByTestId('points-log').props;
  const offsets = () => sent.map(({ url }) => new URL(url).searchParams.get('offset'));
  await settle();
  act(() => list().onEndReached());
  await settle();
  act(() => list().onEndReached());
  await settle();
  expect(offsets()).toEqual(['0', '20']);
  expect(screen.getAllByText('5 Pts')).toHaveLength(23);

  total = 41;
  await act(() => list().refreshControl.props.onRefresh());
  for (let page = 0; page < 3; page++) {
    act(() => list().onEndReached());
    await settle();
  }
  expect(offsets().slice(2)).toEqual(['0', '20', '40']);
});

test('the rule book lists numbered categories first, and leaves out what earns nothing', () => {
  const rule = (eventName: string, category: number | string) => ({ eventName, category });
  const rules = [rule('a', 'Others'), rule('b', 2), rule('c', 1), rule('d', 'Others'), rule('e', 1)];
  const table = { a: 5, b: 5, d: 0, e: 5 };
  expect(rulesInForce(rules, table).map(({ eventName }) => eventName)).toEqual(['c', 'e', 'b', 'a']);
});

test.each([
  ['onQuizActivityPassCompleted', 20, '20 Pts'],
  ['onQuizActivityPassCompleted', undefined, '-'],
  ['liveClassParticipationPercentage', 80, '80 %'],
])('the rule %s of %s reads %s', (rule, points, text) => {
  expect(rulePointsText(rule, points)).toBe(text);
});
