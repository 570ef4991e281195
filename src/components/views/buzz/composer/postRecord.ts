import { AppConfig } from '@/core/AppConfig';
import { Utils } from '@/core/Utils';
import type { BuzzAttachment } from '@/models/buzz/BuzzAttachment';
import { BuzzService } from '@/models/buzz/BuzzService';
import { ShareTypes } from '@/models/codes/buzzCodes';

import type { Audience } from './audience';

/** What stays as it is while a post is written. */
export interface PostIdentity {
  buzzPostId: number;
  createdBy: number | string;
  authorName: string;
  authorProfileImage: string;
  /** JSON text: what the post shares. */
  buzzPostMetaData: string;
}

interface PostContent {
  text: string;
  audience: Audience;
  attachments: readonly BuzzAttachment[];
  /** The readers get it as an e-mail too. */
  copyInMail: boolean;
}

export function newPostIdentity(buzzPostId: number, buzzPostMetaData = '{}'): PostIdentity {
  const user = AppConfig.getAppUser();
  return {
    buzzPostId,
    createdBy: user?.userId ?? '',
    authorName: user?.getFullName() ?? '',
    authorProfileImage: user?.userImage ?? '',
    buzzPostMetaData,
  };
}

/** The whole post, as the server wants it: also with the fields that only the server fills. */
export function toPostRecord(
  { buzzPostId, createdBy, authorName, authorProfileImage, buzzPostMetaData }: PostIdentity,
  { text, audience, attachments, copyInMail }: PostContent,
  status: number,
) {
  const buzzPostShareType = audience.shareType || ShareTypes.SPECIFIC_PROGRAM;
  return {
    buzzPostId,
    status,
    createdBy,
    authorName,
    authorProfileImage,
    businessRoleName: '',
    isUnRead: false,
    contextImage: '',
    buzzPostContent: Utils.sanitizeForXSS(text),
    buzzPostShareType,
    buzzPostContextType: BuzzService.getBuzzPostContextType(buzzPostShareType),
    buzzPostContextId: audience.contextId,
    contextName: '',
    batchId: 0,
    batchName: '',
    buzzPostMetaData,
    viewCount: 0,
    audioReplyCount: 0,
    videoReplyCount: 0,
    textReplyCount: 0,
    createdOn: null,
    audiences: audience.userIds,
    audiencesDetail: [],
    attachments: attachments.map((file) => ({
      attachmentId: file.attachmentId,
      fileUrl: file.fileUrl,
      fileExtension: file.fileExtension,
      attachmentMetaData: file.attachmentMetaData,
      convertedPagesInfo: file.convertedPagesInfo,
      isDownloadable: file.isDownloadable,
      attachmentType: file.attachmentType,
      mediaType: file.mediaType,
    })),
    recentViewers: [],
    isNewPost: false,
    convertedPageInfos: [],
    copyInMail,
  };
}
