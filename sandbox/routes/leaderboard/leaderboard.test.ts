/*
 * Checks the leaderboard from outside: ranks and their filters, the log of points, and the rewards
 * store. Each test signs in through signedIn and asks for the current quarter unless it names
 * other months. Some change the records through orders, then ask again and compare the answers.
 */
import { testClient } from '../../testClient';

const RANKS = '/svc/analytics/api/analytics/getLeaderboardDetails';
const LOG = '/svc/analytics/api/analytics/getLeaderboardLog';

interface Entry {
  userId: number;
  userRank: number;
  userScore: number;
}

async function signedIn() {
  const client = testClient();
  await client.signIn();
  const read = async (path: string) => (await client.get(path)).body;
  return { ...client, read, orders: client.sandbox.orders };
}

/**
 * getMonth counts from 0, so August is 7: floor(7 / 3) is 2, the quarter begins with month 3 * 2 +
 * 1 = 7 and ends with 9.
 */
function period() {
  const now = new Date();
  const first = 3 * Math.floor(now.getMonth() / 3) + 1;
  const year = now.getFullYear();
  return `fromYear=${year}&fromMonth=${first}&toYear=${year}&toMonth=${first + 2}`;
}

/**
 * more is appended right after an empty searchText, so further parameters must begin with an
 * ampersand.
 */
const ranks = (more = '', months = period(), offset = 0) =>
  `${RANKS}?offset=${offset}&fetchCount=20&${months}&searchText=${more}`;

test('45 people have points this quarter, in pages, and Asha is the fourth', async () => {
  const { read } = await signedIn();
  const pages = await Promise.all([0, 20, 40].map((offset) => read(ranks('', period(), offset))));
  expect(pages.map(({ allUsers }) => allUsers.length)).toEqual([20, 20, 5]);
  const all: Entry[] = pages.flatMap(({ allUsers }) => allUsers);
  // map makes a new array, so sorting it leaves the answer alone. Equal scores may stand next to
  // each other.
  expect(all.map(({ userScore }) => userScore)).toEqual(
    all.map(({ userScore }) => userScore).sort((a, b) => b - a),
  );
  // Half points must survive unrounded.
  expect(all.some(({ userScore }) => userScore === 12.5)).toBe(true);
  expect(pages[0].currentUserData).toMatchObject({ userId: 1001, userRank: 4 });
});

test('a passed quiz stands in the log, and moves the rank here and on home', async () => {
  const { read, orders } = await signedIn();
  const before = await read(ranks());
  orders.passQuiz(1015);
  const after = await read(ranks());
  expect(after.currentUserData.userRank).toBe(3);
  // At least 20, because one passed quiz may set off other point rules too.
  expect(after.currentUserData.userScore).toBeGreaterThanOrEqual(before.currentUserData.userScore + 20);
  expect(await read('/svc/analytics-dot-net-5/api/analytics/getUserRankForLearner')).toBe(3);

  const log = await read(`${LOG}?fetchCount=20&offset=0&userId=1001&timezoneOffsetInMins=-330`);
  expect(log).toContainEqual(
    expect.objectContaining({ eventIdentifier: 'onQuizActivityPassCompleted', eventEntityId: 1015 }),
  );
  // The first record carries the number of all events, which is more than the page of 20.
  expect(log[0].totalCount).toBeGreaterThan(log.length);
  const times = log.map(({ eventDate }: { eventDate: string }) => eventDate);
  // Fewer different times than rows means that some events happened at the same moment, and each
  // still has its own row.
  expect(new Set(times).size).toBeLessThan(times.length);
});

test('fields, skills and months narrow the ranks', async () => {
  const { read } = await signedIn();
  const people = async (path: string) =>
    (await read(path)).allUsers.map(({ userId }: Entry) => userId) as number[];
  // Four zeros ask for all times. The 20 are just the first page.
  const all = await people(ranks('', 'fromYear=0&fromMonth=0&toYear=0&toMonth=0'));
  const managers = await people(ranks('&fieldId=7&fieldValue=13'));
  const skilled = await people(ranks('&skillIds=11&skillIds=12'));
  expect(all).toHaveLength(20);
  expect(managers).not.toContain(1001);
  expect(managers.length).toBeGreaterThan(0);
  expect(skilled).not.toEqual(await people(ranks()));
});

test('what is redeemed in the store is gone', async () => {
  const { read, post, orders } = await signedIn();
  // 250 points at a factor of 0.1 are worth 25 in the store.
  orders.openRewards(250, 0.1);
  const { url } = await read('/api/leaderboard/getRedemptionUrl');
  const store = `/rewards/${new URL(url.redirectUrl).searchParams.get('visit')}`;
  expect(await read(store)).toMatchObject({ name: 'Asha', balance: 25 });
  expect((await post(store, { rewardId: 4 })).status).toBe(409);
  // The ticket costs 12, which leaves 13 there and takes 12 / 0.1 = 120 points, so 130 of the 250
  // remain. The division is not exact in floating point, hence toBeCloseTo.
  expect((await post(store, { rewardId: 2 })).body).toEqual({ balance: 13 });
  expect((await read(ranks())).currentUserData.pointsAvailable).toBeCloseTo(130);
});

// The store is closed here because this test never calls openRewards.
test.each([
  ['a field without its value', ranks('&fieldId=7'), 400],
  ['a month that there isn’t', ranks('', 'fromYear=2026&fromMonth=0&toYear=2026&toMonth=13'), 400],
  ['another person’s log', `${LOG}?fetchCount=20&offset=0&userId=1002&timezoneOffsetInMins=0`, 403],
  ['a store that is closed', '/api/leaderboard/getRedemptionUrl', 403],
])('%s is refused', async (_case, path, status) => {
  expect((await (await signedIn()).get(path)).status).toBe(status);
});
