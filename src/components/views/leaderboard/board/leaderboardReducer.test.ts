import type { LeaderboardUser } from './LeaderboardPage';
import {
  initialState,
  LeaderboardActions as Actions,
  leaderboardReducer,
  type LeaderboardState,
  nextOffset,
} from './leaderboardReducer';

const people = (count: number, from = 1): LeaderboardUser[] =>
  Array.from({ length: count }, (_, index) => ({ userId: from + index, userFullName: `P${from + index}` }));

const firstPage = (count: number, state = initialState) =>
  leaderboardReducer(state, {
    type: Actions.UPDATE_USERS,
    filterCategories: [],
    page: { allUsers: people(count) },
  });

const idsIn = ({ topUsers, users }: LeaderboardState) => [
  topUsers.map(({ userId }) => userId),
  users.map(({ userId }) => userId),
];

test.each([
  [0, [[], []]],
  [1, [[1], []]],
  [2, [[2, 1], []]],
  [
    5,
    [
      [2, 1, 3],
      [4, 5],
    ],
  ],
])('%i people: the podium and the rows', (count, ids) => {
  expect(idsIn(firstPage(count))).toEqual(ids);
});

test('only a full page has another behind it, which begins after podium and rows', () => {
  expect([19, 20, 21].map((count) => firstPage(count).canLoadMore)).toEqual([false, true, false]);
  const first = firstPage(20);
  expect(nextOffset(first)).toBe(20);

  const page = { allUsers: people(7, 21) };
  const next = { type: Actions.ADD_USERS, filterCategories: first.filterCategories, offset: 20, page };
  const both = leaderboardReducer(first, next);
  expect([nextOffset(both), both.canLoadMore]).toEqual([27, false]);
  // The same page once more, and one that was asked for under other filters.
  expect(leaderboardReducer(both, next)).toBe(both);
  const narrowed = firstPage(20);
  expect(leaderboardReducer(narrowed, next)).toBe(narrowed);
});
