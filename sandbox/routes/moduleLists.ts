import { isHeld, learnerModules, listedAnswer } from '../records/enrolments';
import { routeGroup } from '../server/routeGroup';

/** The lists that come whole, and in no particular order. */
export const moduleLists = routeGroup();

/** The completed modules; with `getCompletedModules=false`, those that the learner has not completed. */
moduleLists.get('/api/module/getCompletedModulesDetail', (c) => {
  const wantsCompleted = c.req.query('getCompletedModules') !== 'false';
  const listed = learnerModules(c.var.records, c.var.user).filter(
    ({ completedOn }) => !!completedOn === wantsCompleted,
  );
  return c.json(listed.map(listedAnswer));
});

moduleLists.get('/api/module/getMissedModulesDetail', (c) => {
  const missed = learnerModules(c.var.records, c.var.user).filter(
    (module) => isHeld(module) && !module.completedOn,
  );
  return c.json(missed.map((module) => ({ ...listedAnswer(module), missedOn: module.publishDate })));
});
