import type { CoachingModuleInfo, CoachingRecord, CoachingSession } from '@/models/people/coachingRecords';

/** How far a learner's coaching has been brought on the server since it was opened. */
export interface OpenedCoaching {
  record: CoachingRecord;
  /** The modules that it has reset, now or at an earlier opening. */
  begunAnew?: readonly number[];
  /** The mapped modules that still exist. */
  modules?: readonly CoachingModuleInfo[];
  isEnrolled?: boolean;
}

type CoachingStep =
  | { kind: 'reset'; moduleIds: number[] }
  | { kind: 'accept' | 'complete'; changes: Partial<CoachingSession> }
  | { kind: 'readModules'; moduleIds: number[] }
  | { kind: 'enrol'; modules: CoachingModuleInfo[] };

/**
 * What is to be sent next, or nothing more. Only an acceptance begins modules anew, where the coach wants it: the
 * same steps follow whenever the learner returns from a module.
 */
export function nextStep({
  record,
  begunAnew = [],
  modules,
  isEnrolled,
}: OpenedCoaching): CoachingStep | undefined {
  const { isCoachingAccepted, isCompleted, resetModuleProgress } = record.session ?? {};
  const mapping = record.moduleMapping ?? [];

  if (!isCoachingAccepted) {
    const toReset = idsIn(mapping.filter(({ hasEnrolled }) => hasEnrolled !== true)).filter(
      (moduleId) => !begunAnew.includes(moduleId),
    );
    if (resetModuleProgress !== false && toReset.length > 0) return { kind: 'reset', moduleIds: toReset };
    return {
      kind: 'accept',
      changes: { isCoachingAccepted: true, isCompleted: !!isCompleted || mapping.length === 0 },
    };
  }

  if (mapping.length > 0 && !modules) return { kind: 'readModules', moduleIds: idsIn(mapping) };

  const toEnrol = modules?.filter(({ isEnrolledAlready }) => isEnrolledAlready !== true) ?? [];
  if (!isEnrolled && toEnrol.length > 0) return { kind: 'enrol', modules: toEnrol };

  const isDone = modules?.every(({ isComplete }) => isComplete) ?? true;
  return isDone && !isCompleted ? { kind: 'complete', changes: { isCompleted: true } } : undefined;
}

const idsIn = (mapping: NonNullable<CoachingRecord['moduleMapping']>) => [
  ...new Set(mapping.flatMap(({ moduleId }) => moduleId ?? [])),
];
