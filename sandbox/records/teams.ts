/*
 * Turns a table of planned teams into two flat lists, teams and membership rows, and answers
 * questions about them. `makeTeams` writes a row for each person in a plan's lists, joined to the
 * team by `teamId` and carrying a status and a role. The lookups then start from `membersOf`,
 * which filters the rows by team and, if asked, by status; `teamsOf`, `teamAnswer` and
 * `listedTeam` build on it. The plans are put together at load time, so the constants they use
 * must come before them.
 */
import { coverUrl } from './addresses';
import { makeColleagues } from './colleagues';
import type { Records } from './makeRecords';
import { UserIds, type User } from './users';

export const MemberStatus = { INVITED: 1, ENROLLED: 2, REJECTED: 3, UNENROLLED: 4, REQUESTED: 5 } as const;
/**
 * `OWNER` is 0 and thus falsy, so compare roles with `===` instead of testing for truth.
 */
export const MemberRoles = { OWNER: 0, MEMBER: 1 } as const;
export const TeamTypes = { MADE_BY_USER: 1, MADE_BY_ORGANISATION: 2 } as const;

export interface Team {
  teamId: number;
  teamName: string;
  teamDescription: string;
  /** The oldest teams were made without one. */
  teamImageUrl: string | null;
  teamCreatedBy: number;
  teamType: number;
  /**
   * `teamsOf` doesn't look at this, so a disabled team such as 207 still counts among its members'
   * teams.
   */
  isDisabled: boolean;
}

/**
 * One person's standing in one team. Someone with an invitation, a request or a rejection has a
 * row too, so a row alone doesn't mean membership: check `memberStatus`.
 */
export interface TeamMember {
  teamId: number;
  userId: number;
  memberStatus: number;
  memberRole: number;
}

/**
 * Fields other than the four lists of people must have the names they have in `Team`, since
 * `makeTeams` spreads them into it. What is left out gets a default there.
 */
interface Plan {
  teamName: string;
  teamDescription: string;
  /** The first one owns the team. */
  members: number[];
  invited?: number[];
  requested?: number[];
  rejected?: number[];
  teamType?: number;
  isDisabled?: boolean;
  teamImageUrl?: null;
}

const { asha, mateo, tara, kenji, noor, diego, helen, farid } = UserIds;

/** Colleagues by their number in `colleagues.ts`. */
const colleagues = (...numbers: number[]) => numbers.map((number) => 2000 + number);

/** All who come first where people are sorted by their names. */
const fromAToI = makeColleagues()
  .filter(({ firstName }) => firstName < 'J')
  .map(({ userId }) => userId);

/**
 * Keyed by team id. JavaScript goes through such integer keys in ascending order, so that, not the
 * order written here, decides the order of the teams.
 */
const plans: Record<number, Plan> = {
  201: {
    teamName: 'West Region Field Crew',
    teamDescription:
      'Routes, spare parts and who can cover on Friday. If a customer is waiting, call: don’t write. What is decided here is on the depot’s board by the evening, so nobody has to scroll back for it.',
    members: [
      ...[mateo, asha, kenji, noor, diego, farid],
      ...colleagues(3, 6, 7, 8, 10, 12, 16, 18, 20, 21, 24, 26, 27, 30, 32, 34, 38, 39, 42),
    ],
    requested: colleagues(44),
    invited: colleagues(46),
    rejected: colleagues(25),
  },
  202: {
    teamName: 'Safety Champions',
    teamDescription: 'Near misses, good catches and this month’s toolbox talk.',
    members: [asha, tara, kenji, farid, ...colleagues(19, 31)],
    requested: [diego, ...colleagues(36, 49)],
    invited: colleagues(41),
    rejected: colleagues(40),
  },
  203: {
    teamName: 'Clear 500 Launch',
    teamDescription: 'Everything about the new purifier, before customers ask.',
    members: [tara, asha, mateo, noor, helen, ...colleagues(9, 11)],
  },
  204: {
    teamName: 'Heat Pump Study Group',
    teamDescription: 'Preparing for the refrigerant examination together.',
    members: [kenji, diego, tara],
    invited: [asha],
  },
  205: {
    teamName: 'First-Line Leaders',
    teamDescription: 'What worked in your huddle this week?',
    members: [mateo, tara, helen, ...colleagues(1, 2, 3, 4)],
    requested: [kenji],
    teamType: TeamTypes.MADE_BY_ORGANISATION,
  },
  206: {
    teamName: 'Field Officers',
    teamDescription: 'Everybody whose day begins in a van. The organisation keeps this list.',
    members: [colleagues(1)[0]!, asha, ...colleagues(12, 16, 21, 27, 32, 39, 44, 49, 54, 60)],
    teamType: TeamTypes.MADE_BY_ORGANISATION,
  },
  207: {
    teamName: 'Monsoon Readiness',
    teamDescription: 'Closed until next June.',
    members: [mateo, asha, ...colleagues(5, 28)],
    isDisabled: true,
  },
  208: {
    teamName: 'Cricket on Sunday',
    teamDescription: 'Seven o’clock, the ground behind the depot. Bring water.',
    members: colleagues(16, 8, 12, 30, 38, 54),
  },
  209: {
    teamName: 'Water Quality Circle: Sampling, Laboratory and Complaints',
    teamDescription: 'From the tap to the report.',
    members: colleagues(31, 47, 19, 41),
  },
  210: {
    teamName: 'Ideas for the Next Purifier',
    teamDescription: 'Small ones are welcome.',
    members: colleagues(22, 33, 52),
    rejected: [asha],
  },
  211: {
    teamName: 'First Aid Refresher: A to I',
    teamDescription: 'By first names, so that no depot is empty. J to Z follow in spring.',
    members: [asha, diego, farid, helen, ...fromAToI],
    teamImageUrl: null,
  },
};

