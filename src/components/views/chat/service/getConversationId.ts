import { AppConfig } from '@/core/AppConfig';

/** Both people of a private conversation get the same one: the lower user id comes first. */
export function getConversationId(id: number | string, isTeam: boolean) {
  const other = Number.parseInt(String(id), 10);
  if (isTeam) return `conv_team_${other}`;
  const own = AppConfig.getAppUser()?.userId ?? 0;
  return `conv_private_${Math.min(own, other)}_${Math.max(own, other)}`;
}
