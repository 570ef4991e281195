import { availableMode, batchInfo, Modes } from '../records/batches';
import type { Records } from '../records/makeRecords';
import { ownAnswer } from '../records/moduleAnswers';
import { type Module, ModuleTypes } from '../records/modules';
import { resetProgress } from '../records/resetProgress';
import type { User } from '../records/users';
import { checkedBody, is } from '../server/checkedBody';
import { checkedQuery, WHOLE } from '../server/checkedQuery';
import { refuse } from '../server/failures';
import { moduleOf } from '../server/lookUps';
import { routeGroup } from '../server/routeGroup';
import { requireColleague } from './metrics';

/** What a coach or a coachee needs to know, and may change, about the modules of a coaching. */
export const coachedLearning = routeGroup();

/** A module as it stands for one learner. Whoever has no batch yet gets the first that is open. */
function standingOf(records: Records, learner: User, module: Module) {
  const answer = ownAnswer(records, learner, module);
  const openBatch =
    module.moduleType === ModuleTypes.CLASSROOM && !answer.enrolledAlready
      ? records.batches.find(
          (each) => each.moduleId === module.moduleId && availableMode(records, each) === Modes.CONFIRMED,
        )
      : undefined;
  return {
    moduleId: module.moduleId,
    name: module.name,
    moduleType: module.moduleType,
    moduleImageUrl: module.moduleImageUrl ?? null,
    providerMeta: null,
    skillId: module.skillId,
    skillName: module.skillName,
    activityCount: module.activityCount,
    estimatedTime: module.estimatedTime,
    isEnrolledAlready: answer.isEnrolledAlready,
    completionPercentage: 'completionPercentage' in answer ? answer.completionPercentage : 0,
    isComplete: 'isComplete' in answer && answer.isComplete,
    batchInfo: openBatch ? batchInfo(openBatch) : 'batchInfo' in answer ? answer.batchInfo : null,
  };
}

coachedLearning.get('/api/module', (c) => {
  const { records } = c.var;
  const learner = requireColleague(
    c,
    checkedQuery(c, { isForLearner: /^true$/, learnerId: WHOLE }).learnerId,
  );
  const ids = c.req.queries('moduleIds') ?? [];
  if (!ids.every((id) => WHOLE.test(id))) refuse(400, 'Each moduleIds must be one number.');
  return c.json(
    records.modules
      .filter(({ moduleId }) => ids.includes(String(moduleId)))
      .map((module) => standingOf(records, learner, module)),
  );
});

coachedLearning.post('/api/module/resetUsersModuleProgress', async (c) => {
  const { moduleId, userIds } = await checkedBody(c, { moduleId: is.whole, userIds: is.list });
  const people = userIds.map((id) => requireColleague(c, id).userId);
  if (!people.length) refuse(400, 'Nobody is named.');
  resetProgress(c.var.records, moduleOf(c, moduleId), people);
  return c.json(true);
});
