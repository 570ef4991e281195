import { fetchSkills } from '@/components/views/home/fetchSkills';
import type { SkillListProps, TeamListProps, WidgetListProps } from '@/components/views/home/homeSlots';
import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';

import { skillItem, type StandInItem } from './standInItems';

/** The first items of a list, and how many it has in all. */
export interface FirstItems {
  items: StandInItem[];
  count: number;
}

const PAGE_SIZE = 20;

const get = <Answer>(path: string, signal: AbortSignal) =>
  requestJson<Answer>(AppConfig.getApiUrl(path), { signal });
const all = (items: StandInItem[]) => ({ items, count: items.length });
const byTitle = (a: StandInItem, b: StandInItem) => a.title.localeCompare(b.title);

export async function learnerSkills(
  { navigation, apiUrl, customTodoSkills = [] }: SkillListProps,
  signal: AbortSignal,
) {
  const skills = await fetchSkills(apiUrl || 'api/skill/getSkillsForLearner/0', signal);
  const open = (skillId: number) => navigateTo(navigation, RouteNames.SKILL_SCREEN_VIEW, { skillId });
  const listed = skills.filter(({ skillId }) => !customTodoSkills.map(Number).includes(skillId));
  return all(listed.map((skill) => skillItem(skill, () => open(skill.skillId))).sort(byTitle));
}

export async function learnerPrograms({ navigation }: WidgetListProps, signal: AbortSignal) {
  type Program = { programId: number; name: string; description?: string; imageUrl?: string };
  const programs = await get<Program[]>('api/program/getProgramsForLearner', signal);
  const items = objectsIn(programs).map(({ programId, name: title, description, imageUrl }) => {
    const skillList = { key: MaxedSingleWidgetViewKeys.SKILLS, title, programId };
    const onPress = () => navigateTo(navigation, RouteNames.MAXED_SINGLE_WIDGET_VIEW, skillList);
    return { id: programId, title, detail: description, picture: imageUrl, onPress };
  });
  return all(items.sort(byTitle));
}

export async function firstTeams({ navigation, membershipStatus }: TeamListProps, signal: AbortSignal) {
  type Team = { teamId: number; teamName: string; teamDescription?: string; teamImageUrl?: string };
  const path = `api/teams?searchText=&offset=0&limit=${PAGE_SIZE}&teamMembershipStatus=${membershipStatus}`;
  const { teams, totalTeamCount } = await get<{ teams: Team[]; totalTeamCount: number }>(path, signal);
  const items = objectsIn(teams).map(({ teamId, teamName: title, teamDescription, teamImageUrl }) => ({
    id: teamId,
    title,
    detail: teamDescription,
    picture: teamImageUrl,
    onPress: () => navigateTo(navigation, RouteNames.TEAM_VIEW, { teamId, title }),
  }));
  return { items, count: totalTeamCount };
}
