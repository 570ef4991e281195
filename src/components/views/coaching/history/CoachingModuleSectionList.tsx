import type { ReactNode } from 'react';
import { FlatList, ScrollView, View } from 'react-native';

import { EmptyView } from '@/components/lists/EmptyView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { emptyFn } from '@/core/base/emptyFn';
import { Utils } from '@/core/Utils';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { ResetOrSkipChoice } from './ResetOrSkipChoice';
import { type SuggestedModule, SuggestedModuleCard } from './SuggestedModuleCard';

export interface SuggestedSection<Module extends SuggestedModule> {
  skillId: number;
  /** The skill's name. */
  title: string;
  data: [Module[]];
}

interface Props<Module extends SuggestedModule> {
  recommendedLearningSkills: SuggestedSection<Module>[];
  showSelect?: boolean;
  selectedModules?: Module[];
  onSelectModule?: (module: Module) => void;
  selectedAction?: boolean;
  setSelectedAction?: (action: boolean) => void;
  title?: string;
  renderListHeader?: () => ReactNode;
  renderListFooter?: () => ReactNode;
}

/** The modules that help with some skills, a row for each. With `showSelect` they can be chosen. */
export function CoachingModuleSectionList<Module extends SuggestedModule>({
  recommendedLearningSkills: sections,
  showSelect = false,
  selectedModules = [],
  onSelectModule = emptyFn,
  selectedAction,
  setSelectedAction = emptyFn,
  title = texts().coach.recommendedLearningExperience,
  renderListHeader,
  renderListFooter,
}: Props<Module>) {
  const isSelected = ({ moduleId }: Module) => selectedModules.some((each) => each.moduleId === moduleId);

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      // Under the header, every other child is a section's title.
      stickyHeaderIndices={sections.map((_, index) => 1 + 2 * index)}
      contentContainerStyle={[CommonStyles.readingColumn, styles.list]}
    >
      <View>
        {renderListHeader?.()}
        {sections.length > 0 && (
          <AppText role="heading" type={TextType.MSEMIBOLD} style={styles.title}>
            {title}
          </AppText>
        )}
        {showSelect && sections.length > 0 && (
          <ResetOrSkipChoice selectedAction={selectedAction} onSelect={setSelectedAction} />
        )}
      </View>
      {sections.flatMap(({ skillId, title: skillName, data: [modules] }) => [
        <AppText
          key={`${skillId}, title`}
          type={TextType.SEMIBOLD}
          numberOfLines={1}
          style={styles.sectionTitle}
        >
          {Utils.capitalizeFirstLetter(skillName)}
        </AppText>,
        modules.length > 0 ? (
          <FlatList
            key={skillId}
            horizontal
            data={modules}
            extraData={selectedModules}
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.modules}
            keyExtractor={({ moduleId }, index) => String(moduleId ?? index)}
            renderItem={({ item }) => (
              <SuggestedModuleCard
                module={item}
                isSelected={isSelected(item)}
                onPress={showSelect ? () => onSelectModule(item) : undefined}
              />
            )}
          />
        ) : (
          <EmptyView
            key={skillId}
            isSVG
            icon={IllustrationNames.skillEmptyVIEW}
            width={25}
            height={25}
            textType={TextType.SNORMAL}
            text={texts().coach.modulesEmptyText}
          />
        ),
      ])}
      {renderListFooter?.()}
    </ScrollView>
  );
}

const styles = AppStyleSheet.create({
  list: { paddingBottom: 16 },
  title: { paddingTop: 16, paddingHorizontal: 16 },
  sectionTitle: {
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: CurrentTheme.Theme.BACKGROUNDCOLOR,
  },
  // Room for the cards' shadow.
  modules: { gap: 12, paddingTop: 4, paddingBottom: 12, paddingHorizontal: 16 },
});
