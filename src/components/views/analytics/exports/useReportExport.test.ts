import { act, renderHook } from '@testing-library/react-native';
import { showShareSheet } from '@test/platform/share/share';
import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { currentNotice, showNotice } from '@/components/notice/showNotice';
import { provideServices } from '@/core/services';
import { AnalyticsExportService } from '@/models/people/AnalyticsExportService';
import { PeopleAnalyticsExcelExport } from '@/models/people/PeopleAnalyticsExcelExport';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { useReportExport } from './useReportExport';

const fileUrl = 'https://cdn.test/team.xlsx';

test.each([
  ['a table', () => PeopleAnalyticsExcelExport.exportExcel(false, [])],
  ['the detailed report', () => AnalyticsExportService.downloadLearnerModuleAnalytics(1001)],
])('on an iPhone %s is offered to a manager who has gone on to another screen', async (_, save) => {
  let screen = 'report';
  showShareSheet.mockClear();
  jest.spyOn(PlatformUtils, 'isiOS').mockReturnValue(true);
  signIn();
  provideServices({
    showNotice,
    noteScreen() {
      const before = screen;
      return () => screen === before;
    },
  });
  const made = () => {
    screen = 'quiz';
    return { exportStatus: 3, fileUrl };
  };
  stubServer({
    exportDataToExcel: made,
    downloadLearnerModuleAnalytics: made,
    'cdn.test': () => new Response('a workbook'),
  });
  const { result } = renderHook(() => useReportExport());
  await act(() => result.current.exportReport(save));
  expect(showShareSheet).not.toHaveBeenCalled();

  currentNotice()!.action!.onPress!();
  expect(showShareSheet).toHaveBeenCalledTimes(1);
});
