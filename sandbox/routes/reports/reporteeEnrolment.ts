/*
 * Lets a manager see which of their own people are enrolled in a module and enrol a learner in it,
 * with or without a batch. The list and the two posts share the same records, so a person enrolled
 * through a post shows as enrolled when the list is next read. Both posts check the body, look up
 * the module, check the learner and then push the enrolment, in that order, so that a refusal on
 * the way leaves the records as they were.
 */
import { fieldValuesOf } from '../../records/fieldValues';
import { ModuleTypes, newestIdOf } from '../../records/modules';
import { pushInto } from '../../records/pushedEnrolments';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { moduleOf, reporteesOf } from '../../server/lookUps';
import { routeGroup } from '../../server/routeGroup';
import { batchOf } from '../classrooms/batchOf';
import { isOneId, requireOwnLearner } from '../modules/ownLearner';

/** A manager enrols their own people. */
export const reporteeEnrolment = routeGroup();

/** In the values of every field that people can be found by. Every answer is a text. */
reporteeEnrolment.get('/api/module/getReporteesForModuleEnrollment/:id', (c) => {
  const { records } = c.var;
  const moduleId = newestIdOf(moduleOf(c, c.req.param('id')));
  const batchId = Number(checkedQuery(c, { batchId: WHOLE }).batchId);
  // A batchId of 0 takes an enrolment in any batch of the module. With batchId 5, somebody
  // enrolled in batch 7 still reads 'False'.
  const isEnrolled = (id: number) =>
    records.enrolments.some(
      (each) =>
        each.userId === id && each.moduleId === moduleId && (batchId === 0 || each.batchId === batchId),
    );
  return c.json({
    reporteeList: reporteesOf(c).map((user) => ({
      userId: String(user.userId),
      userName: user.userName,
      userFullName: `${user.firstName} ${user.lastName}`,
      isAlreadyEnrolled: isEnrolled(user.userId) ? 'True' : 'False',
      ...fieldValuesOf(records, user),
    })),
  });
});

reporteeEnrolment.get('/api/module/getOrganizationMetaFields', (c) =>
  c.json(
    c.var.records.userDefinedFields.map(({ fieldId, fieldName, allowedValues }) => ({
      fieldId,
      fieldName,
      allowedValues,
    })),
  ),
);

reporteeEnrolment.post('/api/module/publishToReportees', async (c) => {
  const body = await checkedBody(c, { moduleId: is.whole, selectedLearnerIds: isOneId });
  const module = moduleOf(c, body.moduleId);
  if (module.moduleType !== ModuleTypes.SELFPACED && module.moduleType !== ModuleTypes.MOOC)
    refuse(400, 'This module is of another kind.');
  // The learner is checked while the arguments are evaluated, so a refusal comes before pushInto
  // runs.
  pushInto(c.var.records, requireOwnLearner(c, body.selectedLearnerIds, module.moduleId), module);
  return c.json(true);
});

reporteeEnrolment.post('/api/module/enrollMyReporteesToClassRoomModule', async (c) => {
  const body = await checkedBody(c, {
    moduleId: is.whole,
    batchId: is.whole,
    selectedLearnerIds: isOneId,
  });
  // Both ids go into one look-up, and pushInto gets the batch as a fourth argument that the route
  // above leaves out.
  const { module, batch } = batchOf(c, body.moduleId, body.batchId);
  pushInto(c.var.records, requireOwnLearner(c, body.selectedLearnerIds, module.moduleId), module, batch);
  return c.json(true);
});
