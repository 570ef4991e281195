import { inDays } from '../records/dates';

export const PostStatus = { DRAFT: 1, PUBLISHED: 2 } as const;

export const ShareTypes = {
  SPECIFIC_PROGRAM: 1,
  SPECIFIC_AUDIENCE: 2,
  SPECIFIC_CONTEXT: 3,
  SPECIFIC_TEAM: 4,
  ALL: 5,
  SPECIFIC: 6,
  SPECIFIC_MODULE: 7,
} as const;

export const BuzzTypes = { NORMAL: 1, IDEA: 2, BLOG: 3 } as const;

/** A post as the server keeps it, in its field names where it has any. */
export interface BuzzPost {
  buzzPostId: number;
  /** Its author. */
  userId: number;
  status: number;
  /** Only its id has been given out: nobody sees it before it is saved. */
  isReserved?: boolean;
  buzzType: number;
  buzzPostContent: string;
  buzzPostShareType: number;
  buzzPostContextId: number;
  buzzPostMetaData: string;
  /** The users chosen one by one. */
  audiences: number[];
  attachmentIds: number[];
  createdOn: string;
  updatedOn: string;
  /** Before the sandbox began to count. */
  earlierViews: number;
  /** It comes with 300 comments. */
  isMuchDiscussed?: boolean;
}

export const newPost = (buzzPostId: number, userId: number, more: Partial<BuzzPost> = {}): BuzzPost => {
  const createdOn = inDays(0);
  return {
    buzzPostId,
    userId,
    status: PostStatus.PUBLISHED,
    buzzType: BuzzTypes.NORMAL,
    buzzPostContent: '',
    buzzPostShareType: ShareTypes.ALL,
    buzzPostContextId: 0,
    buzzPostMetaData: '',
    audiences: [],
    attachmentIds: [],
    createdOn,
    updatedOn: more.createdOn ?? createdOn,
    earlierViews: 0,
    ...more,
  };
};
