/*
 * Turns the server's JSON for a feed post into fields with defaults, and answers questions about
 * it, such as who wrote it, how many replies it has and what it shares. Attachments become records
 * of their own, and the metadata text is parsed only when asked for. The static side gathers the
 * codes and the audience choices for callers, removes a post's notification and hands posting
 * permissions to the signed-in user, whom it shares with the rest of the app through `AppConfig`.
 */
import { AppConfig } from '@/core/AppConfig';
import { type JsonObject, objectsIn, parseObject } from '@/core/base/json';
import { FileUtils } from '@/core/FileUtils';
import { services } from '@/core/services';
import { EventTypes } from '@/core/tables/notificationEventTypes';
import type { SubjectPermission } from '@/core/user/subjectPermissions';
import { CorporateUser } from '@/core/user/CorporateUser';
import { K12User } from '@/core/user/K12User';

import { BuzzAttachment, type BuzzAttachmentJson } from './BuzzAttachment';
import { shareTypeDropdownData } from './shareTypeDropdownData';
import * as codes from '@/models/codes/buzzCodes';
import { LazyRecord } from '@/models/module/LazyRecord';
import type { Sent } from '@/models/module/ModuleJson';
import { getUniqueNotificationId } from '@/models/notification/getUniqueNotificationId';

/** A module or an artifact that has been shared in a post or a chat. */
export interface SharedContentMeta {
  /** One of `BuzzPostActionContextTypes`. */
  actionContext: number;
  /**
   * What is shared, to be read together with `actionContext`, which tells its kind.
   */
  contextId: number | string;
  actionUrl: string;
  contextMeta: {
    title: string;
    description: string;
    thumbnail?: string;
    moduleType?: number;
    artifactType?: string;
    sourceImageUrl?: string;
  };
}

export type BuzzPostJson = Sent<{
  buzzPostId: number;
  status: number;
  createdBy: number | string;
  authorName: string;
  authorProfileImage: string;
  businessRoleName: string;
  isUnRead: boolean;
  contextImage: string;
  buzzPostContent: string;
  buzzPostShareType: number;
  buzzPostContextType: number;
  buzzPostContextId: number;
  contextName: string;
  batchId: number;
  batchName: string;
  buzzPostMetaData: string;
  viewCount: number;
  audioReplyCount: number;
  videoReplyCount: number;
  textReplyCount: number;
  createdOn: string;
  audiences: number[];
  audiencesDetail: JsonObject[];
  attachments: BuzzAttachmentJson[];
  recentViewers: JsonObject[];
  convertedPageInfos: JsonObject[];
  copyInMail: boolean;
}>;

/** One post of the social feed. */
export class BuzzPost extends LazyRecord<BuzzPostJson> {
  /**
   * The code tables hang on the class, so callers can write `BuzzPost.ShareTypes` without
   * importing them.
   */
  static readonly BuzzPostStatus = codes.BuzzPostStatus;
  static readonly ShareTypes = codes.ShareTypes;
  static readonly BuzzPostContextTypes = codes.BuzzPostContextTypes;
  static readonly BuzzPostActionContextTypes = codes.BuzzPostActionContextTypes;
  static readonly RelevanceFilters = codes.RelevanceFilters;
  static readonly BuzzErrorTypes = codes.BuzzErrorTypes;
  static readonly shareTypeDropdownData = shareTypeDropdownData;

