import { AppConfig } from '@/core/AppConfig';
import type { Sent } from '@/models/module/ModuleJson';

import type { BuzzAttachmentJson } from './BuzzAttachment';

type CommentAttachment = BuzzAttachmentJson & Sent<{ mediaServiceUrl: string; fileName: string }>;

/** A comment on a post, or a reply to one, as the server sends it. */
export interface BuzzComment extends Sent<{
  commentedUserName: string;
  commentedUserImage: string;
  textComment: string;
  /** Addresses, of comments from other apps. */
  videoComment: string;
  audioComment: string;
  commentAttachments: CommentAttachment[];
  /** UTC. */
  updatedOn: string;
  replyCount: number;
}> {
  commentId: number;
  authorId: number | string;
}

/** Whether the signed-in user has written it. */
export const isOwnComment = ({ authorId }: BuzzComment) =>
  String(authorId) === String(AppConfig.getAppUser()?.userId);

export interface BuzzComments {
  buzzComments: BuzzComment[];
  /** This viewing of the post. It goes back with each new comment. */
  buzzPostViewId: number;
}

/** A new comment. Its fields are sent in this order. */
export interface NewBuzzComment {
  buzzPostId: number;
  textComment: string;
  videoComment: '';
  audioComment: '';
  viewId: number;
  replyToCommentId: number | null;
  deletedAttachmentIds: number[];
}

/** A changed comment, likewise. */
export interface ChangedBuzzComment {
  buzzPostId: number;
  textComment: string;
  videoComment: '';
  audioComment: '';
  viewId: number;
  commentId: number;
  replyToCommentId: 0;
  deletedAttachmentIds: number[];
}

interface CommentFile {
  uri: string;
  fileName: string;
}

/** A comment with files. */
export interface CommentUpload {
  buzzPostId: number;
  textComment: string;
  viewId: number;
  attachmentFiles: CommentFile[];
}
