import type { TeamListProps } from '@/components/views/home/homeSlots';
import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';

import type { StandInItem } from './standInItems';

/** The first items of a list, and how many it has in all. */
export interface FirstItems {
  items: StandInItem[];
  count: number;
}

const PAGE_SIZE = 20;

const get = <Answer>(path: string, signal: AbortSignal) =>
  requestJson<Answer>(AppConfig.getApiUrl(path), { signal });

export async function firstTeams({ navigation, membershipStatus }: TeamListProps, signal: AbortSignal) {
  type Team = { teamId: number; teamName: string; teamDescription?: string; teamImageUrl?: string };
  const path = `api/teams?searchText=&offset=0&limit=${PAGE_SIZE}&teamMembershipStatus=${membershipStatus}`;
  const { teams, totalTeamCount } = await get<{ teams: Team[]; totalTeamCount: number }>(path, signal);
  const items = objectsIn(teams).map(({ teamId, teamName: title, teamDescription, teamImageUrl }) => ({
    id: teamId,
    title,
    detail: teamDescription,
    picture: teamImageUrl,
    onPress: () => navigateTo(navigation, RouteNames.TEAM_VIEW, { teamId, title }),
  }));
  return { items, count: totalTeamCount };
}
