import { MOST_TILES } from '@/components/views/skills/gridColumns';
import { WidgetBody } from '@/components/widgets/WidgetBody';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import type { DeclaredPieces } from '@/navigation/slots';

import { ProgramTiles } from './ProgramTiles';
import { usePrograms } from './usePrograms';
import { useWidgetReport } from './useWidgetReport';

/** The row of programmes on the dashboard. */
export function ProgramListView(props: DeclaredPieces['ProgramListView']) {
  const { navigation, logInfo, showLimitedItems, onRendered } = props;
  const { status, count, ...tiles } = usePrograms({
    logInfo,
    limit: showLimitedItems ? MOST_TILES : undefined,
  });
  useWidgetReport(props, status, count);

  return (
    <WidgetBody widgetKey={DashboardWidgetKeys.PROGRAM} status={status}>
      <ProgramTiles {...tiles} horizontal navigation={navigation} onReceivingListRef={onRendered} />
    </WidgetBody>
  );
}
