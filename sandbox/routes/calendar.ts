import { batchInfo } from '../records/batches';
import { learnerModuleAnswer, learnerModules, offerAnswer } from '../records/enrolments';
import { ModuleTypes, newestIdOf, States } from '../records/modules';
import { jsonList, refuse } from '../server/failures';
import { requireSelf } from '../server/ownData';
import { routeGroup } from '../server/routeGroup';

/** What the learner has to do, and could do, by day. */
export const calendar = routeGroup();

interface Listed {
  moduleId: number;
  moduleType: number;
  name: string;
  description: string;
  skillName: string;
  metaInformation: string;
  batchInfo?: object | null;
}

/** The calendar's records tell little, and have names of their own for what other lists call `name` and `description`. */
const calendarRecord = (module: Listed, date?: string) => ({
  moduleId: module.moduleId,
  moduleType: module.moduleType,
  moduleName: module.name,
  moduleDescription: module.description,
  moduleDate: date ?? null,
  scheduledDate: (JSON.parse(module.metaInformation) as { scheduledDate?: string }).scheduledDate ?? null,
  metaInformation: module.metaInformation,
  batchInfo: module.batchInfo ?? null,
  skillName: module.skillName,
});

/** It is asked for a list of people, of whom the app names one. */
calendar.post('/api/module/getAllModulesForLearnerCalendar', async (c) => {
  const [userId, ...others] = await jsonList<number>(c);
  if (typeof userId !== 'number' || others.length) refuse(400, 'The body must be a list of one user id.');
  requireSelf(c, String(userId));
  const moduleItems = learnerModules(c.var.records, c.var.user).map((module) =>
    calendarRecord(learnerModuleAnswer(module), module.completionDueDate),
  );
  return c.json({ moduleItems });
});

/** Sessions to come, and batches that still take learners, of modules that the learner isn't enrolled in. */
calendar.get('/api/module/getUpcomingModules', (c) => {
  const { records, user } = c.var;
  const enrolledIds = new Set(learnerModules(records, user).map(({ moduleId }) => moduleId));
  const moduleItems = records.modules
    .filter((module) => !enrolledIds.has(newestIdOf(module)) && !module.isWithdrawn)
    .flatMap((module) => {
      const record = () => calendarRecord(offerAnswer(records, user, module));
      if (module.moduleType === ModuleTypes.LIVE) return module.state === States.DRAFT ? [record()] : [];
      return records.batches
        .filter(
          ({ moduleId, batchStatus }) => moduleId === module.moduleId && batchStatus !== States.COMPLETED,
        )
        .map((batch) => ({ ...record(), batchInfo: batchInfo(batch) }));
    });
  return c.json({ moduleItems });
});
