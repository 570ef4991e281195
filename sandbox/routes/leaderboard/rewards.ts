/*
 * Lets a learner spend leaderboard points in a rewards store. The first route records a visit and
 * hands out an address with its id, and the store's routes find the learner by that id alone.
 * Redeemed points are added to redemptions, and the balance is worked out anew at each request.
 */
import type { Context } from 'hono';
import { randomUUID } from 'node:crypto';

import { redeemable } from '../../leaderboard/standings';
import { SettingIds } from '../../records/settings';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';

export const redemption = routeGroup();

/** The address is good for one person, until the next reset. */
redemption.get('/api/leaderboard/getRedemptionUrl', (c) => {
  const { records, user } = c.var;
  // An organisation without the flag counts as closed, so the check comes before a visit is
  // recorded.
  if (!entitlementsOf(c).canEnableLeaderboardRedeemWorkflow)
    refuse(403, 'Your organisation redeems no points.');
  const visit = { visitId: randomUUID(), userId: user.userId };
  records.storeVisits.push(visit);
  return c.json({ url: { redirectUrl: `${OWN_ADDRESS}/pages/rewards/?visit=${visit.visitId}` } });
});

function entitlementsOf({ var: { records } }: Context<SandboxEnv>) {
  type Entitlements = { appEntitlements: { canEnableLeaderboardRedeemWorkflow?: boolean } };
  return (records.organisation.settings[SettingIds.CLIENT_ENTITLEMENTS] as Entitlements).appEntitlements;
}

/** Prices are in the store's own points. */
const REWARDS = [
  { rewardId: 1, name: 'Coffee for two', price: 5 },
  { rewardId: 2, name: 'Cinema ticket', price: 12 },
  { rewardId: 3, name: 'Insulated bottle', price: 20 },
  { rewardId: 4, name: 'A day off', price: 400 },
];

/** The rewards store belongs to another firm: it knows nobody but by the address that they came with. */
export const rewardsStore = routeGroup();

function visitorOf(c: Context<SandboxEnv>) {
  const { records } = c.var;
  const visit = records.storeVisits.find(({ visitId }) => visitId === c.req.param('visit'));
  // An unknown visit leaves the userId undefined, which matches no user, so both cases end in the
  // same 404.
  const user = records.users.find(({ userId }) => userId === visit?.userId) ?? refuse(404, 'No such visit.');
  type Leaderboard = { redemptionConfig?: { conversionFactor?: number } };
  const setting = records.organisation.settings[SettingIds.LEADERBOARD_CONFIGURATION] as Leaderboard;
  const factor = setting.redemptionConfig?.conversionFactor ?? 1;
  // toFixed removes floating-point noise before rounding down: 100 points at 0.29 come to
  // 28.999999999999996, which floor alone would make 28 and not 29. A real fraction is still cut
  // off.
  const balance = Math.floor(Number((redeemable(records, user).pointsAvailable * factor).toFixed(6)));
  return { user, factor, balance };
}

rewardsStore.get('/rewards/:visit', (c) => {
  const { user, balance } = visitorOf(c);
  return c.json({ name: user.firstName, balance, rewards: REWARDS });
});

rewardsStore.post('/rewards/:visit', async (c) => {
  const { user, factor, balance } = visitorOf(c);
  const { rewardId } = await checkedBody(c, { rewardId: is.whole });
  const reward = REWARDS.find((each) => each.rewardId === rewardId) ?? refuse(404, 'No such reward.');
  // A price equal to the balance can be paid and leaves 0.
  if (reward.price > balance) refuse(409, 'You have too few points.');
  // Redemptions are kept in leaderboard points, so the price is converted back: 12 at a factor of
  // 0.1 takes 120 points. Prices are whole, so the balance returned agrees with the one that the
  // next request works out.
  c.var.records.redemptions.push({ userId: user.userId, points: reward.price / factor });
  return c.json({ balance: balance - reward.price });
});
