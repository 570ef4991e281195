import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { useFetch } from '@/components/lists/useFetch';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { JourneyLearningItemRow } from '@/components/views/journeys/items/JourneyLearningItemRow';
import { JourneyApi } from '@/components/views/journeys/JourneyApi';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { JourneyPathConnector } from '@/components/views/journeys/path/JourneyPathConnector';
import { JourneyPlaceholder } from '@/components/views/journeys/path/JourneyPlaceholder';
import { JourneyProgressHeader } from '@/components/views/journeys/path/JourneyProgressHeader';
import { adaptiveProgressMessage } from '@/components/views/journeys/path/progressMessage';
import { navigateTo, type ScreenNavigator } from '@/core/navigateTo';
import { useBusEvent } from '@/core/state/useBusEvent';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { adaptiveItemsOf } from './adaptivePath';
import { GradientButton } from './GradientButton';
import { GroupedLearningItemsStack } from './GroupedLearningItemsStack';
import { JourneyCompletionRow } from './JourneyCompletionRow';
import { RecommendedSkillRow } from './RecommendedSkillRow';
import { RecommendedSkillsTeaser } from './RecommendedSkillsTeaser';

interface Props {
  journeyId: number;
  navigation: ScreenNavigator;
}

/** A journey that the app puts together as the learner goes: what there is so far, and what would help next. */
export function AdaptiveJourneyView({ journeyId, navigation }: Props) {
  const journey = useFetch((signal) => fetchAdaptiveJourney(journeyId, signal), { query: journeyId });
  useBusEvent('refreshAdaptiveJourney', journey.renew);
  return (
    <DataFetchAndDisplayPattern
      loadingState={journey.loadingState}
      failure={journey.failure}
      onRetry={journey.restart}
      showFetchingMessage={() => <JourneyPlaceholder />}
      showData={() => <AdaptivePath {...journey.data!} journeyId={journeyId} navigation={navigation} />}
    />
  );
}

async function fetchAdaptiveJourney(journeyId: number, signal: AbortSignal) {
  const [record, skills] = await Promise.all([
    JourneyApi.getLearningItems(journeyId, signal),
    JourneyApi.getNextSkills(journeyId, signal),
  ]);
  return {
    items: adaptiveItemsOf(record),
    skills,
    completedPercentage: record.completedPercentage ?? 0,
    learningHours: record.completedLearningHours ?? 0,
    hasTarget: record.targetLearningHours !== 0,
  };
}

type PathProps = Props & Awaited<ReturnType<typeof fetchAdaptiveJourney>>;

function AdaptivePath({ journeyId, navigation, items, skills, ...progress }: PathProps) {
  // Every answer folds them away again.
  const [opened, setOpened] = useState<typeof skills>();
  const [first, ...others] = items;
  const isComplete = progress.completedPercentage === 100;
  const hasMore = !isComplete || progress.hasTarget;
  const showsSkills = !first || opened === skills;

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={CommonStyles.flex}
      contentContainerStyle={[CommonStyles.readingColumn, styles.path]}
    >
      {hasMore && (
        <JourneyProgressHeader
          message={adaptiveProgressMessage({
            moduleArtifactsLength: items.length,
            completionPercentage: progress.completedPercentage,
            learningHours: progress.learningHours,
            skillCount: skills.length,
          })}
        />
      )}
      {first && <JourneyLearningItemRow isFirst item={first} navigation={navigation} />}
      {others.length > 0 && <GroupedLearningItemsStack groups={others} navigation={navigation} />}
      {showsSkills &&
        skills.map((skill, index) => (
          <RecommendedSkillRow
            key={skill.skillId}
            skill={skill}
            number={index + 1}
            onStart={() =>
              navigateTo(navigation, RouteNames.ADAPTIVE_SKILL_JOURNEY_FULLSCREEN_VIEW, {
                skill,
                journeyId,
                title: skill.skillName,
              })
            }
          />
        ))}
      {!showsSkills && !isComplete && <RecommendedSkillsTeaser onShow={() => setOpened(skills)} />}
      {isComplete && <JourneyCompletionRow />}
      {hasMore && (
        <View style={CommonStyles.flexRow}>
          <JourneyPathConnector isLast stubAt={ROW_GAP + 18} />
          <GradientButton
            title={texts().adaptiveJourney.exploreMoreSkills}
            style={styles.more}
            onPress={() =>
              navigateTo(navigation, RouteNames.ADAPTIVE_JOURNEY_MORE_SKILLS_INFO_VIEW, { journeyId })
            }
          />
        </View>
      )}
    </ScrollView>
  );
}

const ROW_GAP = Layout.MODULE_ROW_MARGIN_TOP_NOT_FIRST_ITEM;

const styles = AppStyleSheet.create({
  path: { padding: 16, paddingBottom: 20, backgroundColor: CurrentTheme.Theme.WHITE },
  more: { marginTop: ROW_GAP, marginBottom: ROW_GAP },
});
