import { makeBuzzComments, type BuzzComment } from './BuzzComment';
import { makeBuzzPosts } from './makeBuzzPosts';

/** One user's look at a post. Its id comes back with each comment. */
interface PostView {
  buzzPostViewId: number;
  buzzPostId: number;
  userId: number;
}

export function makeFeed() {
  const buzzPosts = makeBuzzPosts();
  const buzzComments: BuzzComment[] = makeBuzzComments(buzzPosts);
  return {
    buzzPosts,
    buzzComments,
    buzzViews: [] as PostView[],
    lastBuzzPostId: Math.max(...buzzPosts.map(({ buzzPostId }) => buzzPostId)),
    lastBuzzCommentId: Math.max(...buzzComments.map(({ commentId }) => commentId)),
    /** What a learner may do in the feed, and the level at which posts are made. */
    buzzRights: { canPost: true, canReply: true, postAt: 1 },
  };
}
