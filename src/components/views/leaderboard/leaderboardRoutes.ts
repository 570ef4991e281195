import type { LeaderboardUser } from './board/LeaderboardPage';

/** The feed and the teams know no rank and no score. */
export type ProfileParams = Pick<LeaderboardUser, 'userId'> & Partial<LeaderboardUser>;

export interface ContestParams {
  /** Without it the page of `notification` opens, or else the list of all contests. */
  url?: string;
  notification?: { entityId?: number | string; eventData?: unknown };
  /** In place of the header's own way back. */
  onBack?: () => void;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    LeaderboardTabTrigger: { showsRanks?: boolean } | undefined;
    LeaderboardUsersProfileView: ProfileParams;
    ContestView: ContestParams | undefined;
  }
}
