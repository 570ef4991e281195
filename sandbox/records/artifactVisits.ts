/*
 * Supplies sample records of which learner opened which artifact, when, and whether it was
 * finished.
 */
import { inDays } from './dates';
import { UserIds } from './users';

/** One learner's use of one artifact. */
interface ArtifactVisit {
  userId: number;
  artifactId: string;
  lastAccessedOn: string;
  isCompleted: boolean;
}

const { asha, mateo } = UserIds;

/**
 * A function, so the dates are worked out at each call. The artifact ids must match those numbered
 * in makeArtifacts.
 */
export const makeArtifactVisits = (): ArtifactVisit[] => [
  { userId: asha, artifactId: 'artifact-1', lastAccessedOn: inDays(-6), isCompleted: true },
  { userId: asha, artifactId: 'artifact-2', lastAccessedOn: inDays(-3), isCompleted: false },
  { userId: asha, artifactId: 'artifact-3', lastAccessedOn: inDays(-1), isCompleted: false },
  { userId: mateo, artifactId: 'artifact-3', lastAccessedOn: inDays(-4), isCompleted: false },
];
