import { useLatestCallback } from '@/core/base/useLatestCallback';
import { navigateTo, type Navigator, pushScreen } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Program } from '@/models/skill/Program';

import { ProgramCard } from './ProgramCard';
import { TileList, type TileListOptions } from './TileList';

interface Props extends TileListOptions {
  programs: readonly Program[];
  showsScores: boolean;
  navigation: Navigator;
}

/** Programmes, each of which opens its skills. */
export function ProgramTiles({ programs, showsScores, navigation, ...options }: Props) {
  const { horizontal } = options;
  // The grid stands on the very route that it opens, and must still be there on the way back.
  const go = horizontal ? navigateTo : pushScreen;
  const open = useLatestCallback(({ programId, name }: Program) =>
    go(navigation, RouteNames.MAXED_SINGLE_WIDGET_VIEW, {
      key: MaxedSingleWidgetViewKeys.SKILLS,
      title: name,
      programId,
      fromProgramWidget: 'fromProgramWidget',
    }),
  );

  return (
    <TileList
      {...options}
      items={programs}
      keyOf={({ programId }) => programId}
      renderTile={(program) => (
        <ProgramCard program={program} showsScore={showsScores} horizontal={horizontal} onPress={open} />
      )}
    />
  );
}
