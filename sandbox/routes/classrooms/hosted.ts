import { isHeld } from '../../records/enrolments';
import { joinAddress, recordingIdOf } from '../../records/liveSessions';
import { ModuleTypes } from '../../records/modules';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { enrolmentOf, moduleOf } from '../../server/lookUps';
import { routeGroup } from '../../server/routeGroup';

/** Where a partner's course and a live class are found. */
export const hosted = routeGroup();

hosted.get('/api/mooc/url/:id{[0-9]+}', (c) => {
  const { moduleId, moduleType, enrollmentUrl } = moduleOf(c, c.req.param('id'));
  if (moduleType !== ModuleTypes.MOOC) refuse(400, "This is no partner's course.");
  enrolmentOf(c, moduleId);
  return c.json({ redirectUrl: enrollmentUrl });
});

/** Once over, a class has an address only if it was recorded. */
hosted.get('/api/module/getJoinUrlByModuleId', (c) => {
  const module = moduleOf(c, checkedQuery(c, { moduleId: WHOLE }).moduleId);
  if (module.moduleType !== ModuleTypes.LIVE) refuse(400, 'This is no live module.');
  enrolmentOf(c, module.moduleId);
  const isGone = isHeld(module) && !recordingIdOf(module);
  return c.json({ liveClassUrl: isGone ? '' : joinAddress(module, c.var.user) });
});

hosted.get('/api/lessonplanning/joinClass/:lessonId{[0-9]+}', (c) => {
  const lessonId = Number(c.req.param('lessonId'));
  const module =
    c.var.records.modules.find((each) => each.lessonId === lessonId) ?? refuse(404, 'No such lesson.');
  enrolmentOf(c, module.moduleId).isAttended = true;
  return c.json(true);
});
