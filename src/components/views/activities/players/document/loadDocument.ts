import { AppConfig } from '@/core/AppConfig';
import { DocumentActivityDetails, type ConvertedPageInfo } from '@/models/activity/DocumentActivityDetails';
import { getDocumentActivityDetails } from '@/models/activity/getDocumentActivityDetails';
import { withUsageOnDevice } from '@/models/activity/withUsageOnDevice';
import { timeInFront } from '@/platform/app/timeInFront';

export interface LoadedDocument {
  documentDetails: DocumentActivityDetails;
  /** At least one. */
  pages: ConvertedPageInfo[];
  analyticsId: number;
  /** By `timeInFront`. The visit's time counts from here. */
  askedAt: number;
}

/** Rejects when there is nothing to read. */
export async function loadDocument(
  activityId: number,
  { isHostedModule, moduleId }: { isHostedModule?: boolean; moduleId?: number },
  signal: AbortSignal,
): Promise<LoadedDocument> {
  const askedAt = timeInFront();
  const [answer, laterUsage] = await withUsageOnDevice(activityId, () =>
    getDocumentActivityDetails(activityId, isHostedModule, moduleId, { signal }),
  );
  const usageAnalytics = [...(answer.usageAnalytics ?? []), ...laterUsage];
  const documentDetails = new DocumentActivityDetails({ ...answer, usageAnalytics });
  const { convertedPagesInfo = [] } = documentDetails;
  if (!convertedPagesInfo.length) throw new Error('The document has no pages.');
  const pages = await Promise.all(
    convertedPagesInfo.map(async (page) => ({
      ...page,
      pageUrl: await AppConfig.getOfflinePageUrl(page.pageUrl),
    })),
  );
  return { documentDetails, pages, analyticsId: answer.analyticsId, askedAt };
}
