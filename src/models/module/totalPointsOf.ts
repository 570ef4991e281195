import type { ModuleCompletionPoints } from './ModuleContainerApi';

/** Every kind counts, also one that the app has no name for. */
export const totalPointsOf = (points: ModuleCompletionPoints) =>
  Object.values(points).reduce<number>((sum, value) => sum + (Number(value) || 0), 0);
