import { useCallback, useSyncExternalStore } from 'react';

import { EnrollmentStatus } from '@/models/codes/enrolmentTypes';
import type { LearnerModule } from '@/models/module/LearnerModule';

// Kept outside the cards, because a list uses one card for many modules, and may show one module twice.

/** While 'checking', the organisation's webhook or approval workflow is being asked. */
type Step = 'checking' | (typeof EnrollmentStatus)['ENROLLING_TO_NEW_SKILL' | 'ENROLLING_ON_SERVER'];

const steps = new Map<number, Step>();
/** By record, so that a list that is loaded again goes by the server's word. */
const enrolled = new WeakSet<LearnerModule>();
const shown = new Set<{ module: LearnerModule; redraw: () => void }>();

const cardsOf = (moduleId: number) => [...shown].filter(({ module }) => module.moduleId === moduleId);

export function enrollStatusOf(module: LearnerModule) {
  if (module.isEnrolledAlready || enrolled.has(module)) return EnrollmentStatus.COMPLETED;
  return steps.get(module.moduleId) ?? EnrollmentStatus.NOT_ENROLLED;
}

export function setStep({ moduleId }: LearnerModule, step: Step | undefined) {
  if (step) steps.set(moduleId, step);
  else steps.delete(moduleId);
  cardsOf(moduleId).forEach((card) => card.redraw());
}

export function markEnrolled(module: LearnerModule) {
  const cards = cardsOf(module.moduleId);
  for (const record of [module, ...cards.map((card) => card.module)]) {
    record.enrolledAlready = true;
    enrolled.add(record);
  }
  cards.forEach((card) => card.redraw());
}

export function useEnrollStatus(module: LearnerModule) {
  const subscribe = useCallback(
    (redraw: () => void) => {
      const card = { module, redraw };
      shown.add(card);
      return () => void shown.delete(card);
    },
    [module],
  );
  return useSyncExternalStore(subscribe, () => enrollStatusOf(module));
}
