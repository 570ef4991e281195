import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import type { Look } from '@/core/http/unlessDone';

import { MembershipStatus, type Team, type TeamMember, type TeamRecord, toTeam } from '../teams/Team';
import type { ConversationMember } from './ChatConversation';
import { type ChatTeam, toChatTeam } from './ChatTeam';
import type { ChatUser } from './ChatUser';
import { fetchEnrolledMembers } from './fetchEnrolledMembers';

interface ChatCollection {
  usersList: ChatUser[];
  teams: ChatTeam[];
}

/** The address at which an attachment can be read: the messages have only the file service's name for it. */
export async function fetchChatAttachment(address: string): Promise<string> {
  if (address.startsWith('https://')) return address;
  const path = `api/fileupload/getSharedAccessUrl?url=${address}`;
  return requestJson<string>(AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.FILE_UPLOAD, path));
}

/** Whom the user can write to. */
export async function fetchChatCollection(signal?: AbortSignal): Promise<ChatCollection> {
  const answer = await requestJson<{ usersList?: ChatUser[]; teams?: Parameters<typeof toChatTeam>[0][] }>(
    AppConfig.getApiUrl('api/team/getChatListForUser'),
    { signal },
  );
  if (!answer) throw new RequestError('unreadable');
  return {
    usersList: objectsIn(answer.usersList),
    teams: objectsIn(answer.teams).map((team) => toChatTeam(team)),
  };
}

export async function fetchChatUsersList(userIds: (string | null)[], signal?: AbortSignal) {
  // The slash in front belongs to the path.
  const url = AppConfig.getApiUrl('/api/user/getListOfUsers');
  return objectsIn(await requestJson<ChatUser[]>(url, { method: 'POST', body: userIds, signal }));
}

/** The teams that the user belongs to. Who else does takes a request for each: `fetchEnrolledMembers`. */
export async function fetchMyTeams(signal?: AbortSignal): Promise<Team[]> {
  const url = AppConfig.getApiUrl(`api/teams?teamMembershipStatus=${MembershipStatus.MY_TEAMS}`);
  const answer = await requestJson<{ teams?: TeamRecord[] }>(url, { signal });
  if (!answer) throw new RequestError('unreadable');
  return objectsIn(answer.teams).map(toTeam);
}

/** Everybody who belongs to one team by now. */
export async function fetchConversationMembers(
  teamId: number | string,
  look?: Look,
): Promise<ConversationMember[]> {
  const record = await requestJson<TeamRecord>(AppConfig.getApiUrl(`api/teams/${teamId}`), look);
  if (!record) throw new RequestError('unreadable');
  const { enrolledTeamMemberCount = 0 } = toTeam(record);
  return (await fetchEnrolledMembers(teamId, enrolledTeamMemberCount, look)).map(toConversationMember);
}

export const toConversationMember = ({ userId, userFullName, profilePic, userName }: TeamMember) => ({
  memberId: userId,
  name: userFullName,
  profilePic,
  userName,
});
