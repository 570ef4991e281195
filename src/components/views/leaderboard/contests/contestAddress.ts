import { readObject } from '@/core/base/json';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { ContestParams } from '@/components/views/leaderboard/leaderboardRoutes';

/** A page of the contest application. */
export const contestAddress = (path: string) => `${ApplicationConfiguration.getContestWebUrl}#/${path}`;

/** The contest that a notification is about, or else the list of all. The time keeps an old page from being shown. */
export function detailsAddress({ notification }: ContestParams = {}) {
  const { contestName = '' } = readObject(notification?.eventData) ?? {};
  const contest = notification?.entityId
    ? `${notification.entityId}/${encodeURIComponent(String(contestName))}/`
    : '';
  return contestAddress(`contest-details/${contest}?v=${Date.now()}`);
}

export const isDetailsPage = ({ url }: ContestParams = {}) => !url || url.includes('contest-details');
