import { useCallback, useMemo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { ITEM_HEIGHT } from '@/components/views/modules/cards/exploreCardSize';
import {
  ExploreModuleItem,
  type ExploreModuleItemProps,
} from '@/components/views/modules/cards/ExploreModuleItem';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { Artifact, type ArtifactJson } from '@/models/artifact/Artifact';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { LearnerModule } from '@/models/module/LearnerModule';
import type { Module } from '@/models/module/Module';

import { ArtifactItem, type ArtifactItemProps } from './ArtifactItem';

/** A module, an artifact, or the server's record of one. */
export type ExploreRow = Module | ArtifactJson;

type ForAll = 'navigation' | 'scrollTypeHorizontal' | 'canShowSkillName' | 'recommended' | 'category';
type ForModules = 'showEnrollButton' | 'isFromAddSkill' | 'isFromSearch';
type FromModules = 'onModuleItemClicked' | 'onModuleItemClose' | 'updateModuleEnrollmentStatus';
type ForArtifacts = 'viewSource' | 'skillId' | 'reloadSearchView' | 'onArtifactItemClicked';

export interface ExploreCardOptions
  extends
    Pick<ExploreModuleItemProps, ForAll | ForModules | FromModules>,
    Pick<ArtifactItemProps, ForArtifacts> {
  /** Cards have room for the activity that matched the search. */
  isInResultsMode?: boolean;
  itemContainerStyle?: StyleProp<ViewStyle>;
}

const MATCHED_ACTIVITY_HEIGHT = 50;

/** A list's `renderItem`. Its cards aren't drawn again for callbacks or a style that are written in place. */
export function useExploreCard(options: ExploreCardOptions) {
  const { navigation, scrollTypeHorizontal = true, canShowSkillName, recommended, category } = options;
  const { showEnrollButton = false, isFromAddSkill, isFromSearch, isInResultsMode, skillId } = options;
  const { viewSource = Artifact.ViewSource.RECOMMENDED } = options;

  const latest = useLatestCallback(() => options);
  const style = StyleSheet.flatten([scrollTypeHorizontal ? inStrip : inGrid, options.itemContainerStyle]);
  const styleText = JSON.stringify(style);
  // eslint-disable-next-line react-hooks/exhaustive-deps -- A style counts by its content.
  const containerStyle = useMemo(() => style, [styleText]);

  const [forModule, forArtifact] = useMemo(
    () => [
      {
        onModuleItemClicked: () => latest().onModuleItemClicked?.(),
        onModuleItemClose: () => latest().onModuleItemClose?.(),
        updateModuleEnrollmentStatus: (id: number) => latest().updateModuleEnrollmentStatus?.(id),
      },
      {
        onArtifactItemClicked: () => latest().onArtifactItemClicked?.(),
        reloadSearchView: () => latest().reloadSearchView?.(),
      },
    ],
    [latest],
  );
  const forAll = useMemo(
    () => ({ navigation, scrollTypeHorizontal, canShowSkillName, recommended, category, isFromAddSkill }),
    [navigation, scrollTypeHorizontal, canShowSkillName, recommended, category, isFromAddSkill],
  );

  return useCallback(
    (row: ExploreRow) => {
      const record = recordOf(row);
      return record instanceof Artifact ? (
        <ArtifactItem
          {...forAll}
          {...forArtifact}
          artifactItem={record}
          containerStyle={containerStyle}
          itemHeight={ITEM_HEIGHT + (isInResultsMode ? MATCHED_ACTIVITY_HEIGHT : 0)}
          viewSource={viewSource}
          skillId={skillId}
        />
      ) : (
        <ExploreModuleItem
          {...forAll}
          {...forModule}
          moduleData={record}
          containerStyle={containerStyle}
          showEnrollButton={showEnrollButton}
          canShowActivityName={isInResultsMode}
          isFromSearch={isFromSearch}
        />
      );
    },
    // prettier-ignore
    [forAll, forArtifact, forModule, containerStyle, isInResultsMode, viewSource, skillId, showEnrollButton, isFromSearch],
  );
}

/** For `getItemType`: a card is reused only for its own kind. */
export const kindOfRow = (row: ExploreRow) =>
  row.moduleType === ModuleTypes.ARTIFACT ? 'artifact' : 'module';

/** Built once for each row, or every drawing of the list would draw every card. */
const built = new WeakMap<ExploreRow, LearnerModule>();

function recordOf(row: ExploreRow): LearnerModule {
  if (row instanceof LearnerModule) return row;
  const Record = kindOfRow(row) === 'artifact' ? Artifact : LearnerModule;
  const record = built.get(row) ?? new Record(row as ArtifactJson);
  built.set(row, record);
  return record;
}

// The cards stand where those of the skeleton stood, and end level with their neighbours.
const inStrip: ViewStyle = { alignSelf: 'stretch' };
const inGrid: ViewStyle = { ...outlines.gridPlace, alignSelf: 'stretch', width: 'auto', flexGrow: 1 };
