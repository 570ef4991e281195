import { useDelayedCall } from '@/components/timers/useDelayedCall';
import { useBusEvent } from '@/core/state/useBusEvent';

/** A page that closes tells of itself up to three times. */
const JOINING_MS = 300;

/** Reloads once for all that is said of an evaluation in one go. What it gives joins in. */
export function useEvaluationRefresh(reload: () => unknown) {
  const { schedule } = useDelayedCall(reload, JOINING_MS);
  useBusEvent('peopleEvaluation:refresh', () => schedule());
  return schedule;
}
