import { objectsIn, parseJson } from '@/core/base/json';
import type { Sent } from '@/models/module/ModuleJson';

/** One page of a document that the server has turned into pictures. */
export interface ConvertedPageInfo {
  pageUrl: string;
  /** In pixels. */
  pageSize?: { width: number; height: number } | null;
  previewUrl?: string | null;
  /** Of a video: its poster. */
  thumbnailUrl?: string | null;
}

export type DocumentActivityDetailsJson = Sent<{
  activityId: number;
  activityName: string;
  convertedPagesInfo: ConvertedPageInfo[];
  isDownloadable: boolean;
  isEmbedded: boolean;
  isPublished: boolean;
  isPersonalized: boolean;
  isMandatory: boolean;
  extension: string;
  /** A JSON text for each earlier visit, oldest first. */
  usageAnalytics: (string | null)[];
  isComplete: boolean;
  originalUrl: string;
  cumulativeFileSize: number;
}> & {
  /** Under which this visit's usage is saved. */
  analyticsId: number;
};

/** A document as its player needs it. */
export class DocumentActivityDetails {
  readonly activityId: number;
  readonly activityName: string;
  readonly convertedPagesInfo?: ConvertedPageInfo[];
  readonly isDownloadable: boolean;
  readonly isEmbedded: boolean;
  readonly isPublished: boolean;
  readonly isPersonalized: boolean;
  readonly isMandatory: boolean;
  /** Of the uploaded file, without the dot. */
  readonly extension: string;
  /** What was saved of each earlier visit, oldest first. */
  readonly usageAnalytics: unknown[];
  /** As the server saw it when the details were loaded. */
  readonly isComplete: boolean;
  /** The uploaded file, before it was converted. */
  readonly originalUrl?: string;

  constructor(json: Omit<DocumentActivityDetailsJson, 'analyticsId'>) {
    this.activityId = json.activityId || 0;
    this.activityName = json.activityName || '';
    this.convertedPagesInfo = json.convertedPagesInfo ? objectsIn(json.convertedPagesInfo) : undefined;
    this.isDownloadable = json.isDownloadable !== false;
    this.isEmbedded = json.isEmbedded || false;
    this.isPublished = json.isPublished || false;
    this.isPersonalized = json.isPersonalized || false;
    this.isMandatory = json.isMandatory !== false;
    this.extension = json.extension || '';
    this.usageAnalytics = parseAnalytics(json.usageAnalytics);
    this.isComplete = json.isComplete === true;
    this.originalUrl = json.originalUrl ?? undefined;
  }
}

/** The values of the saved usage texts. One that is empty or unreadable is passed over. */
export const parseAnalytics = (saved: unknown): unknown[] =>
  Array.isArray(saved)
    ? saved.map((text) => parseJson<unknown>(text, undefined)).filter((usage) => usage !== undefined)
    : [];