export function makeTeams() {
  const teams: Team[] = [];
  const teamMembers: TeamMember[] = [];
  for (const [id, { members, invited, requested, rejected, ...plan }] of Object.entries(plans)) {
    // Object keys arrive as text, and `membersOf` compares ids with `===`, so without the
    // conversion no row would be found by a numeric id.
    const teamId = Number(id);
    // The `!` relies on every plan naming at least one member.
    const teamCreatedBy = members[0]!;
    // The default empty list lets a plan leave out `invited`, `requested` or `rejected`.
    const add = (memberStatus: number, userIds: number[] = []) => {
      for (const userId of userIds) {
        const memberRole = userId === teamCreatedBy ? MemberRoles.OWNER : MemberRoles.MEMBER;
        teamMembers.push({ teamId, userId, memberStatus, memberRole });
      }
    };
    // `plan` comes last so that its values replace the defaults: team 211 keeps its `teamImageUrl`
    // of null instead of a cover, and 205 its `teamType`.
    teams.push({
      teamId,
      teamCreatedBy,
      teamImageUrl: coverUrl('team', teamId),
      teamType: TeamTypes.MADE_BY_USER,
      isDisabled: false,
      ...plan,
    });
    // Enrolled members go first, in the plan's order, and filtering keeps it, so the owner heads
    // what `membersOf` returns for a freshly made team.
    add(MemberStatus.ENROLLED, members);
    add(MemberStatus.INVITED, invited);
    add(MemberStatus.REQUESTED, requested);
    add(MemberStatus.REJECTED, rejected);
  }
  return { teams, teamMembers };
}

/** Everybody who has or had to do with a team, or only those in one state. */
export const membersOf = ({ teamMembers }: Records, id: number, status?: number) =>
  teamMembers.filter(
    ({ teamId, memberStatus }) => teamId === id && (status === undefined || memberStatus === status),
  );

const enrolledIn = (records: Records, { teamId }: Team) => membersOf(records, teamId, MemberStatus.ENROLLED);

/** An invitation or a request doesn't make a team one's own yet. */
export const teamsOf = (records: Records, user: User) =>
  records.teams.filter((team) => enrolledIn(records, team).some(({ userId }) => userId === user.userId));

/** A team that is asked for alone: whoever asks knows its id and its name. */
export function teamAnswer(records: Records, user: User, { teamId, teamName, ...team }: Team) {
  // Rows in every state are needed here, since the user's own may be an invitation. For Asha and
  // team 204 the count is 3, without her, and `memberDetails` holds her one row as `INVITED`. For
  // somebody with no row it is empty.
  const all = membersOf(records, teamId);
  return {
    ...team,
    enrolledTeamMemberCount: all.filter(({ memberStatus }) => memberStatus === MemberStatus.ENROLLED).length,
    memberDetails: all
      .filter(({ userId }) => userId === user.userId)
      .map(({ userId, memberStatus, memberRole }) => ({ userId, memberStatus, memberRole })),
  };
}

/**
 * Puts back the id and the name that `teamAnswer` takes off.
 */
export const listedTeam = (records: Records, user: User, team: Team) => ({
  teamId: team.teamId,
  teamName: team.teamName,
  ...teamAnswer(records, user, team),
  // Whatever their state: it is for whoever reads this list to look at it.
  memberCollection: membersOf(records, team.teamId).map(({ userId, ...member }) => ({
    memberId: userId,
    ...member,
  })),
});

/**
 * The user must exist in the records: the `!` only quiets the type checker, and an unknown id
 * would throw at `firstName`.
 */
export function memberAnswer({ users }: Records, { userId, memberStatus, memberRole }: TeamMember) {
  const user = users.find((each) => each.userId === userId)!;
  return {
    // A text, although it is a number elsewhere.
    userId: String(userId),
    userFullName: `${user.firstName} ${user.lastName}`,
    userName: user.userName,
    profilePic: user.userImage,
    memberStatus,
    memberRole,
    // For whoever decides on a request.
    ...(memberStatus === MemberStatus.REQUESTED && { userImage: user.userImage, metadata_0: user.roleName }),
  };
}
