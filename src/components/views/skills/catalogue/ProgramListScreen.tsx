import type { FullScreenWidgetProps } from '@/components/views/modules/lists/FullScreenWidgetProps';
import { withNameLike } from '@/components/views/skills/byName';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { GridStates } from './GridStates';
import { ProgramTiles } from './ProgramTiles';
import { useHeaderSearch } from './useHeaderSearch';
import { usePrograms } from './usePrograms';

/** All the learner's programmes, with a search in the header. */
export function ProgramListScreen({ navigation }: FullScreenWidgetProps) {
  const { status, programs, showsScores } = usePrograms();
  const { module, program, common } = texts();
  const searchText = useHeaderSearch(module.searchProgram);
  const shown = withNameLike(programs, searchText);

  return (
    <GridStates
      status={status}
      widgetKey={DashboardWidgetKeys.PROGRAM}
      hasNoMatch={shown.length === 0}
      emptyText={programs.length > 0 ? common.emptyView.noDataFound : program.emptyView.noProgramMappedToYou}
      emptyDrawing={IllustrationNames.programEmptyVIEW}
    >
      <ProgramTiles
        key={searchText}
        programs={shown}
        showsScores={showsScores}
        navigation={navigation}
        onRefresh={status.reload}
      />
    </GridStates>
  );
}
