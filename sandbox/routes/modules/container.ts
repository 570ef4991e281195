/*
 * Opens a module for a learner, or says why it stays shut. The main route first settles whether
 * the request fits the module at all, and failures there are HTTP errors. It then asks refusalOf
 * for a reason that concerns the learner, which is sent as an ordinary answer with an errorCode.
 * Without such a reason the module and its activities follow. Two smaller routes read the points
 * earned and mark a course as begun.
 */
import { isNominated } from '../../records/batches';
import { isLocked } from '../../records/enrolments';
import { completionPointsOf } from '../../records/learnerFigures';
import type { Records } from '../../records/makeRecords';
import { explorationAnswer, moduleWithActivitiesAnswer, placeIn } from '../../records/moduleAnswers';
import { isHosted, ModuleTypes, type Module } from '../../records/modules';
import type { User } from '../../records/users';
import { checkedQuery, FLAG, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { enrolmentOf, moduleOf } from '../../server/lookUps';
import { routeGroup } from '../../server/routeGroup';

export const Refusals = {
  NOT_ENROLLED: 1,
  NOT_ACCESSIBLE: 2,
  PREREQUISITES: 3,
  WAITING: 4,
  OVERDUE: 5,
} as const;

export const container = routeGroup();

container.get('/api/activity/getModuleWithActivitiesForLearner/:id/:context', (c) => {
  const { records, user } = c.var;
  const { id, context } = c.req.param();
  const module =
    records.modules.find(({ moduleId }) => moduleId === Number(id)) ??
    refuse(400, 'This module has been deleted.');
  // A classroom opens in two contexts and any other module in one. They are compared as text
  // because they come from the path.
  const contexts = module.moduleType === ModuleTypes.CLASSROOM ? ['0', '2'] : ['2'];
  if (!contexts.includes(context)) refuse(403, "This module isn't open in this context.");
  // The screen of a classroom asks without it.
  const isClassroomScreen =
    module.moduleType === ModuleTypes.CLASSROOM && context === '2' && !c.req.query('isHostedModule');
  // For the classroom screen the flag is taken to be false, so the check below still runs and a
  // hosted classroom gets its 404.
  const { isHostedModule } = isClassroomScreen
    ? { isHostedModule: 'false' }
    : checkedQuery(c, { isHostedModule: FLAG });
  if (isHostedModule !== String(isHosted(module))) refuse(404, 'No such module: is it hosted or not?');

  return c.json(refusalOf(records, user, module) ?? moduleWithActivitiesAnswer(records, user, module));
});

/** These travel with the status 200. */
function refusalOf(records: Records, user: User, module: Module) {
  // The first reason that applies wins, so the order matters: a withdrawn module is reported as
  // such even to somebody who is also on the waitlist or overdue.
  const own = placeIn(records, user, module);
  if (module.isWithdrawn) return { errorCode: Refusals.NOT_ACCESSIBLE };
  if (!own || isNominated(own, own.batch))
    return {
      errorCode: Refusals.NOT_ENROLLED,
      isHostedModule: isHosted(module),
      moduleData: explorationAnswer(records, user, module),
    };
  if (own.isInWaitlist) return { errorCode: Refusals.WAITING };
  if (isLocked(own)) return { errorCode: Refusals.OVERDUE, dueDate: own.completionDueDate };

  // Pending prerequisites are looked up in the records, so one that has no module there is left
  // out. If none remains, the module opens.
  const prerequisiteModules = records.modules
    .filter(({ moduleId }) => own.preRequisiteModules?.some((pending) => pending.moduleId === moduleId))
    .map(({ moduleId, moduleType, name }) => ({ moduleId, moduleType, name }));
  return prerequisiteModules.length ? { errorCode: Refusals.PREREQUISITES, prerequisiteModules } : undefined;
}

container.get('/api/module/getPointsEarnedForModule', (c) =>
  c.json(completionPointsOf(enrolmentOf(c, checkedQuery(c, { moduleId: WHOLE }).moduleId))),
);

/** One per cent marks a partner's course as begun. */
container.get('/api/myJourney/updateCompletionProgress', (c) => {
  const { moduleId, moduleType } = moduleOf(c, checkedQuery(c, { moduleId: WHOLE }).moduleId);
  if (moduleType !== ModuleTypes.MOOC) refuse(400, "This is no partner's course.");
  // Only a missing or zero percentage becomes 1, so a learner at 40 stays at 40.
  enrolmentOf(c, moduleId).completionPercentage ||= 1;
  return c.json(true);
});
