/*
 * Starts and ends live sessions on behalf of an instructor. Starting picks the classic class or
 * the provider's channel and stores a matching `end` function under the module's number; ending
 * looks that entry up, calls it and then settles the module and its enrolments. The entry in
 * `runningSessions` is what links the two, so an end without a start throws.
 */
import { inDays } from '../records/dates';
import { classicSession, providerSession } from '../records/liveSessions';
import { ModuleTypes, States, type Module } from '../records/modules';
import { openClassicClass } from './classicClass';
import type { SandboxState } from './routeGroup';

const Actions = { JOIN_SESSION_V2: 1001, END_SESSION_V2: 2100 } as const;

/** Plays the instructor: 104 is held with the newer provider, 132 in the classic class, 139 as a classroom. */
export function makeLiveOrders(state: SandboxState) {
  function moduleOf(id: number) {
    const module = state.records.modules.find(({ moduleId }) => moduleId === id);
    if (!module) throw new Error(`The sandbox has no module ${id}.`);
    return module;
  }

  return {
    startLiveSession(moduleId = 104) {
      const { runningSessions } = state.records;
      if (runningSessions.has(moduleId)) return;
      const module = moduleOf(moduleId);
      const batch = classicSession(module);
      const classicClass = batch && openClassicClass(state, batch);
      // The provider's session is the fallback when the module has no classic one. Either way
      // `end` is a function to call once the session is over.
      const end = classicClass?.end ?? holdProviderSession(state, module);
      // Thrown before the module or the running sessions are touched, so a failed start can be
      // repeated.
      if (!end) throw new Error(`Module ${moduleId} has no session that the app would hear of.`);
      // Only a module of type LIVE changes state while it runs; others, such as classrooms, keep
      // theirs, and ending them stops early for the same reason.
      if (module.moduleType === ModuleTypes.LIVE) module.state = States.DRAFT;
      runningSessions.set(moduleId, { end, classicClass });
    },

    /** A live module has then been held, and is completed for those who joined. */
    endLiveSession(moduleId = 104) {
      const { runningSessions, enrolments } = state.records;
      const session = runningSessions.get(moduleId);
      if (!session) throw new Error(`No session of module ${moduleId} is running.`);
      runningSessions.delete(moduleId);
      session.end();

      const module = moduleOf(moduleId);
      if (module.moduleType !== ModuleTypes.LIVE) return;
      Object.assign(module, { state: States.PUBLISHED, publishDate: inDays(0) });
      // Those who didn't attend keep the percentage they had.
      for (const enrolment of enrolments)
        if (enrolment.moduleId === moduleId && enrolment.isAttended)
          Object.assign(enrolment, { completionPercentage: 100, completedOn: inDays(0) });
    },
  };
}

/** Tells the session's channel, and stays on it for apps that come later. */
function holdProviderSession({ broker, records }: SandboxState, module: Module) {
  const session = providerSession(records, module);
  if (!session) return;
  // The id is split off because it names the channel; the rest becomes the state shown there.
  const { sessionId, ...description } = session;
  const instructor = broker.join(`${records.organisation.dbPointer}tara`, () => {});

  instructor.subscribe([sessionId], { state: { isInstructor: true, ...description } });
  instructor.publish(sessionId, { action: Actions.JOIN_SESSION_V2, message: session });
  // The end must be published before leaving, while the instructor is still on the channel.
  return () => {
    instructor.publish(sessionId, { action: Actions.END_SESSION_V2, message: session });
    instructor.leave();
  };
}
