import { elsewhere } from '../../records/addresses';
import { isHeld } from '../../records/enrolments';
import { classicSession, recordingIdOf } from '../../records/liveSessions';
import { ModuleTypes } from '../../records/modules';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { enrolmentOf, moduleOf } from '../../server/lookUps';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { routeGroup } from '../../server/routeGroup';

/** Where a partner's course and a live class are found. */
export const hosted = routeGroup();

hosted.get('/api/mooc/url/:id{[0-9]+}', (c) => {
  const { moduleId, moduleType, enrollmentUrl } = moduleOf(c, c.req.param('id'));
  if (moduleType !== ModuleTypes.MOOC) refuse(400, "This is no partner's course.");
  enrolmentOf(c, moduleId);
  return c.json({ redirectUrl: enrollmentUrl });
});

/** The classic class is a page that is handed its session. Once over, it has an address only if it was recorded. */
hosted.get('/api/module/getJoinUrlByModuleId', (c) => {
  const module = moduleOf(c, checkedQuery(c, { moduleId: WHOLE }).moduleId);
  if (module.moduleType !== ModuleTypes.LIVE) refuse(400, 'This is no live module.');
  enrolmentOf(c, module.moduleId);
  const classic = classicSession(module);
  const page = classic
    ? `${OWN_ADDRESS}/pages/live/joinsession.html?q=${btoa(JSON.stringify({ ...classic, userId: c.var.user.userId }))}`
    : elsewhere(module.name);
  return c.json({ liveClassUrl: isHeld(module) && !recordingIdOf(module) ? '' : page });
});

hosted.get('/api/lessonplanning/joinClass/:lessonId{[0-9]+}', (c) => {
  const lessonId = Number(c.req.param('lessonId'));
  const module =
    c.var.records.modules.find((each) => each.lessonId === lessonId) ?? refuse(404, 'No such lesson.');
  enrolmentOf(c, module.moduleId).isAttended = true;
  return c.json(true);
});
