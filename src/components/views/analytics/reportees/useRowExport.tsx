import { useRef } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { ExportMenu } from '@/components/views/analytics/exports/ExportMenu';
import { useReportExport } from '@/components/views/analytics/exports/useReportExport';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { useHeader } from '@/navigation/useHeader';

interface Exports {
  /** There is something to export, and the header is this list's. */
  isOffered: boolean;
  exportTable: () => Promise<string>;
  exportDetails?: () => Promise<string>;
}

/** Gives the header its download button while the list has rows. Put the menu, which this returns, beside the list. */
export function useRowExport({ isOffered, exportTable, exportDetails }: Exports) {
  const menu = useRef<ModalHandle>(null);
  const { isExporting, exportReport } = useReportExport();
  useHeader<'MyPeopleAnalyticsView'>({
    canShowDownloadIcon: isOffered && ApplicationConfiguration.enableExportOptionInMyPeopleAnalytics,
    onPressDownload: () => menu.current?.open(),
    showSpinner: isExporting,
  });
  return (
    <ExportMenu
      menu={menu}
      onExportTable={() => void exportReport(exportTable)}
      onExportDetails={exportDetails && (() => void exportReport(exportDetails))}
    />
  );
}
