import { objectsIn } from '@/core/base/json';
import { FileTypeUtils } from '@/core/FileTypeUtils';
import { FileUtils } from '@/core/FileUtils';
import type { FileContextType } from '@/core/tables/fileContextTypes';
import type { ConvertedPageInfo } from '@/models/activity/DocumentActivityDetails';
import type { Sent } from '@/models/module/ModuleJson';

const AttachmentTypes = { FILE: 1, AUDIO: 2, VIDEO: 3, IMAGE: 1000 } as const;
const MediaTypes = { VIDEO: 1, AUDIO: 2, FILE: 3 } as const;

/** The `customReason` of a failed pick, recording or read. One of them is 0: never test it for truth. */
export const FileErrorTypes = { PICKERERROR: 0, FILEDOESNOTEXIST: 1, FILEPATHNOTAVAILABLE: 2 } as const;

export type AttachmentJson = Sent<{
  attachmentId: number;
  fileUrl: string;
  fileExtension: string;
  attachmentMetaData: string;
  attachmentContextType: FileContextType;
  convertedPagesInfo: ConvertedPageInfo[];
  isDownloadable: boolean;
  attachmentType: number;
  mediaType: number;
  uploadedBy: number;
}>;

/** A file that is attached to a comment, a message, an answer, an evaluation or an activity. */
export class Attachment {
  static readonly AttachmentTypes = AttachmentTypes;
  static readonly MediaTypes = MediaTypes;

  attachmentId: number;
  fileUrl: string;
  /** Without its dot, in the letter case that it came in. */
  fileExtension: string;
  attachmentMetaData: string;
  attachmentContextType?: FileContextType;
  convertedPagesInfo: ConvertedPageInfo[];
  isDownloadable: boolean;
  attachmentType: number;
  mediaType: number;
  uploadedBy: number;

  constructor(json: AttachmentJson = {}) {
    this.attachmentId = json.attachmentId || 0;
    this.fileUrl = json.fileUrl || '';
    this.fileExtension = (json.fileExtension || '').replace('.', '');
    this.attachmentMetaData = json.attachmentMetaData || '';
    this.attachmentContextType = json.attachmentContextType ?? undefined;
    this.convertedPagesInfo = objectsIn(json.convertedPagesInfo);
    this.isDownloadable = json.isDownloadable || false;
    this.attachmentType = json.attachmentType || AttachmentTypes.FILE;
    this.mediaType = json.mediaType || MediaTypes.VIDEO;
    this.uploadedBy = json.uploadedBy || 0;
  }

  isNew() {
    return !this.fileUrl && !this.attachmentMetaData;
  }

  isPreviewable() {
    return (
      FileUtils.isDocumentType(this.fileExtension) ||
      FileTypeUtils.SupportedVideoFileExtensions.includes(this.fileExtension)
    );
  }

  /** The converter can't open such a document, and answers with the file itself as its only page. */
  isPasswordProtected() {
    const [page, ...more] = this.convertedPagesInfo;
    return (
      FileUtils.isDocumentType(this.fileExtension) && !more.length && !!page?.pageUrl?.includes(this.fileUrl)
    );
  }

  setAttachmentId(id: number) {
    this.attachmentId = id;
  }

  setFileUrl(url: string) {
    this.fileUrl = url;
    if (url) this.fileExtension = FileUtils.getFileExtensionFromFileUrl(url);
  }

  setConvertedPagesInfo(pages: ConvertedPageInfo[]) {
    this.convertedPagesInfo = pages;
  }
}
