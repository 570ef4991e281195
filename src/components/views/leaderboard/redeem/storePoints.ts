import { AppConfig } from '@/core/AppConfig';

/** How many points of the rewards store one leaderboard point is worth, if the organisation says so. */
export const conversionFactor = () =>
  AppConfig.getAppUser()?.getLeaderboardConfiguration()?.redemptionConfig?.conversionFactor;

/** Whole points of the store. 100 × 0.29 is 28.999999999999996 to a computer, and 29 to the learner. */
export const toStorePoints = (points = 0, factor = conversionFactor() ?? 1) =>
  Math.floor(Math.round(points * factor * 1e6) / 1e6);
