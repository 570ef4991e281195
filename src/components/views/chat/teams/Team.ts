import { objectsIn } from '@/core/base/json';
import { texts } from '@/language/texts';
import type { Sent } from '@/models/module/ModuleJson';

/** The lists of teams: which of the two is asked for. Not to be taken for a `TeamMemberStatus`. */
export const MembershipStatus = { MY_TEAMS: 1, OTHER_TEAMS: 2 } as const;

export const TeamMemberStatus = {
  /** By the owner. */
  INVITED: 1,
  ENROLLED: 2,
  REJECTED: 3,
  UNENROLLED: 4,
  /** Wants to join, and waits for the owner. */
  REQUESTED: 5,
} as const;

/** The owner's is 0, so compare it: never test it for truth. */
export const TeamMemberRole = { OWNER: 0, MEMBER: 1 } as const;

export const TeamTypes = {
  /** Made in the app. */
  TYPE1: 1,
  /** Made by the organisation, and only it can change them. */
  TYPE2: 2,
} as const;

export interface Membership {
  userId: number;
  memberStatus: number;
  memberRole: number;
}

export interface TeamMember extends Membership {
  userFullName?: string | null;
  userName?: string | null;
  profilePic?: string | null;
  /** In place of `profilePic`, where somebody asks to join. */
  userImage?: string | null;
  /** A line about somebody who asks to join. */
  metadata_0?: string | null;
}

/** A membership as the server takes it. */
export interface TeamMemberEntry {
  teamId: number;
  memberId: number;
  memberStatus: number;
  memberRole: number;
}

export interface Team {
  teamId: number;
  name: string;
  description: string;
  teamImageUrl: string;
  teamOwnerId?: number;
  teamType: number;
  isDisabled: boolean;
  /** Missing until the server has told it. */
  enrolledTeamMemberCount?: number;
  /** The user's own memberships: one, or none. */
  memberDetails: Membership[];
}

export type TeamRecord = Sent<{
  teamId: number | string;
  teamName: string;
  teamDescription: string;
  teamImageUrl: string;
  teamCreatedBy: number | string;
  teamType: number;
  isDisabled: boolean;
  enrolledTeamMemberCount: number;
  memberDetails: Membership[];
}>;

export const toTeam = (record: TeamRecord): Team => ({
  teamId: Number(record.teamId ?? 0),
  name: record.teamName ?? '',
  description: record.teamDescription ?? '',
  teamImageUrl: record.teamImageUrl ?? '',
  teamOwnerId: record.teamCreatedBy ? Number(record.teamCreatedBy) : undefined,
  teamType: record.teamType ?? TeamTypes.TYPE1,
  isDisabled: record.isDisabled ?? false,
  enrolledTeamMemberCount: record.enrolledTeamMemberCount ?? undefined,
  memberDetails: toMembers(record.memberDetails),
});

/** Ids come as numbers and as texts. */
export const toMembers = <Member extends Membership>(members: Member[] | null | undefined): Member[] =>
  objectsIn(members).map((member) => ({ ...member, userId: Number(member.userId) }));

export const statusOf = ({ memberDetails }: Pick<Team, 'memberDetails'>) =>
  memberDetails[0]?.memberStatus ?? TeamMemberStatus.UNENROLLED;

/** The line under a member's name that the owner sees. */
export function getStatusForMember({ memberRole, memberStatus }: Membership) {
  const { team } = texts();
  if (memberRole === TeamMemberRole.OWNER) return team.owner;
  switch (memberStatus) {
    case TeamMemberStatus.INVITED:
      return team.inviteSend;
    case TeamMemberStatus.ENROLLED:
      return team.invitationAccepted;
    case TeamMemberStatus.REJECTED:
      return team.invitationRejected;
    default:
      return '';
  }
}
