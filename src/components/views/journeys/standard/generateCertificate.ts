import {
  downloadMessageForCertificate,
  viewCertificate,
} from '@/components/views/modules/certificate/certificateFiles';
import { AppConfig } from '@/core/AppConfig';
import { FileUtils } from '@/core/FileUtils';
import { requestJson } from '@/core/http/requestJson';
import { ShareUtils } from '@/core/ShareUtils';

/** Has the server generate a journey's certificate, and opens its picture. Tells the learner of a failure. */
export async function generateCertificate(journeyId: number) {
  const share = ShareUtils.shareLater();
  const url = AppConfig.getApiUrl('api/admin/generateCertificateForUser?certificateType=3');
  const answer = await requestJson<{ imagePath?: string | null } | null>(url, {
    method: 'POST',
    body: { courseId: journeyId },
    isChange: false,
    isOfflineEnabled: true,
  }).catch(() => undefined);
  const certificateURL = answer?.imagePath;
  if (!certificateURL) return downloadMessageForCertificate(false);
  await viewCertificate({ certificateURL, name: FileUtils.getFileNameToShow(certificateURL), share });
}
