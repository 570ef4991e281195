/*
 * Tells the app which live sessions lie ahead of a learner, translates session ids into module
 * ids, and records and reports attendance. Classic sessions and those of the hosted provider sit
 * in the same module list and are told apart by the helper that finds a session for them. Joining
 * sets isAttended on the enrolment, the field from which the attendance route works out its
 * minutes. The two routes with an id in their path share enrolledLiveModule for their checks.
 */
import type { Context } from 'hono';

import { elsewhere } from '../records/addresses';
import { isHeld, learnerModules } from '../records/enrolments';
import { classicSession, providerSession, recordingIdOf } from '../records/liveSessions';
import { ModuleTypes } from '../records/modules';
import { Providers } from '../records/partners';
import { jsonList, refuse } from '../server/failures';
import { enrolmentOf, moduleOf } from '../server/lookUps';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';

export const liveSessions = routeGroup();

liveSessions.on(
  'GET',
  ['/api/module/getLiveModuleConfig', '/api/user/getLiveSessionConfigForStudent'],
  (c) => {
    const { records, user } = c.var;
    const upcoming = learnerModules(records, user).filter(
      (module) => !isHeld(module) && !module.isInWaitlist,
    );
    // A module without a classic session yields an empty list, which flatMap drops, so the result
    // can be shorter than the input.
    const batchesOf = (modules: typeof upcoming) => modules.flatMap((module) => classicSession(module) ?? []);
    return c.json({
      apiSocketServerUrl: '',
      myBatches: batchesOf(upcoming).map(({ batchId }) => batchId),
      liveBatches: batchesOf(upcoming.filter(({ moduleId }) => records.runningSessions.has(moduleId))),
      upcomingSessions: [
        {
          providerId: Providers.LIVE_V2,
          upcomingSessionIds: upcoming.flatMap((module) => providerSession(records, module)?.sessionId ?? []),
        },
      ],
    });
  },
);

// Both answer 0 for an id that they don't know.
liveSessions.get('/api/livemodule/getModuleIdFromLessonId', (c) => {
  // Zero, a missing value and text that is no number are all falsy after Number, so they are
  // refused here and never reach the search.
  const wanted = Number(c.req.query('moduleLessonId')) || refuse(400, 'moduleLessonId must be a number.');
  return c.json(c.var.records.modules.find(({ lessonId }) => lessonId === wanted)?.moduleId ?? 0);
});

liveSessions.get('/api/livemodule/getModuleIdFromProviderSessionId', (c) => {
  const { records } = c.var;
  // Provider session ids are text and are compared as sent, without conversion to a number.
  const wanted = c.req.query('sessionId') || refuse(400, 'The sessionId is missing.');
  return c.json(
    records.modules.find((module) => providerSession(records, module)?.sessionId === wanted)?.moduleId ?? 0,
  );
});

/**
 * An entry says by its place alone which module it is about. Lists ask about modules of every kind: one that is no session
 * was not attended.
 */
liveSessions.post('/api/module/getLearnerAttendanceStatus', async (c) => {
  const asked = await jsonList<{ moduleId?: number } | null>(c);
  return c.json(
    asked.map((entry) => {
      const { moduleId, metaInformation } = moduleOf(c, entry?.moduleId);
      const { isAttended = false } = enrolmentOf(c, moduleId);
      const { sessionDuration = 0 } = metaInformation;
      // Attendance is all or nothing: a session of 60 minutes gives 60 to whoever attended and 0
      // to anyone else.
      return { isAttended, sessionDuration, attendedDuration: isAttended ? sessionDuration : 0 };
    }),
  );
});

liveSessions.get('/api/module/joinLiveModule/:id', (c) => {
  const { module, enrolment } = enrolledLiveModule(c);
  // A session that is over can still be joined if it has a recording. That answers true but leaves
  // isAttended as it was.
  if (isHeld(module) && !recordingIdOf(module)) refuse(409, 'This session is over.');
  // Whoever sees the recording hasn't been there.
  if (!isHeld(module)) enrolment.isAttended = true;
  return c.json(true);
});

liveSessions.get('/api/livemodule/getZoomJoinUrl/:id', (c) => {
  const { name, metaInformation } = enrolledLiveModule(c).module;
  return c.json({ url: metaInformation.moduleCourseType === Providers.ZOOM ? elsewhere(name) : '' });
});

function enrolledLiveModule(c: Context<SandboxEnv>) {
  const module = moduleOf(c, c.req.param('id'));
  // The kind of module is checked before the enrolment, so a module of another kind gets this 400
  // whether or not the learner is enrolled.
  if (module.moduleType !== ModuleTypes.LIVE) refuse(400, 'This is no live module.');
  return { module, enrolment: enrolmentOf(c, module.moduleId) };
}
