import { View } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppView } from '@/components/motion/AppView';
import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { ExplorableSkill } from '@/models/skill/ExplorableSkill';
import type { ScreenProps } from '@/navigation/slots';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { ExplorableSkillList } from './ExplorableSkillList';
import { FootButton } from './FootButton';
import { ProficiencySheet } from './ProficiencySheet';
import { useSkillSelection } from './useSkillSelection';

/** Where learners pick skills of their own, each at a level. */
export function ExploreSkillListView(screen: ScreenProps<'SkillExploreView'>) {
  useSecureWindow(RouteNames.SKILL_EXPLORE_VIEW);
  const { groups, step, skillsToAdd, toggle, ...selection } = useSkillSelection(screen);
  const isEnrollingUser = step !== 'selecting';

  const open = useLatestCallback((skill: ExplorableSkill) =>
    navigateTo(screen.navigation, RouteNames.SKILL_DETAILED_VIEW, {
      skill: {
        skillId: skill.skillId,
        isSelected: skill.isSelected(),
        onSelect: () => toggle(skill),
        isFromSkillListing: true,
        isAlreadyEnrolled: skill.isAlreadyEnrolled(),
      },
    }),
  );

  const showSkills = () => (
    <>
      <View testID="skill-choice-clipped" style={[styles.list, isEnrollingUser && styles.untouchable]}>
        <AppView animate animation="slideInUp" duration={100} style={CommonStyles.flex}>
          <ExplorableSkillList groups={groups.data ?? []} onSelectSkill={toggle} onSkillOpen={open} />
        </AppView>
      </View>
      <FootButton
        title={isEnrollingUser ? texts().explore.enrollingYouText : proceedTitle(skillsToAdd.length)}
        height={46}
        disabled={isEnrollingUser || skillsToAdd.length === 0}
        onPress={selection.proceed}
      />
      <ProficiencySheet
        isOpen={step === 'choosingLevels'}
        skills={skillsToAdd}
        onLevelChange={selection.setLevel}
        onConfirm={selection.save}
        onClosed={selection.onSheetClosed}
      />
    </>
  );

  return (
    <View style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <DataFetchAndDisplayPattern
        loadingState={groups.loadingState}
        failure={groups.failure}
        onRetry={groups.reload}
        showFetchingMessage={() => <AppLoader text={texts().explore.fetchingView.skillFetchingText} />}
        showEmptyData={() => (
          <EmptyView
            isSVG
            icon={IllustrationNames.moduleEmptyVIEW}
            text={texts().module.emptyView.noSkillsMapToLearn}
          />
        )}
        showData={showSkills}
      />
    </View>
  );
}

function proceedTitle(enrollCount: number) {
  const { explore, common } = texts();
  if (enrollCount === 0) return common.proceedText;
  const title = enrollCount === 1 ? explore.proceedWithSkill : explore.proceedWithMultipleSkills;
  return stringTemplateParser(title, { enrollCount });
}

const styles = AppStyleSheet.create({
  list: { flex: 1, overflow: 'hidden' },
  untouchable: { pointerEvents: 'none' },
});
