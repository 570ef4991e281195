/*
 * Answers the calls that list, add, change and delete the comments under a post. Opening the list
 * records a view and hands out its id; saving, changing and uploading must send that id back, and
 * checkView matches it against post and user. New comments go through addComment, while changes
 * and deletions first pass ownCommentOf. Comments lie in one flat list in the shared records,
 * where replyToCommentId ties an answer to its parent.
 */
import type { Context } from 'hono';

import type { BuzzComment } from '../../buzz/BuzzComment';
import { commentAnswer } from '../../buzz/buzzAnswers';
import { addAttachment, FileContexts, isDocument } from '../../records/attachments';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { postOf } from './lookUpPost';

const LONGEST_TEXT = 3000;

const isComment = (value: unknown): value is string =>
  typeof value === 'string' && value.length <= LONGEST_TEXT;
const isIdList = (value: unknown): value is number[] => Array.isArray(value) && value.every(is.whole);

/**
 * Ids come as numbers from a body but as texts from a path or query, so Number levels them. A
 * missing id becomes NaN, which equals no commentId.
 */
const commentOf = ({ var: { records } }: Context<SandboxEnv>, id: unknown) =>
  records.buzzComments.find(({ commentId }) => commentId === Number(id));

function ownCommentOf(c: Context<SandboxEnv>, id: unknown) {
  const comment = commentOf(c, id) ?? refuse(404, 'No such comment.');
  return comment.userId === c.var.user.userId ? comment : refuse(403, "This comment isn't yours.");
}

/** Who answers must have the post open, and the right to. */
function checkView(c: Context<SandboxEnv>, postId: unknown, viewId: unknown) {
  const { records, user } = c.var;
  const { buzzPostId } = postOf(c, postId);
  if (!records.buzzRights.canReply) refuse(403, 'You may not comment.');
  // All three must match. If view 1 was of post 7, viewId 1 is refused for post 8, and for another
  // user on post 7. A missing header gives NaN and is refused as well.
  const isOpen = records.buzzViews.some(
    (view) =>
      view.buzzPostViewId === Number(viewId) && view.buzzPostId === buzzPostId && view.userId === user.userId,
  );
  if (!isOpen) refuse(400, "This isn't your view of the post.");
  return buzzPostId;
}

function addComment(
  { var: { records, user } }: Context<SandboxEnv>,
  comment: Pick<BuzzComment, 'buzzPostId' | 'textComment' | 'replyToCommentId'>,
) {
  // Callers run checkView first, as nothing is checked here. The id comes from a counter, not from
  // the list's length, so deleting a comment doesn't free its id for the next one.
  const added: BuzzComment = {
    ...comment,
    commentId: ++records.lastBuzzCommentId,
    userId: user.userId,
    attachmentIds: [],
    updatedOn: new Date().toISOString(),
  };
  records.buzzComments.push(added);
  const post = records.buzzPosts.find(({ buzzPostId }) => buzzPostId === comment.buzzPostId);
  if (post) post.updatedOn = added.updatedOn;
  return added;
}

export const comments = routeGroup();

comments.get('/api/buzz/getBuzzPostComments/:id{[0-9]+}/true', (c) => {
  const { records, user } = c.var;
  const { buzzPostId } = postOf(c, c.req.param('id'));
  // The count can serve as an id because these routes add views and don't remove them: after 4
  // views comes 5. Opening a post twice gives two views, and either id is accepted later.
  const buzzPostViewId = records.buzzViews.length + 1;
  records.buzzViews.push({ buzzPostViewId, buzzPostId, userId: user.userId });
  const topLevel = records.buzzComments.filter(
    (comment) => comment.buzzPostId === buzzPostId && !comment.replyToCommentId,
  );
  return c.json({
    buzzPostComments: topLevel.map((comment) => commentAnswer(records, comment)),
    buzzPostViewId,
  });
});

comments.get('/api/buzz/getCommentReplies/:id{[0-9]+}', (c) => {
  const { records } = c.var;
  const comment = commentOf(c, c.req.param('id')) ?? refuse(404, 'No such comment.');
  // Called for its refusal: the answers are as private as the post they lie under.
  postOf(c, comment.buzzPostId);
  const replies = records.buzzComments.filter(
    ({ replyToCommentId }) => replyToCommentId === comment.commentId,
  );
  return c.json(replies.map((reply) => commentAnswer(records, reply)));
});

