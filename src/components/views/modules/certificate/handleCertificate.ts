import { AppConfig } from '@/core/AppConfig';
import { FileUtils } from '@/core/FileUtils';
import { requestJson } from '@/core/http/requestJson';
import { ShareUtils } from '@/core/ShareUtils';

import { downloadCertificate, downloadMessageForCertificate, viewCertificate } from './certificateFiles';

interface GeneratedCertificate {
  imagePath?: unknown;
  pdfPath?: unknown;
}

/** Has the server generate a module's certificate, and opens its picture or its PDF. Tells the learner of a failure. */
export async function handleCertificate(moduleId: number | undefined, isDownload = false) {
  const share = ShareUtils.shareLater();
  const generated = await generateCertificate(moduleId).catch(() => undefined);
  const certificateURL = isDownload ? generated?.pdfPath : generated?.imagePath;
  if (!certificateURL || typeof certificateURL !== 'string') return downloadMessageForCertificate(false);

  const open = isDownload ? downloadCertificate : viewCertificate;
  await open({ certificateURL, name: FileUtils.getFileNameToShow(certificateURL), share });
}

const generateCertificate = (courseId: number | undefined) =>
  requestJson<GeneratedCertificate | null>(AppConfig.getApiUrl('api/admin/generateCertificateForUser'), {
    method: 'POST',
    body: { courseId },
    isChange: false,
    isOfflineEnabled: true,
  });
