import { afterLast } from '@/core/base/StringUtils';
import { SupportedVideoFileExtensions } from '@/core/files/fileKinds';
import { FileUtils } from '@/core/FileUtils';
import { LazyRecord } from '@/models/module/LazyRecord';
import type { Sent } from '@/models/module/ModuleJson';

interface ConvertedPage {
  pageUrl: string;
}

export type BuzzAttachmentJson = Sent<{
  attachmentId: number;
  fileUrl: string;
  fileExtension: string;
  attachmentMetaData: string;
  convertedPagesInfo: ConvertedPage[];
  isDownloadable: boolean;
  attachmentType: number;
  mediaType: number;
}>;

/** A file attached to a post or a comment. */
export class BuzzAttachment extends LazyRecord<BuzzAttachmentJson> {
  attachmentId = this.json.attachmentId || 0;
  fileUrl = this.json.fileUrl || '';
  fileExtension = (this.json.fileExtension || '').replace('.', '');
  attachmentMetaData = this.json.attachmentMetaData || '';
  /** The pages of a document; null while a new file waits to be converted. */
  convertedPagesInfo: ConvertedPage[] | null = this.json.convertedPagesInfo || [];
  isDownloadable = this.json.isDownloadable || false;
  attachmentType = this.json.attachmentType || 1;
  mediaType = this.json.mediaType || 1;

  isNew() {
    return !this.fileUrl && !this.attachmentMetaData;
  }

  isPreviewable() {
    return (
      FileUtils.isDocumentType(this.fileExtension) ||
      SupportedVideoFileExtensions.includes(this.fileExtension)
    );
  }

  /** The converter can't open such a document, and answers with the file itself as its only page. */
  isPasswordProtected() {
    const [page, ...more] = this.convertedPagesInfo ?? [];
    return (
      FileUtils.isDocumentType(this.fileExtension) && !more.length && !!page?.pageUrl?.includes(this.fileUrl)
    );
  }

  setAttachmentId(id: number) {
    this.attachmentId = id;
  }

  setConvertedPagesInfo(pages: ConvertedPage[]) {
    this.convertedPagesInfo = pages;
  }

  setFileUrl(url: string) {
    this.fileUrl = url;
    if (url) this.fileExtension = afterLast(url, '.');
  }

  prepForReUpload() {
    this.fileUrl = '';
    this.attachmentMetaData = '';
    this.convertedPagesInfo = null;
  }
}