/** Its answers go with it. */
comments.get('/api/buzz/deleteBuzzComment', (c) => {
  const { records } = c.var;
  // Ownership is asked of the first comment alone; its answers go whoever wrote them. With 5, then
  // 6 answering 5, then 7 answering 6, the loop starts from {5}, adds 6, and so has 6 at hand when
  // it meets 7.
  const gone = new Set([ownCommentOf(c, checkedQuery(c, { commentId: WHOLE }).commentId).commentId]);
  // An answer always follows what it answers.
  for (const { commentId, replyToCommentId } of records.buzzComments)
    if (replyToCommentId && gone.has(replyToCommentId)) gone.add(commentId);
  records.buzzComments = records.buzzComments.filter(({ commentId }) => !gone.has(commentId));
  return c.json(true);
});

const commentFields = {
  buzzPostId: is.whole,
  textComment: isComment,
  videoComment: is.exactly(''),
  audioComment: is.exactly(''),
  viewId: is.whole,
  deletedAttachmentIds: isIdList,
};

comments.post('/api/buzz/saveBuzzPostComment/', async (c) => {
  const body = await checkedBody(c, {
    ...commentFields,
    replyToCommentId: (value): value is number | null => value === null || is.whole(value),
  });
  const buzzPostId = checkView(c, body.buzzPostId, body.viewId);
  if (!body.textComment.trim()) refuse(400, 'A comment needs a text or a file.');
  const replyToCommentId = body.replyToCommentId ?? undefined;
  // An unknown comment yields undefined, which differs from the post's id too, so this also
  // refuses an answer to a comment that is gone.
  if (replyToCommentId && commentOf(c, replyToCommentId)?.buzzPostId !== buzzPostId)
    refuse(400, 'The answered comment is under another post.');
  const { commentId } = addComment(c, { buzzPostId, textComment: body.textComment, replyToCommentId });
  return c.json(commentId);
});

comments.post('/api/buzz/updateBuzzComment', async (c) => {
  const body = await checkedBody(c, {
    ...commentFields,
    commentId: is.whole,
    replyToCommentId: is.exactly(0),
  });
  checkView(c, body.buzzPostId, body.viewId);
  const comment = ownCommentOf(c, body.commentId);
  comment.textComment = body.textComment;
  comment.attachmentIds = comment.attachmentIds.filter((id) => !body.deletedAttachmentIds.includes(id));
  comment.updatedOn = new Date().toISOString();
  return c.json(true);
});

/** A comment's words travel in a header, which can't hold every letter. */
function wordsIn(header = '') {
  // The pattern holds what encodeURIComponent can produce. Great%20idea becomes "Great idea"; a
  // bare space fails the pattern, and %E0 passes it but can't be decoded. Neither of those leaves
  // a string, so isComment refuses them. A missing header counts as an empty text, and the length
  // is measured after decoding.
  const words = /^[\w.!~*'()%-]*$/.test(header) && decoded(header);
  return isComment(words) ? words : refuse(400, 'txtComment must hold the encoded text.');
}

function decoded(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return undefined;
  }
}

async function filesOf(c: Context<SandboxEnv>) {
  if (!/^multipart\/form-data;.*boundary=/.test(c.req.header('Content-Type') ?? ''))
    refuse(415, 'The body must be a multipart form, with its boundary.');
  const parts = Object.entries(await c.req.parseBody().catch(() => refuse(400, 'The form is broken.')));
  // A part's number must be its place: the second must be fileStream1[file]. A text field or a
  // wrong name drops out here, which leaves fewer files than parts, and the whole form is refused.
  const files = parts.flatMap(([name, file], index) =>
    name === `fileStream${index}[file]` && file instanceof File ? [file] : [],
  );
  if (!files.length || files.length < parts.length)
    refuse(400, 'The files must be fileStream0[file], fileStream1[file] …');
  return files;
}

/** A comment with files, or further files for the user's own. */
comments.post('/api/buzz/uploadComents', async (c) => {
  const { records, user } = c.var;
  if (c.req.header('type') !== 'attachment') refuse(400, 'The type must be "attachment".');
  const textComment = wordsIn(c.req.header('txtComment'));
  const buzzPostId = checkView(c, c.req.header('buzzPostId'), c.req.header('viewId'));
  // The last check that a new comment can fail comes before addComment, so a refused form leaves
  // no comment behind.
  const files = await filesOf(c);
  const changedId = c.req.query('commentId');
  const comment =
    changedId === undefined ? addComment(c, { buzzPostId, textComment }) : ownCommentOf(c, changedId);
  comment.textComment = textComment;
  for (const file of files) {
    const { id } = addAttachment(records, {
      name: file.name,
      contextType: FileContexts.BUZZ_COMMENT_ATTACHMENT,
      uploadedBy: user.userId,
      bytes: new Uint8Array(await file.arrayBuffer()),
      pageCount: isDocument(file.name) ? 1 : undefined,
    });
    comment.attachmentIds.push(id);
  }
  // The comment is JSON text inside a JSON object, so the reader has to parse twice.
  return c.json({ message: JSON.stringify(commentAnswer(records, comment)) });
});
