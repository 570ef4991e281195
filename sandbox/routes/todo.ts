import { isHeld, learnerModuleAnswer, learnerModules, type LearnerModule } from '../records/enrolments';
import { ModuleTypes } from '../records/modules';
import { refuse } from '../server/failures';
import { pageOf } from '../server/paging';
import { routeGroup } from '../server/routeGroup';

type Query = Record<string, string | undefined>;
type Comparison = (a: LearnerModule, b: LearnerModule) => number;

export const todo = routeGroup();

todo.get('/api/module/getPagedToDoList', (c) => {
  const query: Query = c.req.query();
  const comparison = sorts.get(query.sortBy ?? '') ?? refuse(400, `There is no sort "${query.sortBy}".`);
  const pending = learnerModules(c.var.records, c.var.user).filter(isPending);
  const found = pending.filter((module) => isWanted(module, query)).sort(comparison);
  const ofType = (type: number) => found.filter(({ moduleType }) => moduleType === type);
  const listed = query.moduleType ? ofType(Number(query.moduleType)) : found;

  return c.json({
    pendingModules: pageOf(listed, query).map(learnerModuleAnswer),
    totalCount: pending.length,
    filteredCount: listed.length,
    filtersApplicable: offeredFilters(pending),
    selfPacedModuleCount: ofType(ModuleTypes.SELFPACED).length,
    liveModuleCount: ofType(ModuleTypes.LIVE).length,
    moocModuleCount: ofType(ModuleTypes.MOOC).length,
    iltModuleCount: ofType(ModuleTypes.CLASSROOM).length,
  });
});

/** The completed modules; with `getCompletedModules=false`, all that the learner is enrolled in. */
todo.get('/api/module/getCompletedModulesDetail', (c) => {
  const wantsAll = c.req.query('getCompletedModules') === 'false';
  const listed = learnerModules(c.var.records, c.var.user).filter(
    ({ completedOn }) => wantsAll || completedOn,
  );
  return c.json(listed.map(learnerModuleAnswer));
});

/** On-the-job training has a list of its own. */
const isPending = (module: LearnerModule) =>
  !module.completedOn && !isHeld(module) && module.moduleType !== ModuleTypes.OJT;

/** Modules without the date come last, whichever way the others run. */
const byDate =
  (field: 'completionDueDate' | 'enrolledOn' | 'lastAccessedOn', direction: 1 | -1): Comparison =>
  ({ [field]: a }, { [field]: b }) =>
    a && b ? direction * a.localeCompare(b) : Number(!a) - Number(!b);

const byImportance: Comparison = (a, b) =>
  Number(b.isMandatory) - Number(a.isMandatory) || byDate('completionDueDate', 1)(a, b);

const sorts = new Map<string, Comparison>([
  ['', byImportance],
  ['null', byImportance],
  ['dueDate', byDate('completionDueDate', 1)],
  ['dueDateDesc', byDate('completionDueDate', -1)],
  ['enrollmentDate', byDate('enrolledOn', 1)],
  ['enrollmentDateDesc', byDate('enrolledOn', -1)],
  ['recentlyAccessed', byDate('lastAccessedOn', -1)],
]);

const statusNames = ['Not Started', 'In Progress'] as const;
const statusOf = (module: LearnerModule) => (module.completionPercentage > 0 ? 1 : 0);

function isWanted(
  module: LearnerModule,
  { searchText = '', status, skills, forSkills, excludeSkills }: Query,
) {
  const lists = (values: string | undefined, value: number) => values?.split(',').includes(String(value));
  return (
    module.name.toLowerCase().includes(searchText.trim().toLowerCase()) &&
    (lists(status, statusOf(module)) ?? true) &&
    (lists(skills, module.skillId) ?? true) &&
    (lists(forSkills, module.skillId) ?? true) &&
    !lists(excludeSkills, module.skillId)
  );
}

function offeredFilters(modules: LearnerModule[]) {
  const section = (filterSection: string, valueOf: (module: LearnerModule) => [number, string]) =>
    [...new Map(modules.map(valueOf))].map(([filterValueId, filterName]) => ({
      filterSection,
      filterValueId,
      filterName,
    }));
  return [
    ...section('skills', (module) => [module.skillId, module.skillName]),
    ...section('status', (module) => [statusOf(module), statusNames[statusOf(module)]]),
  ];
}
