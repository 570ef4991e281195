import { catalogueAnswer, isHeld, learnerModules, listedAnswer } from '../records/enrolments';
import { ModuleTypes } from '../records/modules';
import { checkedBody, is } from '../server/checkedBody';
import { checkedQuery, FILLED, WHOLE } from '../server/checkedQuery';
import { refuse } from '../server/failures';
import { routeGroup } from '../server/routeGroup';

/** The list behind the dashboard entry "customModulesCount1": a search of the organisation's own server. */
export const customLists = routeGroup();

const isIdList = (value: unknown): value is number[] => Array.isArray(value) && value.every(is.number);

customLists.post('/api/module/getCuratedModules', async (c) => {
  const { skillIds, pageSize, skipCount } = await checkedBody(c, {
    skillIds: isIdList,
    pageSize: is.number,
    skipCount: is.number,
    stringParameter: is.text,
  });
  const found = catalogueAnswer(c.var.records, c.var.user).filter(
    ({ skillId, moduleType }) => skillIds.includes(skillId) && moduleType !== ModuleTypes.OJT,
  );
  return c.json({ results: found.slice(skipCount, skipCount + pageSize), totalRecordsCount: found.length });
});

/** The list behind "customModulesCount2": the HR system's, which knows the learner by the header `userToken`. */
export const outsideCustomLists = routeGroup();

/** HR has kinds of its own, and knows nothing else of them. */
const APPRENTICESHIP = { moduleId: 90017, moduleType: 21, name: 'Apprenticeship, Second Year' };

outsideCustomLists.get('/hr/learning/assigned', (c) => {
  const { records } = c.var;
  const query = checkedQuery(c, { userId: WHOLE, dbPointer: FILLED, plan: /^compliance$/ });
  const { user } =
    records.sessions.find(
      ({ accessToken, state }) => accessToken === c.req.header('userToken') && state === 'running',
    ) ?? refuse(403, 'The userToken is missing or wrong.');
  if (user.userId !== Number(query.userId) || query.dbPointer !== records.organisation.dbPointer)
    refuse(403, "This is somebody else's list.");

  const pending = learnerModules(records, user).filter(
    (module) =>
      module.isMandatory && !module.completedOn && !isHeld(module) && module.moduleType !== ModuleTypes.OJT,
  );
  const pendingModules = [APPRENTICESHIP, ...pending.map(listedAnswer)];
  return c.json({ pendingModules, totalCount: pendingModules.length });
});
