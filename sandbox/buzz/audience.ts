import { findHold } from '../records/learnerSkills';
import type { Records } from '../records/makeRecords';
import { teamsOf } from '../records/teams';
import type { User } from '../records/users';
import { PostStatus, ShareTypes, type BuzzPost } from './BuzzPost';

const FOR_EVERYONE = 1;

/** Everybody follows the programmes that the organisation gives to everyone; of the others, one holds a skill. */
export const isInProgram = (records: Records, user: User, id: unknown) =>
  records.skills.some(
    ({ programId, programCategoryId, skillId }) =>
      programId === id && (programCategoryId === FOR_EVERYONE || !!findHold(records, user, skillId)),
  );

/** Whether the post is meant for this user. */
export function isInAudience(records: Records, user: User, post: BuzzPost) {
  const { buzzPostContextId: contextId, audiences } = post;
  switch (post.buzzPostShareType) {
    case ShareTypes.ALL:
      return true;
    case ShareTypes.SPECIFIC_PROGRAM:
      return isInProgram(records, user, contextId);
    case ShareTypes.SPECIFIC_CONTEXT:
      return !!findHold(records, user, contextId);
    case ShareTypes.SPECIFIC_TEAM:
      return teamsOf(records, user).some(({ teamId }) => teamId === contextId);
    case ShareTypes.SPECIFIC_MODULE:
      return records.enrolments.some(
        ({ userId, moduleId }) => userId === user.userId && moduleId === contextId,
      );
    default:
      return audiences.includes(user.userId);
  }
}

/** A draft is its author's alone. */
export const canSee = (records: Records, user: User, post: BuzzPost) =>
  !post.isReserved &&
  (post.userId === user.userId ||
    (post.status === PostStatus.PUBLISHED && isInAudience(records, user, post)));
