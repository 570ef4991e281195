/*
 * Answers a query for the feed: it filters the posts by what the user may see and by the query,
 * sorts what is left and cuts out one page. The order of these steps matters, since skipping and
 * taking must count in the sorted list of visible posts.
 */
import { rangesOf } from '../records/dateRanges';
import type { Records } from '../records/makeRecords';
import type { User } from '../records/users';
import { canSee } from './audience';
import { PostStatus, type BuzzPost } from './BuzzPost';

interface FeedQuery {
  /**
   * 0 stands for no context, as in a post for all.
   */
  contextId: number;
  contextIds?: number[] | null;
  takeCount: number;
  skipCount: number;
  buzzType: number;
  shareType: number;
  sortType?: number | null;
  dateFilterType?: number | null;
  relevanceFilters?: number[] | null;
  isDraftIncluded?: boolean | null;
}

export const RECENTLY_POSTED = 5;

/**
 * A number to sort by, computed from the records when needed.
 */
type Measure = (records: Records, post: BuzzPost) => number;

const posted: Measure = (_, { createdOn }) => Date.parse(createdOn);
const updated: Measure = (_, { updatedOn }) => Date.parse(updatedOn);
const viewed: Measure = ({ buzzViews }, { buzzPostId, earlierViews }) =>
  earlierViews + buzzViews.filter((view) => view.buzzPostId === buzzPostId).length;
const commented: Measure = ({ buzzComments }, { buzzPostId }) =>
  buzzComments.filter((comment) => comment.buzzPostId === buzzPostId).length;

/** From sort 2 on: each measure first upwards, then downwards. Sort 1 puts the drafts first. */
const MEASURES = [updated, posted, viewed, commented];

function sorted(records: Records, posts: BuzzPost[], sortType: number) {
  // Copies the list, so the caller's stays as it is. Because sorting is stable, posts that tie in
  // the next sort remain newest first.
  const newestFirst = [...posts].sort((a, b) => posted(records, b) - posted(records, a));
  if (sortType === 1) return newestFirst.sort((a, b) => a.status - b.status);
  // Two sort types share a measure, the even one upwards and the odd one downwards. Type 5 gives
  // floor(2.5) - 1 = 1, the posting time, and being odd puts the newest first. The list covers
  // types 2 to 9.
  const measure = MEASURES[Math.floor(sortType / 2) - 1]!;
  const direction = sortType % 2 ? -1 : 1;
  return newestFirst.sort((a, b) => direction * (measure(records, a) - measure(records, b)));
}

/**
 * By filter id: the user's own posts, those of others, and those the user has commented on. Where
 * several are asked for, one match is enough.
 */
const RELEVANCE: Record<number, (records: Records, user: User, post: BuzzPost) => boolean> = {
  1: (_, user, post) => post.userId === user.userId,
  2: (_, user, post) => post.userId !== user.userId,
  3: ({ buzzComments }, user, { buzzPostId }) =>
    buzzComments.some((comment) => comment.buzzPostId === buzzPostId && comment.userId === user.userId),
};

/** The page of posts that the user asks for, of those that the user may see. */
export function findPosts(records: Records, user: User, query: FeedQuery) {
  const { contextId, takeCount, skipCount, shareType, sortType, dateFilterType, isDraftIncluded } = query;
  const contextIds = [...(contextId ? [contextId] : []), ...(query.contextIds ?? [])];
  const relevance = query.relevanceFilters ?? [];

  // An empty or missing filter lets all pass. Including drafts adds the user's own at most, as
  // canSee hides those of others.
  const found = records.buzzPosts.filter(
    (post) =>
      canSee(records, user, post) &&
      post.buzzType === query.buzzType &&
      (isDraftIncluded || post.status === PostStatus.PUBLISHED) &&
      (!shareType || post.buzzPostShareType === shareType) &&
      (!contextIds.length || contextIds.includes(post.buzzPostContextId)) &&
      (!dateFilterType || rangesOf('enrolledDate', post.createdOn).some(([id]) => id === dateFilterType)) &&
      (!relevance.length || relevance.some((id) => RELEVANCE[id]!(records, user, post))),
  );
  // A skip beyond the end gives an empty page.
  return sorted(records, found, sortType ?? RECENTLY_POSTED).slice(skipCount, skipCount + takeCount);
}
