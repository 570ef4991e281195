import { AppConfig } from '@/core/AppConfig';
import { chatData } from '@/platform/chatData/chatData';

import { fetchChatUsersList, fetchMyTeams, type MyTeam, toConversationMember } from '../service/ChatApi';
import type { ChatConversation } from '../service/ChatConversation';
import type { ChatMessage } from '../service/ChatMessage';
import { chatPaths } from '../service/chatPaths';
import { type ChatTeam, toChatTeam } from '../service/ChatTeam';
import type { ChatUser } from '../service/ChatUser';
import { getConversationId } from '../service/getConversationId';
import { isVisible } from '../service/messageRules';
import { startChat } from '../service/startChat';
import { statusOf, TeamMemberStatus } from '../teams/Team';

export interface ListedConversation extends ChatConversation {
  enrolledTeamMemberCount?: number;
}

export type LastMessages = Readonly<Record<string, ChatMessage | undefined>>;

export interface Conversations {
  entries: ListedConversation[];
  lastMessages: LastMessages;
  /** By whom senders are named. */
  users: ChatUser[];
  teams: ChatTeam[];
}

/** The user's teams and private conversations, each with its newest message. */
export async function fetchConversations(signal: AbortSignal): Promise<Conversations> {
  const [myTeams] = await Promise.all([
    AppConfig.isTeamsAvailable() ? fetchMyTeams(signal) : Promise.resolve([]),
    startChat(),
  ]);
  const recorded = await chatData.read<Record<string, string>>(chatPaths.conversations());
  const partnerIds = [...new Set(Object.values(recorded ?? {}).flatMap((id) => partnerIdOf(id) ?? []))];
  // The server expects a null for each team.
  const asked = [...myTeams.map(() => null), ...partnerIds];
  const partners = asked.length > 0 ? await fetchChatUsersList(asked, signal) : [];

  const all = [
    ...partners.filter(({ userId }) => userId).map(conversationWith),
    ...myTeams.filter((team) => statusOf(team) === TeamMemberStatus.ENROLLED).map(conversationOf),
  ];
  const entries = [...new Map(all.map((entry) => [entry.conversationId, entry])).values()];
  const newest = await Promise.all(entries.map(({ conversationId }) => readNewest(conversationId)));
  return {
    entries,
    lastMessages: Object.fromEntries(
      entries.map(({ conversationId }, index) => [conversationId, newest[index]]),
    ),
    users: [...partners, ...myTeams.flatMap(({ members }) => members)],
    teams: myTeams.map(({ members, ...team }) =>
      toChatTeam({ ...team, members: members.map(toConversationMember) }),
    ),
  };
}

/** The other person of a private conversation; nobody for a team's. */
function partnerIdOf(conversationId: string) {
  const [, kind, ...ids] = conversationId.split('_');
  const ownId = AppConfig.getAppUser()?.userId;
  return kind === 'private' ? ids.find((id) => Number(id) !== ownId) : undefined;
}

/** The very newest may be an attachment that is still on its way. */
async function readNewest(conversationId: string) {
  const newest = await chatData.read<Record<string, ChatMessage>>(chatPaths.messages(conversationId), {
    last: 3,
  });
  return Object.values(newest ?? {}).findLast(isVisible);
}

const conversationWith = ({ userId, userFullName, userName, profilePic }: ChatUser): ListedConversation => ({
  itemId: userId,
  isTeam: false,
  name: userFullName ?? '',
  userName,
  profilePic,
  conversationId: getConversationId(userId, false),
  members: [],
});

const conversationOf = (team: MyTeam): ListedConversation => ({
  itemId: team.teamId,
  isTeam: true,
  name: team.name,
  userName: team.name,
  profilePic: team.teamImageUrl,
  conversationId: getConversationId(team.teamId, true),
  members: team.members.map(toConversationMember),
  enrolledTeamMemberCount: team.enrolledTeamMemberCount,
});
