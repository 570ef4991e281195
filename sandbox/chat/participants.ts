import type { Records } from '../records/makeRecords';
import { MemberStatus } from '../records/teams';

export const privateId = (one: number, other: number) =>
  `conv_private_${Math.min(one, other)}_${Math.max(one, other)}`;

export const teamConversationId = (teamId: number) => `conv_team_${teamId}`;

/** Both people of a private conversation, the enrolled members of a team. */
export function isParticipant({ teamMembers }: Records, conversationId: string, userId: number) {
  const [, kind, ...ids] = conversationId.split('_');
  if (kind === 'private') return ids.map(Number).includes(userId);
  return teamMembers.some(
    (member) =>
      member.teamId === Number(ids[0]) &&
      member.userId === userId &&
      member.memberStatus === MemberStatus.ENROLLED,
  );
}
