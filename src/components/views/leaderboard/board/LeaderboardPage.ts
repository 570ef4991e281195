/** Somebody's place, under whatever the leaderboard is narrowed to. */
export interface LeaderboardUser {
  userId: number | string;
  userFullName: string;
  userImage?: string | null;
  userRank?: number | null;
  userScore?: number | null;
}

/** The signed-in user's own place. */
export interface CurrentUser extends LeaderboardUser {
  /** What can still be redeemed, and what has been. */
  pointsAvailable?: number;
  pointsRedeemed?: number;
}

export interface LeaderboardPage {
  allUsers: LeaderboardUser[];
  currentUserData?: CurrentUser | null;
  /** The first year in which anybody had points. */
  minYear?: number;
}
