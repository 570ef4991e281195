import { fetchSkills } from '@/components/views/home/fetchSkills';
import type {
  SkillListProps,
  TeamListProps,
  TodoListProps,
  WidgetListProps,
} from '@/components/views/home/homeSlots';
import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import { LearnerModule, type LearnerModuleJson } from '@/models/module/LearnerModule';
import { navigateModuleItemToModule } from '@/models/module/ModuleNavigation';

import { moduleItem, skillItem, type StandInItem } from './standInItems';

/** The first items of a list, and how many it has in all. */
export interface FirstItems {
  items: StandInItem[];
  count: number;
}

const PAGE_SIZE = 20;

const get = <Answer>(path: string, signal: AbortSignal, isOfflineEnabled = false) =>
  requestJson<Answer>(AppConfig.getApiUrl(path), { signal, isOfflineEnabled });
const all = (items: StandInItem[]) => ({ items, count: items.length });
const byTitle = (a: StandInItem, b: StandInItem) => a.title.localeCompare(b.title);

const moduleItems = (records: LearnerModuleJson[], { navigation }: WidgetListProps) =>
  objectsIn(records)
    .map((record) => new LearnerModule(record))
    .map((module) => moduleItem(module, () => navigateModuleItemToModule(module, navigation)));

export async function firstPendingModules(list: TodoListProps, signal: AbortSignal): Promise<FirstItems> {
  const skills = encodeURI(String(list.customTodoSkills ?? ''));
  const restriction = list.customtodo ? 'forSkills' : list.hasCustomTodo && 'excludeSkills';
  const only = restriction && skills ? `&${restriction}=${skills}` : '';
  const path = `api/module/getPagedToDoList?limit=${PAGE_SIZE}&offset=0&sortBy=&searchText=${only}`;
  const page = await get<{ pendingModules: LearnerModuleJson[]; filteredCount: number }>(path, signal, true);
  return { items: moduleItems(page.pendingModules, list), count: page.filteredCount };
}

export async function completedModules(list: WidgetListProps, signal: AbortSignal) {
  const records = await get<LearnerModuleJson[]>('api/module/getCompletedModulesDetail', signal);
  return all(moduleItems(records, list));
}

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
