/*
 * Takes a post from its first id to publication, and links files to it. A post starts as a
 * reservation or as a draft, both made by addPost; saveBuzzPost then checks a full body, copies
 * the accepted fields onto the record and clears the reservation. Once published, a post can't be
 * saved again. Files must be marked as kept through updateAttachmentState before a save may name
 * them.
 */
import type { Context } from 'hono';

import { isInAudience } from '../../buzz/audience';
import { newPost, PostStatus, ShareTypes, type BuzzPost } from '../../buzz/BuzzPost';
import { contextTypeOf, postAnswer, roleInfo } from '../../buzz/buzzAnswers';
import { FileContexts, type Attachment } from '../../records/attachments';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { membersOf, parsed } from '../../server/parsed';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { ownPostOf } from './lookUpPost';

const isText = (value: unknown): value is string => typeof value === 'string';
/**
 * Metadata stays text: it is parsed here just to see that it holds an object, and '' passes as
 * none.
 */
const isObjectText = (value: unknown): value is string =>
  isText(value) && (value === '' || is.object(parsed(value)));
const isIdList = (value: unknown): value is number[] => Array.isArray(value) && value.every(is.whole);

function addPost(c: Context<SandboxEnv>, details: Partial<BuzzPost>) {
  const { records, user } = c.var;
  if (!records.buzzRights.canPost) refuse(403, 'You may not post.');
  const post = newPost(++records.lastBuzzPostId, user.userId, details);
  records.buzzPosts.push(post);
  return post;
}

export const writing = routeGroup();

/** Gives out the id of a new post. */
writing.post('/api/buzz/generateBuzzPostEntry/:programId{[0-9]+}/:userContext{2}/:buzzType{[123]}', (c) => {
  const buzzType = Number(c.req.param('buzzType'));
  // While isReserved is set, postOf treats the post as missing, so it can't be opened or commented
  // on before its first save.
  const { buzzPostId } = addPost(c, { buzzType, status: PostStatus.DRAFT, isReserved: true });
  return c.json({
    buzzPostId: String(buzzPostId),
    userSkillRoleInfo: roleInfo(c.var.records, c.var.user),
  });
});

/** Makes a draft out of something that is shared. */
writing.post('/api/buzz/createBuzzPost', async (c) => {
  const draft = await checkedBody(c, {
    buzzPostShareType: is.exactly(ShareTypes.SPECIFIC_PROGRAM),
    status: is.exactly(PostStatus.DRAFT),
    buzzPostContent: isText,
    buzzPostMetaData: isObjectText,
  });
  return c.json(postAnswer(c.var.records, c.var.user, addPost(c, draft)));
});

/** The audience needs whatever its type names. */
function checkAudience({ var: { records, user } }: Context<SandboxEnv>, post: BuzzPost) {
  // These two types are read by chosen users, so their list may not be empty. For the other types
  // the writer must belong to the audience.
  const { SPECIFIC, SPECIFIC_AUDIENCE } = ShareTypes;
  const { buzzPostShareType: shareType, audiences } = post;
  if (shareType !== SPECIFIC && shareType !== SPECIFIC_AUDIENCE) {
    if (!isInAudience(records, user, post)) refuse(400, "You don't belong to where this is posted.");
  } else if (!audiences.length) refuse(400, 'Nobody is chosen to read this.');
  // Runs for every share type: audiences of [1001, 9999] fail if 9999 is unknown, even where the
  // list may otherwise be empty.
  if (audiences.some((id) => !records.users.some(({ userId }) => userId === id)))
    refuse(400, 'Some of the chosen users are unknown.');
}

const isKeptFileOf = (userId: number, { contextType, uploadedBy, isKept }: Attachment) =>
  contextType === FileContexts.BUZZ && uploadedBy === userId && isKept;

