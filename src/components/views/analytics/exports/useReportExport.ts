import { useState } from 'react';

import { showNotice } from '@/components/notice/showNotice';
import { FileUtils } from '@/core/FileUtils';
import { RequestError } from '@/core/http/requestJson';
import { ShareUtils } from '@/core/ShareUtils';
import { texts } from '@/language/texts';

/**
 * Runs an export, which resolves when its file is saved, and says how it ended, also after the screen was left.
 * While `isExporting`, the header shows its spinner.
 */
export function useReportExport() {
  const [running, setRunning] = useState(0);

  async function exportReport(save: () => Promise<string>) {
    const { module, peopleAnalytics } = texts();
    const shareOnIos = ShareUtils.shareLaterOnIos();
    if (!(await FileUtils.mayDownload())) {
      showNotice({ text: module.permissionMandatoryText, color: 'ALERT' });
      return;
    }
    setRunning((count) => count + 1);
    try {
      const path = await save();
      showNotice({ text: peopleAnalytics.alert.reportDownloaded, color: 'SUCCESS', duration: 'short' });
      shareOnIos({ url: path });
    } catch (error) {
      // Whoever has logged out doesn't wait for it any more.
      if (!(error instanceof RequestError && error.reason === 'aborted'))
        showNotice({ text: peopleAnalytics.alert.reportDownloadFailed, color: 'ALERT', duration: 'short' });
    }
    setRunning((count) => count - 1);
  }

  return { isExporting: running > 0, exportReport };
}
