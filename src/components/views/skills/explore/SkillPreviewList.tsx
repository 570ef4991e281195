import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeaderScroller } from '@/components/collapsingHeader/HeaderScroller';
import { Glyph } from '@/components/images/Glyph';
import { EmptyView } from '@/components/lists/EmptyView';
import { PagedList } from '@/components/lists/PagedList';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { ModuleListItem } from '@/components/views/modules/cards/ModuleListItem';
import { ModuleSectionHeader } from '@/components/views/skills/ModuleSectionHeader';
import { texts } from '@/language/texts';
import { LearnerModule } from '@/models/module/LearnerModule';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import type { SkillPreview } from './explorationService';
import { providerSections, type SkillModuleSection } from './providerSections';

type Row = LearnerModule | SkillModuleSection<LearnerModule>;

interface Props extends Pick<SkillPreview, 'modules' | 'enrolledLearnerCount'> {
  onPress: (module: LearnerModule) => void;
}

/** Under a collapsing header: how many learn the skill, and its modules by course partner. */
export function SkillPreviewList({ modules, enrolledLearnerCount, onPress }: Props) {
  const rows = useMemo(
    () => providerSections(modules).flatMap((section): Row[] => [section, ...section.data]),
    [modules],
  );
  const renderRow = (row: Row) => (
    <View style={styles.row}>
      {row instanceof LearnerModule ? (
        <ModuleListItem rowData={row} showAll fromExplore onPress={onPress} />
      ) : (
        <ModuleSectionHeader title={row.title} count={row.data.length} />
      )}
    </View>
  );

  return (
    <PagedList
      data={rows}
      renderItem={renderRow}
      renderScrollComponent={HeaderScroller}
      getItemType={(row) => (row instanceof LearnerModule ? row.moduleType : 'heading')}
      contentContainerStyle={styles.list}
      ListHeaderComponent={<LearnerCount count={enrolledLearnerCount} />}
      ListEmptyComponent={
        <EmptyView
          isSVG
          icon={IllustrationNames.moduleEmptyVIEW}
          text={texts().module.emptyView.moduleExplorationEmptyText}
          ctrStyle={CommonStyles.emptyViewMargin}
        />
      }
    />
  );
}

function LearnerCount({ count }: { count: number }) {
  const { learner, learners } = texts().terms;
  return (
    <View style={styles.bar}>
      <Glyph name={AppImages.teamsUnfilledSVG} size={16} />
      <AppText style={styles.count}>
        <AppText type={TextType.BOLD}>{count}</AppText>
        {` ${count === 1 ? learner : learners} enrolled`}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  list: { paddingBottom: 16 },
  row: { paddingHorizontal: outlines.list.paddingHorizontal },
  bar: {
    ...CommonStyles.shadowView,
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginBottom: 8,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Theme.PALEGREY,
    backgroundColor: Theme.WHITE,
  },
  count: { flexShrink: 1 },
});
