import { coverUrl } from './addresses';
import type { Records } from './makeRecords';
import { UserIds, type User } from './users';

export const MemberStatus = { INVITED: 1, ENROLLED: 2, REJECTED: 3, UNENROLLED: 4, REQUESTED: 5 } as const;
export const MemberRoles = { OWNER: 0, MEMBER: 1 } as const;
export const TeamTypes = { MADE_BY_USER: 1, MADE_BY_ORGANISATION: 2 } as const;

export interface Team {
  teamId: number;
  teamName: string;
  teamDescription: string;
  teamImageUrl: string;
  teamCreatedBy: number;
  teamType: number;
  isDisabled: boolean;
}

export interface TeamMember {
  teamId: number;
  userId: number;
  memberStatus: number;
  memberRole: number;
}

interface Plan {
  teamName: string;
  teamDescription: string;
  /** The first one owns the team. */
  members: number[];
  invited?: number[];
  requested?: number[];
  teamType?: number;
}

const { asha, mateo, tara, kenji, noor, diego, helen, farid } = UserIds;

const plans: Record<number, Plan> = {
  201: {
    teamName: 'West Region Field Crew',
    teamDescription: 'Routes, spare parts and who can cover on Friday.',
    members: [mateo, asha, kenji, noor, diego, farid],
    teamType: TeamTypes.MADE_BY_ORGANISATION,
  },
  202: {
    teamName: 'Safety Champions',
    teamDescription: 'Near misses, good catches and this month’s toolbox talk.',
    members: [asha, tara, kenji, farid],
    requested: [diego],
  },
  203: {
    teamName: 'Clear 500 Launch',
    teamDescription: 'Everything about the new purifier, before customers ask.',
    members: [tara, asha, mateo, noor, helen],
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
    members: [mateo, tara, helen],
    requested: [kenji],
  },
};

export function makeTeams() {
  const teams: Team[] = [];
  const teamMembers: TeamMember[] = [];
  for (const [id, { members, invited = [], requested = [], ...plan }] of Object.entries(plans)) {
    const teamId = Number(id);
    const teamCreatedBy = members[0]!;
    const add = (userIds: number[], memberStatus: number) => {
      for (const userId of userIds) {
        const memberRole = userId === teamCreatedBy ? MemberRoles.OWNER : MemberRoles.MEMBER;
        teamMembers.push({ teamId, userId, memberStatus, memberRole });
      }
    };
    teams.push({
      teamId,
      teamCreatedBy,
      teamImageUrl: coverUrl('team', teamId),
      teamType: TeamTypes.MADE_BY_USER,
      isDisabled: false,
      ...plan,
    });
    add(members, MemberStatus.ENROLLED);
    add(invited, MemberStatus.INVITED);
    add(requested, MemberStatus.REQUESTED);
  }
  return { teams, teamMembers };
}

const enrolledIn = ({ teamMembers }: Records, team: Team) =>
  teamMembers.filter(
    ({ teamId, memberStatus }) => teamId === team.teamId && memberStatus === MemberStatus.ENROLLED,
  );

/** An invitation or a request doesn't make a team one's own yet. */
export const teamsOf = (records: Records, user: User) =>
  records.teams.filter((team) => enrolledIn(records, team).some(({ userId }) => userId === user.userId));

export const teamAnswer = (records: Records, user: User, team: Team) => ({
  ...team,
  enrolledTeamMemberCount: enrolledIn(records, team).length,
  memberDetails: records.teamMembers.filter(
    ({ teamId, userId }) => teamId === team.teamId && userId === user.userId,
  ),
});
