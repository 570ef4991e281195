/*
 * Answers one page of a learner's unfinished modules, together with counts and the filters on
 * offer. The modules are narrowed in stages: pending ones of this list, those that pass the search
 * and filters, and last those of the type asked for. Each count belongs to one stage, so moving a
 * filter from one stage to another changes the numbers. The sections table serves both to match
 * filters and to offer them, which keeps their ids in agreement.
 */
import { rangesOf } from '../records/dateRanges';
import { isHeld, learnerModules, listedAnswer, type LearnerModule } from '../records/enrolments';
import { ModuleTypes } from '../records/modules';
import { moduleSorts } from '../records/moduleSorts';
import { skills } from '../records/skills';
import { refuse } from '../server/failures';
import { pageOf } from '../server/paging';
import { routeGroup } from '../server/routeGroup';

type Query = Record<string, string | undefined>;

export const todo = routeGroup();

todo.get('/api/module/getPagedToDoList', (c) => {
  const query: Query = c.req.query();
  // Without sortBy the empty string is looked up, so moduleSorts needs an entry under it for such
  // requests to be answered.
  const comparison =
    moduleSorts.get(query.sortBy ?? '') ?? refuse(400, `There is no sort "${query.sortBy}".`);
  const pending = learnerModules(c.var.records, c.var.user).filter(
    (module) => isPending(module) && belongsToList(module, query),
  );
  // filter makes a new array, so sorting in place leaves pending in its own order.
  const found = pending.filter((module) => isWanted(module, query)).sort(comparison);
  const ofType = (type: number) => found.filter(({ moduleType }) => moduleType === type);
  const listed = query.moduleType ? ofType(Number(query.moduleType)) : found;

  return c.json({
    pendingModules: pageOf(listed, query).map(listedAnswer),
    totalCount: pending.length,
    filteredCount: listed.length,
    filtersApplicable: offeredFilters(pending),
    selfPacedModuleCount: ofType(ModuleTypes.SELFPACED).length,
    liveModuleCount: ofType(ModuleTypes.LIVE).length,
    moocModuleCount: ofType(ModuleTypes.MOOC).length,
    iltModuleCount: ofType(ModuleTypes.CLASSROOM).length,
  });
});

/** On-the-job training has a list of its own. */
const isPending = (module: LearnerModule) =>
  !module.completedOn && !isHeld(module) && module.moduleType !== ModuleTypes.OJT;

/**
 * A module carries its program's name, while the filter works with ids, so this leads from one to
 * the other. A name that isn't found gets 0.
 */
const programIds = new Map(Object.values(skills).map((skill) => [skill.programName, skill.programId]));

/** Under each section, the values that a module answers to, with their names. */
const sections: Record<string, (module: LearnerModule) => [id: number, name: string][]> = {
  moduleProvider: ({ moocPartnerId, moocCourseProviderName }) =>
    moocPartnerId && moocCourseProviderName ? [[moocPartnerId, moocCourseProviderName]] : [[0, 'Acme']],
  programs: ({ programName }) => [[programIds.get(programName) ?? 0, programName]],
  skills: ({ skillId, skillName }) => [[skillId, skillName]],
  // Any progress at all counts: 1 percent gives id 1, and 0 percent gives id 0.
  status: ({ completionPercentage }) => [completionPercentage > 0 ? [1, 'In Progress'] : [0, 'Not Started']],
  enrolledDate: ({ enrolledOn }) => rangesOf('enrolledDate', enrolledOn),
  dueDate: ({ completionDueDate }) => rangesOf('dueDate', completionDueDate),
  moduleType: ({ moduleType }) => [[moduleType, String(moduleType)]],
};

/**
 * Three answers are possible: undefined when the parameter is absent, otherwise true or false.
 * belongsToList needs the difference, as no forSkills lets each skill pass while an empty one lets
 * none pass: '' splits into [''], which equals no number. With "11,12" the skill 12 gives true.
 */
const lists = (values: string | undefined, value: number) => values?.split(',').includes(String(value));

/** A custom to-do list, and the general one beside it, count and offer only what is theirs. */
const belongsToList = ({ skillId }: LearnerModule, { forSkills, excludeSkills }: Query) =>
  (lists(forSkills, skillId) ?? true) && !lists(excludeSkills, skillId);

/** The type is left to the caller: the counts are of every type. */
function isWanted(module: LearnerModule, { searchText = '', moduleType, ...filters }: Query) {
  // Sections are joined by "and", the ids within one by "or": status=1&dueDate=-1,10 wants a
  // started module in either of two ranges. Because moduleType is taken out of filters, its
  // section finds undefined here and lets the module pass.
  return (
    module.name.toLowerCase().includes(searchText.trim().toLowerCase()) &&
    Object.entries(sections).every(
      ([section, valuesOf]) =>
        filters[section] === undefined || valuesOf(module).some(([id]) => lists(filters[section], id)),
    )
  );
}

/**
 * The Map keeps one entry for each id, so a value shared by many modules is offered once. Within a
 * section the ids go upwards.
 */
const offeredFilters = (modules: LearnerModule[]) =>
  Object.entries(sections).flatMap(([filterSection, valuesOf]) =>
    [...new Map(modules.flatMap(valuesOf))]
      .sort(([one], [other]) => one - other)
      .map(([filterValueId, filterName]) => ({ filterSection, filterValueId, filterName })),
  );
