import { hasWebScheme } from '@/components/text/splitAtLinks';
import { AppConfig } from '@/core/AppConfig';
import type { JsonObject } from '@/core/base/json';
import { RequestError } from '@/core/http/RequestError';
import type { DocumentActivityDetailsJson } from '@/models/activity/DocumentActivityDetails';
import { getDocumentActivityDetails } from '@/models/activity/getDocumentActivityDetails';
import { withUsageOnDevice } from '@/models/activity/withUsageOnDevice';
import type { Sent } from '@/models/module/ModuleJson';

type Answer = DocumentActivityDetailsJson &
  Sent<{ isScrom: boolean; isAnimatedPpt: boolean; isXAPI: boolean; lrsConfig: JsonObject }>;

export type InteractiveActivityDetails = Answer & { launchUrl: string };

/** Details that name no web address are a failure: there is nothing to play. */
export async function getInteractiveActivityDetails(
  ...request: Parameters<typeof getDocumentActivityDetails>
): Promise<InteractiveActivityDetails> {
  const [answer, laterUsage] = await withUsageOnDevice(request[0], () =>
    getDocumentActivityDetails<Answer>(...request),
  );
  const pageUrl = answer.convertedPagesInfo?.[0]?.pageUrl?.trim() ?? '';
  if (!hasWebScheme(pageUrl)) throw new RequestError('empty');
  const launchUrl = await AppConfig.getInteractiveActivityUrl(pageUrl);
  return { ...answer, usageAnalytics: [...(answer.usageAnalytics ?? []), ...laterUsage], launchUrl };
}
