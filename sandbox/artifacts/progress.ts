import { inDays } from '../records/dates';
import type { Records } from '../records/makeRecords';
import type { User } from '../records/users';
import { visitOf } from './artifactAnswer';
import type { Review } from './reviews';

/** One opening of an artifact, with the seconds that were reported last. */
export interface ArtifactUsage {
  analyticsId: number;
  userId: number;
  artifactId: string;
  timeSpent: number;
}

/** Opening an artifact is what assigns it to the learner. */
export function recordVisit(records: Records, user: User, artifactId: string) {
  const known = visitOf(records, user, artifactId);
  const visit = known ?? { userId: user.userId, artifactId, isCompleted: false };
  const dated = Object.assign(visit, { lastAccessedOn: inDays(0) });
  if (!known) records.artifactVisits.push(dated);
  return dated;
}

/** A review completes the artifact. A second one stands beside the first. */
export function addReview(records: Records, user: User, review: Omit<Review, 'by' | 'reviewedOn'>) {
  records.artifactReviews.unshift({ ...review, by: user.userId, reviewedOn: inDays(0) });
  recordVisit(records, user, review.artifactId).isCompleted = true;
}
