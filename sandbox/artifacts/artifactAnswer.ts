import type { ArtifactJson } from '@/models/artifact/Artifact';

import type { Artifact } from '../records/artifacts';
import type { Records } from '../records/makeRecords';
import { userNamed, type User } from '../records/users';

export const visitOf = ({ artifactVisits }: Records, user: User, id: string) =>
  artifactVisits.find(({ userId, artifactId }) => userId === user.userId && artifactId === id);

export const reviewsOf = ({ artifactReviews }: Records, id: string) =>
  artifactReviews.filter(({ artifactId }) => artifactId === id);

/** To one decimal place; 0 without reviews. */
export function averageRatingOf(records: Records, id: string) {
  const ratings = reviewsOf(records, id).map(({ rating }) => rating);
  return ratings.length && Math.round((10 * ratings.reduce((sum, each) => sum + each)) / ratings.length) / 10;
}

/** As lists send it: without the text. */
export function artifactAnswer(
  records: Records,
  user: User,
  { content_raw, viewCount, ...artifact }: Artifact,
) {
  const visit = visitOf(records, user, artifact.id);
  return {
    ...artifact,
    rating: averageRatingOf(records, artifact.id),
    isEnrolled: !!visit,
    isCompleted: !!visit?.isCompleted,
  } satisfies ArtifactJson;
}

/** For orders and stops, where an unknown id is the test's mistake. */
export function artifactNamed({ artifacts }: Records, id: string) {
  const artifact = artifacts.find((each) => each.id === id);
  if (!artifact) throw new Error(`The sandbox has no "${id}".`);
  return artifact;
}

/** For a stop's `params`. */
export const artifactFor = (records: Records, id: string, userName = 'asha') =>
  artifactAnswer(records, userNamed(records.users, userName), artifactNamed(records, id));
