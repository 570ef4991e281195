import type { SortOption } from '@/components/filters/SortOption';
import { texts } from '@/language/texts';
import { SORT_ORDER_TYPES, type SortOrder } from '@/models/codes/sortKeys';
import type { ModuleAnalytics } from '@/models/people/moduleAnalytics';

const SORT_VALUES = {
  skillName: ({ skillName }) => skillName?.toLowerCase(),
  moduleName: ({ moduleName }) => moduleName?.toLowerCase(),
  enrolledOn: ({ enrolledOn }) => enrolledOn,
  completedOn: ({ completedOn }) => completedOn,
  completionLevel: ({ completionLevel }) => completionLevel,
  leaderBoardPointToOrder: ({ leaderBoardPoint }) => Number(leaderBoardPoint ?? 0),
} satisfies Record<string, (module: ModuleAnalytics) => string | number | null | undefined>;

export type UserModuleSortKey = keyof typeof SORT_VALUES;

/** Equal modules keep their order in both directions; one without the value counts as the least. */
export function sortModules(modules: ModuleAnalytics[], by: UserModuleSortKey, order: SortOrder) {
  const direction = order === SORT_ORDER_TYPES.ASCENDING ? 1 : -1;
  return modules
    .map((module) => ({ module, value: SORT_VALUES[by](module) ?? '' }))
    .sort((a, b) => (a.value === b.value ? 0 : a.value < b.value ? -direction : direction))
    .map(({ module }) => module);
}

export function sortOptions(hasPoints: boolean): SortOption<UserModuleSortKey>[] {
  const { filter } = texts();
  const option = (key: UserModuleSortKey, display: string) => ({
    key,
    display,
    order: SORT_ORDER_TYPES.DESCENDING,
  });
  return [
    option('skillName', filter.conditionalSkillName),
    option('moduleName', filter.moduleName),
    option('enrolledOn', filter.enrollmentDate),
    option('completedOn', filter.completedDate),
    option('completionLevel', filter.completionLevel),
    ...(hasPoints ? [option('leaderBoardPointToOrder', filter.pointsEarned)] : []),
  ];
}
