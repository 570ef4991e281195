/*
 * Finds a post by its id for the other routes, in two ways. postOf is for reading and refuses what
 * is reserved or out of the user's sight; ownPostOf is for the writer, includes reservations, and
 * gives undefined instead of refusing.
 */
import type { Context } from 'hono';

import { canSee } from '../../buzz/audience';
import { refuse } from '../../server/failures';
import type { SandboxEnv } from '../../server/routeGroup';

const NOT_AVAILABLE = 1;
const NOT_ACCESSIBLE = 2;

/** The post, if this user may see it. */
export function postOf(c: Context<SandboxEnv>, id: unknown) {
  const { records, user } = c.var;
  const post =
    records.buzzPosts.find(({ buzzPostId, isReserved }) => buzzPostId === Number(id) && !isReserved) ??
    refuse(404, 'This post has been deleted.', NOT_AVAILABLE);
  return canSee(records, user, post) ? post : refuse(403, "This post isn't for you.", NOT_ACCESSIBLE);
}

/** The user's own post, draft or reservation. */
export const ownPostOf = ({ var: { records, user } }: Context<SandboxEnv>, id: unknown) =>
  records.buzzPosts.find(({ buzzPostId, userId }) => buzzPostId === Number(id) && userId === user.userId);