writing.post('/api/buzz/saveBuzzPost', async (c) => {
  const { records, user } = c.var;
  const body = await checkedBody(c, {
    buzzPostId: is.whole,
    status: is.oneOf(PostStatus.DRAFT, PostStatus.PUBLISHED),
    // Ids come as numbers or as texts.
    createdBy: (value): value is number | string => value === '' || String(value) === String(user.userId),
    authorName: isText,
    authorProfileImage: isText,
    businessRoleName: is.exactly(''),
    isUnRead: is.exactly(false),
    contextImage: is.exactly(''),
    buzzPostContent: isText,
    buzzPostShareType: is.oneOf(...Object.values(ShareTypes)),
    buzzPostContextType: is.whole,
    buzzPostContextId: is.whole,
    contextName: is.exactly(''),
    batchId: is.exactly(0),
    batchName: is.exactly(''),
    buzzPostMetaData: isObjectText,
    viewCount: is.exactly(0),
    audioReplyCount: is.exactly(0),
    videoReplyCount: is.exactly(0),
    textReplyCount: is.exactly(0),
    createdOn: is.exactly(null),
    audiences: isIdList,
    audiencesDetail: is.list,
    attachments: (value): value is { attachmentId: number }[] =>
      Array.isArray(value) && value.every((file) => is.whole(membersOf(file).attachmentId)),
    recentViewers: is.list,
    isNewPost: is.exactly(false),
    convertedPageInfos: is.list,
    copyInMail: is.flag,
  });
  // Another user's post gives 404 like a missing one, as ownPostOf looks among the user's own.
  const post = ownPostOf(c, body.buzzPostId) ?? refuse(404, 'No such post.');
  if (post.status === PostStatus.PUBLISHED) refuse(409, 'This post is published already.');

  const { status, buzzPostContent, buzzPostShareType, buzzPostContextId, buzzPostMetaData, audiences } = body;
  if (body.buzzPostContextType !== contextTypeOf(buzzPostShareType, user))
    refuse(400, "The context type isn't that of the share type.");
  const attachmentIds = body.attachments.map(({ attachmentId }) => attachmentId);
  // One bad id refuses the whole save. A file that was uploaded but not yet marked as kept counts
  // as bad.
  for (const id of attachmentIds)
    if (!records.attachments.some((file) => file.id === id && isKeptFileOf(user.userId, file)))
      refuse(400, `The post has no file ${id}.`);

  const saved = {
    status,
    buzzPostContent,
    buzzPostShareType,
    buzzPostContextId,
    buzzPostMetaData,
    audiences,
    attachmentIds,
  };
  // A draft may be blank and without readers; these checks wait for publication. checkAudience
  // gets a merged copy, because the audience to judge is the new one, and the record must stay as
  // it was if this refuses.
  if (status === PostStatus.PUBLISHED) {
    if (!buzzPostContent.trim()) refuse(400, 'A post needs a text.');
    checkAudience(c, { ...post, ...saved });
  }
  const now = new Date().toISOString();
  // createdOn is set anew at each save, so a draft begun on Monday and published on Friday bears
  // Friday's date. Object.assign changes the record in place, so the entry in records.buzzPosts is
  // updated without being replaced.
  Object.assign(post, saved, { isReserved: false, createdOn: now, updatedOn: now });
  return c.json(postAnswer(records, user, post));
});

/** True when it was the user's own. */
writing.get('/api/buzz/deleteBuzzPost/:id{[0-9]+}', (c) => {
  const { records } = c.var;
  const post = ownPostOf(c, c.req.param('id'));
  // If nothing was found, post is undefined, no entry equals it, and the list keeps its content.
  records.buzzPosts = records.buzzPosts.filter((each) => each !== post);
  return c.json(!!post);
});

const ownFileOf = ({ var: { records, user } }: Context<SandboxEnv>, attachmentId: string) =>
  records.attachments.find(
    ({ id, contextType, uploadedBy }) =>
      id === Number(attachmentId) && contextType === FileContexts.BUZZ && uploadedBy === user.userId,
  );

/** An uploaded file belongs to its post only from here on. An empty answer means that it doesn't. */
writing.get('/api/buzz/updateAttachmentState/:id{[0-9]+}/true', (c) => {
  const file = ownFileOf(c, c.req.param('id'));
  if (file) file.isKept = true;
  return c.text(file ? 'The file belongs to the post.' : '');
});

writing.get('/api/buzz/deleteBuzzPostAttachment/:id{[0-9]+}', (c) => {
  const { records } = c.var;
  const file = ownFileOf(c, c.req.param('id'));
  records.attachments = records.attachments.filter((each) => each !== file);
  // Every post is gone through, so that none still names the file. Without a file the id compared
  // is undefined, which removes nothing.
  for (const post of records.buzzPosts)
    post.attachmentIds = post.attachmentIds.filter((id) => id !== file?.id);
  return c.json(!!file);
});
