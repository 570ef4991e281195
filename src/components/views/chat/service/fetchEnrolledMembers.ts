import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';
import type { Look } from '@/core/http/unlessDone';

import { type TeamMember, TeamMemberStatus, toMembers } from '../teams/Team';

/** Everybody who belongs to a team, and so may read its chat. */
export async function fetchEnrolledMembers(
  teamId: number | string,
  enrolledTeamMemberCount: number,
  look?: Look,
): Promise<TeamMember[]> {
  const query = `searchText=&limit=${enrolledTeamMemberCount}&offset=0&memberStatus=${TeamMemberStatus.ENROLLED}`;
  const answer = await requestJson<{ teamMembers?: TeamMember[] }>(
    AppConfig.getApiUrl(`api/teams/${teamId}/members?${query}`),
    look,
  );
  return toMembers(answer.teamMembers);
}
