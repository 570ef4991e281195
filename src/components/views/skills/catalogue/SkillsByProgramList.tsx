import { FlatList, View } from 'react-native';

import { WidgetHeader } from '@/components/labels/WidgetHeader';
import { CardRow, useCardRow } from '@/components/widgets/CardRow';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import type { Skill } from '@/models/skill/Skill';

import { type ProgramSection, sectionsByProgram } from './catalogueRules';
import { SkillCard } from './SkillCard';

interface Props {
  skillsData: readonly Skill[];
  navigation: Navigator;
  /** On a tab of its own it scrolls; on the dashboard the page around it does. */
  isScrollExperienceEnabled?: boolean;
}

/** A row of pictures for each programme. They lead to a search for its modules. */
export function SkillsByProgramList({ skillsData, navigation, isScrollExperienceEnabled = false }: Props) {
  const searchModules = (searchText: string) =>
    navigateTo(navigation, RouteNames.SEARCH_VIEW, {
      canDelayRender: false,
      searchText,
      triggerAutomaticSearch: true,
    });

  return (
    <FlatList
      data={sectionsByProgram(skillsData)}
      keyExtractor={({ title }) => `program-${title}`}
      renderItem={({ item }) => <Section {...item} searchModules={searchModules} />}
      scrollEnabled={isScrollExperienceEnabled}
      initialNumToRender={5}
      maxToRenderPerBatch={5}
      showsVerticalScrollIndicator={false}
    />
  );
}

function Section({ title, skills, searchModules }: ProgramSection & { searchModules(text: string): void }) {
  const { row, scrollToStart } = useCardRow<Skill>();
  const searchSkill = useLatestCallback(({ name }: Skill) => searchModules(`skill:${name}`));
  return (
    <View>
      <WidgetHeader
        title={title}
        count={skills.length}
        rightButtonText={texts().module.viewAllModules}
        onTitlePress={scrollToStart}
        onRightButtonPress={() => searchModules(`program:${title}`)}
      />
      <CardRow
        ref={row}
        data={skills}
        keyExtractor={({ skillId }) => String(skillId)}
        renderItem={({ item }) => <SkillCard rowData={item} horizontal showOnlyImage onPress={searchSkill} />}
      />
    </View>
  );
}
