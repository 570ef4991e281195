/*
 * Shapes stored posts, comments and rights into the answers that the server gives. postAnswer and
 * commentAnswer join a record with its author, files and counts, which are worked out from the
 * records at each call and not stored. roleInfo turns the sandbox's switches and the user's
 * contexts into permission ids. Nothing here changes the records.
 */
import { attachmentsFor } from '../records/attachments';
import type { Records } from '../records/makeRecords';
import type { User } from '../records/users';
import type { BuzzComment } from './BuzzComment';
import { PostStatus, ShareTypes, type BuzzPost } from './BuzzPost';

const ONE_DAY = 86_400_000;

/** The server's times are UTC, and don't say so. */
const utc = (time: string) => time.replace('Z', '');

/** Of somebody who has left, only the number remains. */
function authorOf({ users }: Records, id: number) {
  // The empty object stands in for an unknown user, so that all parts come out undefined and the
  // tests below turn them into null, not into a name made of "undefined".
  const { firstName, lastName, userImage, roleName } = users.find(({ userId }) => userId === id) ?? {};
  return {
    name: firstName === undefined ? null : `${firstName} ${lastName}`,
    image: userImage ?? null,
    role: roleName ?? null,
  };
}

/** What the post was shared in. */
function contextOf(records: Records, { buzzPostShareType, buzzPostContextId: id }: BuzzPost) {
  const { skills, teams, modules, organisation } = records;
  // Ids of skills, teams, modules and programmes are separate, so the share type has to say which
  // list the id belongs to.
  switch (buzzPostShareType) {
    case ShareTypes.ALL:
      return { contextName: organisation.name };
    case ShareTypes.SPECIFIC_PROGRAM:
      return { contextName: skills.find(({ programId }) => programId === id)?.programName };
    case ShareTypes.SPECIFIC_CONTEXT:
      return { contextName: skills.find(({ skillId }) => skillId === id)?.name };
    case ShareTypes.SPECIFIC_TEAM:
      return { contextName: teams.find(({ teamId }) => teamId === id)?.teamName };
    case ShareTypes.SPECIFIC_MODULE: {
      const module = modules.find(({ moduleId }) => moduleId === id);
      return { contextName: module?.name, contextImage: module?.moduleImageUrl };
    }
    // Posts for chosen users have no context; postAnswer then fills in empty texts.
    default:
      return {};
  }
}

/** The types of context, by share type. */
export const contextTypeOf = (shareType: number, { clientSegment }: User) => {
  // The share type decides first; the client segment matters just for what is left, such as posts
  // for all, skills and programmes.
  if (shareType === ShareTypes.SPECIFIC || shareType === ShareTypes.SPECIFIC_MODULE) return 0;
  if (shareType === ShareTypes.SPECIFIC_TEAM) return 4;
  return clientSegment === 'K12' ? 2 : 1;
};

type File = ReturnType<typeof attachmentsFor>[number];

/**
 * Leaves out two fields and passes on the rest, so a field added to the attachments shows up here
 * by itself. commentFile instead names what it lets through.
 */
const postFile = ({ attachmentContextType, uploadedBy, ...file }: File) => file;

const commentFile = ({ attachmentId, fileUrl, fileExtension, isDownloadable, convertedPagesInfo }: File) => ({
  attachmentId,
  fileUrl,
  mediaServiceUrl: null,
  fileExtension,
  isDownloadable,
  convertedPagesInfo,
});

export function postAnswer(records: Records, user: User, post: BuzzPost) {
  const author = authorOf(records, post.userId);
  // Used twice: its length is added to the earlier views, and its users tell whether this one has
  // seen the post.
  const views = records.buzzViews.filter(({ buzzPostId }) => buzzPostId === post.buzzPostId);
  // Published less than 24 hours ago. A post counts as unread just while this holds, and not for
  // its author or anyone with a view on record.
  const isNews = Date.now() - Date.parse(post.createdOn) < ONE_DAY && post.status === PostStatus.PUBLISHED;
  // The defaults replace undefined, as when the context isn't found.
  const { contextName = '', contextImage = '' } = contextOf(records, post);
  return {
    buzzPostId: post.buzzPostId,
    status: post.status,
    // A text, although it is a number everywhere else.
    createdBy: String(post.userId),
    authorName: author.name,
    authorProfileImage: author.image,
    businessRoleName: author.role,
    isUnRead: isNews && post.userId !== user.userId && !views.some(({ userId }) => userId === user.userId),
    contextImage,
    buzzPostContent: post.buzzPostContent,
    buzzPostShareType: post.buzzPostShareType,
    buzzPostContextType: contextTypeOf(post.buzzPostShareType, user),
    buzzPostContextId: post.buzzPostContextId,
    contextName,
    batchId: 0,
    batchName: '',
    buzzPostMetaData: post.buzzPostMetaData,
    viewCount: post.earlierViews + views.length,
    audioReplyCount: 0,
    videoReplyCount: 0,
    textReplyCount: records.buzzComments.filter(({ buzzPostId }) => buzzPostId === post.buzzPostId).length,
    createdOn: utc(post.createdOn),
    audiences: post.audiences,
    audiencesDetail: [],
    attachments: attachmentsFor(records, post.attachmentIds).map(postFile),
    recentViewers: [],
    convertedPageInfos: [],
  };
}

/**
 * replyCount takes in direct answers to this comment, whereas textReplyCount in postAnswer counts
 * comments at all depths below a post.
 */
export function commentAnswer(records: Records, comment: BuzzComment) {
  const author = authorOf(records, comment.userId);
  return {
    commentId: comment.commentId,
    authorId: comment.userId,
    commentedUserName: author.name,
    commentedUserImage: author.image,
    textComment: comment.textComment,
    videoComment: '',
    audioComment: '',
    commentAttachments: attachmentsFor(records, comment.attachmentIds).map(commentFile),
    updatedOn: utc(comment.updatedOn),
    replyCount: records.buzzComments.filter(({ replyToCommentId }) => replyToCommentId === comment.commentId)
      .length,
  };
}

/**
 * The filter in roleInfo relies on these numbers: corporate ids are below 100, with the odd ones
 * for trainers, and those of pupils are above 100 and skip that test.
 */
const Permissions = {
  corporate: { post: [21, 22], reply: [23, 24] },
  pupils: { post: [131], reply: [132] },
};
const TRAINER = 1;

/** A trainer holds the learner's rights and a trainer's own. */
export function roleInfo({ buzzRights }: Records, user: User) {
  const { canPost, canReply, postAt } = buzzRights;
  const { post, reply } = user.clientSegment === 'K12' ? Permissions.pupils : Permissions.corporate;
  // With both switches on, a corporate learner gets 22 and 24, a trainer 21 to 24, and a pupil 131
  // and 132. With both off, the list is empty.
  const held = [...(canPost ? post : []), ...(canReply ? reply : [])].filter(
    // The trainer's have the odd numbers.
    (id) => id > 100 || id % 2 === 0 || user.contexts.includes(TRAINER),
  );
  return {
    permissions: held.map((permissionId) => ({
      permissionId,
      permissionMetaData: JSON.stringify({ postAt }),
    })),
  };
}
