/*
 * Answers questions about a module's content and versions without asking for an enrolment. Most
 * routes find the module and pass it to a helper that shapes the answer. The exploration route
 * does more: it reports withdrawn modules and can add the batch of an invitation.
 */
import { batchAnswer } from '../../records/batches';
import { activitiesAnswer, explorationAnswer, summaryAnswer, versionsOf } from '../../records/moduleAnswers';
import { checkedQuery, FLAG, WHOLE } from '../../server/checkedQuery';
import { jsonList } from '../../server/failures';
import { moduleOf } from '../../server/lookUps';
import { routeGroup } from '../../server/routeGroup';
import { Refusals } from './container';

/** What anybody in the organisation may read of a module, enrolled or not. */
export const details = routeGroup();

details.get('/api/module/getSharedModuleForExploration/:id', (c) => {
  const { records, user } = c.var;
  // The mere presence of toPreview selects the preview, even with the value false, and batchId is
  // then checked too.
  const isPreview = c.req.query('toPreview') !== undefined;
  checkedQuery<string>(c, isPreview ? { toPreview: FLAG, batchId: WHOLE } : { isJourneyMode: FLAG });
  const module = moduleOf(c, c.req.param('id'));
  if (module.isWithdrawn) return c.json({ errorCode: Refusals.NOT_ACCESSIBLE });
  // Without a batchId the number is NaN, which equals nothing, so no batch is found. A batch of
  // another module is ignored.
  const batch = records.batches.find(
    ({ batchId, moduleId }) => batchId === Number(c.req.query('batchId')) && moduleId === module.moduleId,
  );
  return c.json({
    moduleData: {
      ...explorationAnswer(records, user, module),
      moduleId: module.idAtPartner ?? module.moduleId,
    },
    ...(batch && { invitedBatch: batchAnswer(records, batch) }),
  });
});

details.get('/api/module/getModuleDetailsSummaryForVuzuvEruvir/:id', (c) =>
  c.json(summaryAnswer(moduleOf(c, c.req.param('id')))),
);

details.get('/api/module/:id{[0-9]+}/versions', (c) => {
  checkedQuery(c, { isLearnerSearchView: FLAG });
  return c.json(versionsOf(c.var.records, moduleOf(c, c.req.param('id'))));
});

details.post('/api/module/getModulesDescription', async (c) => {
  // Answers come in the order of the records, not of the request. Unknown ids are skipped and
  // repeated ones answered once.
  const ids = await jsonList<number>(c);
  return c.json(
    c.var.records.modules
      .filter(({ moduleId }) => ids.includes(moduleId))
      .map(({ moduleId, about, description }) => ({ moduleId, description: about ?? description })),
  );
});

details.get('/api/activity/getActivitiesUnderModuleForLearner/:id', (c) =>
  c.json(activitiesAnswer(c.var.records, c.var.user, moduleOf(c, c.req.param('id')))),
);
