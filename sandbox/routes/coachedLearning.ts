import { availableMode, batchInfo, Modes } from '../records/batches';
import { ownAnswer } from '../records/moduleAnswers';
import { ModuleTypes } from '../records/modules';
import { resetProgress } from '../records/resetProgress';
import { checkedBody, is } from '../server/checkedBody';
import { checkedQuery, WHOLE } from '../server/checkedQuery';
import { refuse } from '../server/failures';
import { moduleOf } from '../server/lookUps';
import { routeGroup } from '../server/routeGroup';
import { requireColleague } from './metrics';

/** What a coach or a coachee needs to know, and may change, about the modules of a coaching. */
export const coachedLearning = routeGroup();

/** Modules as they stand for one learner. Whoever has no batch yet gets the first that is open. */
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
      .map((module) => {
        const answer = ownAnswer(records, learner, module);
        const batch =
          module.moduleType === ModuleTypes.CLASSROOM && !answer.enrolledAlready
            ? records.batches.find(
                (each) =>
                  each.moduleId === module.moduleId && availableMode(records, each) === Modes.CONFIRMED,
              )
            : undefined;
        return batch ? { ...answer, batchInfo: batchInfo(batch) } : answer;
      }),
  );
});

coachedLearning.post('/api/module/resetUsersModuleProgress', async (c) => {
  const { moduleId, userIds } = await checkedBody(c, { moduleId: is.whole, userIds: is.list });
  const people = userIds.map((id) => requireColleague(c, id).userId);
  if (!people.length) refuse(400, 'Nobody is named.');
  resetProgress(c.var.records, moduleOf(c, moduleId), people);
  return c.json(true);
});
