import type { LiveSessionContainerProps } from './LiveSessionContainerProps';

/** Brings the learner into a live class, whichever of the three kinds it is. */
export function LiveSessionContainer(_props: LiveSessionContainerProps) {
  return null;
}
