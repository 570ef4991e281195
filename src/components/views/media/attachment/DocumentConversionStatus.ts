import { ConversionStatus } from '@/core/tables/conversionStatus';
import type { ConvertedPageInfo } from '@/models/activity/DocumentActivityDetails';
import type { Sent } from '@/models/module/ModuleJson';

type DocumentConversionStatusJson = Sent<{
  [
    Name in keyof DocumentConversionStatus as DocumentConversionStatus[Name] extends () => unknown
      ? never
      : Name
  ]: DocumentConversionStatus[Name];
}>;

/** How far the server has got with an uploaded document. It is sent back whole, unread fields too. */
export class DocumentConversionStatus {
  static readonly ConversionStatus = ConversionStatus;

  contextId: number;
  contextType: number;
  attachmentId: number;
  fileName: string;
  filePath: string;
  /** A `ConversionStatus`; the server spells it so. */
  conversationStatus: number;
  fileType: unknown;
  pagesConverted: number;
  noOfPages: number;
  conversionToken: string;
  activityId: number;
  isConversionRequired: boolean;
  errorCode: number;
  convertedPagesInfo: ConvertedPageInfo[];
  actualContentPaths: string[];
  previewContentPaths: string[];

  constructor(json: DocumentConversionStatusJson = {}) {
    this.contextId = json.contextId || 0;
    this.contextType = json.contextType || 0;
    this.attachmentId = json.attachmentId || 0;
    this.fileName = json.fileName || '';
    this.filePath = json.filePath || '';
    this.conversationStatus = json.conversationStatus || ConversionStatus.NOTSTARTED;
    this.fileType = json.fileType;
    this.pagesConverted = json.pagesConverted || 0;
    this.noOfPages = json.noOfPages || 0;
    this.conversionToken = json.conversionToken || '';
    this.activityId = json.activityId || 0;
    this.isConversionRequired = json.isConversionRequired === true;
    this.errorCode = json.errorCode || 0;
    this.convertedPagesInfo = json.convertedPagesInfo || [];
    this.actualContentPaths = json.actualContentPaths || [];
    this.previewContentPaths = json.previewContentPaths || [];
  }

  isConversionNotStarted(): boolean {
    return this.conversationStatus === ConversionStatus.NOTSTARTED;
  }

  isConversionProcessInProgress(): boolean {
    return this.conversationStatus === ConversionStatus.INPROGRESS;
  }

  isConversionStatusCompleted(): boolean {
    return this.conversationStatus === ConversionStatus.COMPLETED;
  }

  /** Completed, and with every page there. */
  isConversionProcessCompleted(): boolean {
    return this.isConversionStatusCompleted() && this.noOfPages > 0 && this.pagesConverted === this.noOfPages;
  }

  isAnyPageConverted(): boolean {
    return (
      this.isConversionProcessInProgress() && this.pagesConverted > 0 && this.pagesConverted <= this.noOfPages
    );
  }

  getTotalPageCount(): number {
    return this.noOfPages;
  }

  getPagesConverted(): number {
    return this.pagesConverted;
  }
}
