import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { objectsIn } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { LearnerModule, type LearnerModuleJson } from '@/models/module/LearnerModule';
import { Module } from '@/models/module/Module';
import { getAllProviders } from '@/models/partners/getAllProviders';

import { getFilterCategories, type SelectedFilterSections, type TodoApplicableFilter } from './todoFilters';
import { getSortByValueForApi, getSortOptions } from './todoSort';

/** The types that have a tab, in the order of the tabs, each with the field that counts it. */
export const TODO_TYPES = [
  { moduleType: ModuleTypes.SELFPACED, countField: 'selfPacedModuleCount' },
  { moduleType: ModuleTypes.LIVE, countField: 'liveModuleCount' },
  { moduleType: ModuleTypes.MOOC, countField: 'moocModuleCount' },
  { moduleType: ModuleTypes.CLASSROOM, countField: 'iltModuleCount' },
] as const;

export type ModuleTypeCounts = Record<(typeof TODO_TYPES)[number]['countField'], number>;

export interface TodoListPage<Item = LearnerModule> extends ModuleTypeCounts {
  pendingModules: Item[];
  /** Of every type together. */
  totalCount: number;
  /** Of those that match the filters. */
  filteredCount: number;
  filtersApplicable: TodoApplicableFilter[];
}

/** A dashboard can split the list in two: a custom one for some skills, and a general one for the rest. */
export interface CustomTodo {
  /** This list is the custom one. */
  customtodo?: boolean;
  /** This list is the general one beside a custom one. */
  hasCustomTodo?: boolean;
  /** Skill ids: a list, or from a link a text with commas. */
  customTodoSkills?: unknown;
}

export interface TodoQuery extends CustomTodo {
  limit: number;
  offset: number;
  sortBy: string;
  order?: string;
  searchText?: string;
  filters?: SelectedFilterSections;
  /** Every type without it. */
  moduleType?: number;
}

async function fetchTodoListByModuleType(query: TodoQuery, signal?: AbortSignal): Promise<TodoListPage> {
  const [answer] = await Promise.all([
    requestJson<TodoListPage<LearnerModuleJson> | null>(addressOf(query), { signal }),
    // The partners decide which courses play inside the app. Without them the modules still show.
    getAllProviders().catch(emptyFn),
  ]);
  // Taken for an empty list, it would tell the learner that nothing is due.
  if (!Array.isArray(answer?.pendingModules)) throw new RequestError('unreadable');

  return {
    ...answer,
    pendingModules: objectsIn(answer.pendingModules).map((record) => new LearnerModule(record)),
    filtersApplicable: objectsIn(answer.filtersApplicable),
  };
}

function addressOf({ limit, offset, searchText = '', filters = {}, moduleType, ...query }: TodoQuery) {
  const sortBy = encodeURIComponent(String(getSortByValueForApi(query.sortBy, query.order)));
  const search = encodeURIComponent(searchText);
  const sections = Object.entries(filters).map(([section, values]) => listParam(section, values));
  const address = AppConfig.getApiUrl(
    `api/module/getPagedToDoList?limit=${limit}&offset=${offset}&sortBy=${sortBy}&searchText=${search}` +
      sections.join('') +
      getCustomTodoParams(query),
  );
  return moduleType ? `${address}&moduleType=${moduleType}` : address;
}

/** The commas stay as they are; an "&" in a value must not begin another parameter. */
const listParam = (name: string, values: string) =>
  `&${encodeURIComponent(name)}=${values.split(',').map(encodeURIComponent).join(',')}`;

function getCustomTodoParams({ customtodo, hasCustomTodo, customTodoSkills }: CustomTodo) {
  if (!customtodo && !hasCustomTodo) return '';
  return listParam(hasCustomTodo ? 'excludeSkills' : 'forSkills', [customTodoSkills].flat().join(','));
}

function getTotalCount(moduleType: number | undefined, page: TodoListPage) {
  const type = TODO_TYPES.find((each) => each.moduleType === moduleType);
  return page[type?.countField ?? 'totalCount'];
}

/** The first tab that has pending modules. */
function getModuleAvailableTab(page: ModuleTypeCounts) {
  const type = TODO_TYPES.find(({ countField }) => page[countField] > 0);
  return type && Module.getTabRouteName(type.moduleType);
}

/** The learner's pending modules: those enrolled in and not completed yet. */
export const TodoListApi = {
  fetchTodoListByModuleType,
  getCustomTodoParams,
  getSortByValueForApi,
  getSortOptions,
  getFilterCategories,
  getTotalCount,
  getModuleAvailableTab,
};
