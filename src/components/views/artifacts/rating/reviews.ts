import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { RequestError } from '@/core/http/requestJson';
import type { Look } from '@/core/http/unlessDone';
import { services } from '@/core/services';
import { texts } from '@/language/texts';

import { type ArtifactId, ArtifactService, type Review, type ReviewsPage } from '../ArtifactService';

export const REVIEWS_PAGE_SIZE = 10;
export const MOST_STARS = 5;

/** An answer without a list is a failure, unless it says that there are no reviews. */
export async function fetchReviews(
  moduleId: ArtifactId,
  skip: number,
  count: number,
  look?: Look,
): Promise<ReviewsPage> {
  const page = await ArtifactService.getArtifactsRatingAndComments(
    { moduleId, skip, defaultArtifactCount: count },
    look,
  );
  if (!page || (!Array.isArray(page.results) && page.totalCount !== 0)) throw new RequestError('unreadable');
  return { ...page, results: objectsIn(page.results) };
}

export const showFailedLoadingComments = () =>
  services.showNotice({ text: texts().artifact.failedLoadingComments, color: 'ALERT' });

export const ownReviewIn = (reviews: readonly Review[] = []) =>
  reviews.find(({ userId }) => userId !== undefined && userId === AppConfig.getAppUser()?.userId);

export function withOwnReviewFirst(reviews: readonly Review[]) {
  const own = ownReviewIn(reviews);
  return own ? [own, ...reviews.filter((review) => review !== own)] : reviews;
}

/** Reviews have no id, and one learner can have two. */
export const keyOfReview = ({ userId, reviewedOn, rating, comments }: Review) =>
  [userId, reviewedOn, rating, comments].join(' ');
