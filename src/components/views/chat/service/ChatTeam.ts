import type { Sent } from '@/models/module/ModuleJson';

import type { ConversationMember } from './ChatConversation';

/** A team as all of the chat knows it, whichever answer it came with. */
export interface ChatTeam {
  teamId: number;
  /** The same id, under the name that conversations and choices have for it. */
  itemId: number;
  name: string;
  profilePic: string;
  /** Enrolled ones only. */
  members: ConversationMember[];
  isDisabled: boolean;
}

/** The server names a team's id, name and picture differently in its chat list and in its lists of teams. */
type TeamRecord = Sent<{
  teamId: number | string;
  itemId: number | string;
  name: string;
  teamName: string;
  profilePic: string;
  teamImageUrl: string;
  members: ConversationMember[];
  isDisabled: boolean;
}>;

export function toChatTeam(record: TeamRecord, members = record.members ?? []): ChatTeam {
  const teamId = Number(record.teamId ?? record.itemId);
  return {
    teamId,
    itemId: teamId,
    name: record.name ?? record.teamName ?? '',
    profilePic: record.profilePic ?? record.teamImageUrl ?? '',
    members: members.map((member) => ({ ...member, memberId: Number(member.memberId) })),
    isDisabled: record.isDisabled ?? false,
  };
}