  buzzPostId = this.json.buzzPostId || 0;
  /**
   * `||` also replaces a 0, so a status of 0 and a missing one both give DRAFT.
   */
  status: number = this.json.status || codes.BuzzPostStatus.DRAFT;
  createdBy = this.json.createdBy || '';
  authorName = this.json.authorName || '';
  authorProfileImage = this.json.authorProfileImage || '';
  businessRoleName = this.json.businessRoleName || '';
  isUnRead = this.json.isUnRead || false;
  contextImage = this.json.contextImage || '';
  /** May hold HTML. */
  buzzPostContent = this.json.buzzPostContent || '';
  /**
   * As with the status, 0 and a missing value both give SPECIFIC_PROGRAM.
   */
  buzzPostShareType: number = this.json.buzzPostShareType || codes.ShareTypes.SPECIFIC_PROGRAM;
  buzzPostContextType = this.json.buzzPostContextType || 0;
  buzzPostContextId = this.json.buzzPostContextId || 0;
  contextName = this.json.contextName || '';
  batchId = this.json.batchId || 0;
  batchName = this.json.batchName || '';
  /** The JSON text of a `SharedContentMeta`, if the post shares something. */
  buzzPostMetaData = this.json.buzzPostMetaData || '';
  viewCount = this.json.viewCount || 0;
  audioReplyCount = this.json.audioReplyCount || 0;
  videoReplyCount = this.json.videoReplyCount || 0;
  textReplyCount = this.json.textReplyCount || 0;
  /**
   * Null, not an empty string, while the post has no time of creation; `setCreatedOn` can fill it
   * later.
   */
  createdOn = this.json.createdOn || null;
  audiences = this.json.audiences || [];
  audiencesDetail = this.json.audiencesDetail || [];
  /**
   * A missing list gives an empty array, so readers needn't check for null.
   */
  attachments = objectsIn(this.json.attachments).map((attachment) => new BuzzAttachment(attachment));
  recentViewers = this.json.recentViewers || [];
  /**
   * Not read from the JSON, and not derived from a missing id: a post is new only after
   * `setNew(true)`.
   */
  isNewPost = false;
  convertedPageInfos = this.json.convertedPageInfos || [];
  copyInMail = this.json.copyInMail || false;

  static clearLocalNotificationForThisBuzz(buzzPostId: number | string) {
    // The id must be built from the same post id and event type as when the notification was
    // shown, or the tray entry won't be found. For post 77 it is 'TovrinBUZZ77'.
    services.cancelLocalNotification(
      getUniqueNotificationId({ uniqueId: buzzPostId, eventType: EventTypes.BUZZ_POST_CREATED }),
    );
  }

  /** Gives the user the permissions that decide where they may post. False when none were handed in. */
  static setPermissionsToBuzz(userSkillRoleInfo?: Sent<{ permissions: SubjectPermission[] }> | null) {
    if (!userSkillRoleInfo) return false;
    // Role information without a list counts as no permissions, so the user's earlier ones are
    // replaced by an empty list.
    const permissions = userSkillRoleInfo.permissions ?? [];
    const user = AppConfig.getAppUser();
    // Only these two kinds of user have the setters. For another kind, or with nobody signed in,
    // nothing is stored, yet the result is still true: it tells that role information came in, not
    // that it was applied.
    if (user instanceof CorporateUser || user instanceof K12User) {
      // Stored twice, as bare ids and as whole entries with their metadata. Both must come from
      // the same list to stay in step.
      user.setSubjectLevelPermissions(permissions.map(({ permissionId }) => permissionId));
      user.setSubjectLevelPermissionsWithMeta(permissions);
    }
    return true;
  }

  get mediaResponsesCount() {
    // Computed on each read, so it follows any change to the counts; with 2 audio and 1 video
    // reply it is 3.
    return this.videoReplyCount + this.audioReplyCount;
  }

  get totalResponsesCount() {
    return this.textReplyCount + this.mediaResponsesCount;
  }

  isDraft() {
    // The status may come as a text.
    return Number(this.status) === codes.BuzzPostStatus.DRAFT;
  }

  /** Whether the signed-in user has written it. */
  isOwn() {
    // Ids may be numbers or texts, so both sides are compared as text: 7 and '7' match. With
    // nobody signed in the right side is 'undefined', which the empty default of `createdBy`
    // doesn't match.
    return String(this.createdBy) === String(AppConfig.getAppUser()?.userId);
  }

  isNew() {
    return this.isNewPost;
  }

  /** Of the author's picture. */
  getThumbnailUrl() {
    return FileUtils.getThumbnailUrl(this.authorProfileImage);
  }

  /** Empty when the text is missing or unreadable. */
  getBuzzPostMetaData(): Readonly<Partial<SharedContentMeta>> {
    // Kept under the text, which the post editor may replace.
    return this.readOnce(`meta:${this.buzzPostMetaData}`, () => parseObject(this.buzzPostMetaData) ?? {});
  }

  setCreatedOn(time: string) {
    this.createdOn = time;
  }

  /**
   * Sets the flag that `isNew` returns; the post's id and status are not touched.
   */
  setNew(isNew: boolean) {
    this.isNewPost = isNew;
  }
}
