import { FlatList, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { FailedView } from '@/components/lists/FailedView';
import { failureText } from '@/components/lists/loadFailure';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppView, AppViewTypes } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { ExploreModuleListing } from '@/components/views/modules/explore/ExploreModuleListing';
import { WidgetMessage } from '@/components/widgets/WidgetMessage';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import type { DeclaredPieces } from '@/navigation/slots';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LearningPartnersStrip } from './LearningPartnersStrip';
import { useExploreData } from './useExploreData';

const BACK_TO_SKILLS_CONTAINER = 70;

/** The content of home's explore tab: strips of modules that the learner can enrol in on the spot. */
export function ExploreRecommendationsView({
  onChangeSkills,
  ...forCards
}: DeclaredPieces['ExploreRecommendationsView']) {
  const { isFetching, sections, learningPartners, failure, retry } = useExploreData();
  if (isFetching) return <AppLoader text={texts().explore.fetchingView.allSkillsFetchingText} />;

  const header = (
    <>
      <LearningPartnersStrip learningPartners={learningPartners} navigation={forCards.navigation} />
      {failure && (
        <View style={styles.failure}>
          <WidgetMessage isLow text={failureText(failure)} onRetry={retry} />
        </View>
      )}
    </>
  );

  return (
    <AppView animate type={AppViewTypes.STACK_SCREEN} testID="explore-view">
      {AppConfig.isSkillLevelEnrollmentAvailable() && <SkillBar onPress={onChangeSkills} />}
      {sections.length === 0 && learningPartners.length === 0 ? (
        <FailedView failure={failure} onRetry={retry} />
      ) : (
        // Not the shared list: a reused strip would keep the place that another was scrolled to.
        <FlatList
          data={sections}
          renderItem={({ item: { key: _, ...strip } }) => (
            <ExploreModuleListing {...strip} {...forCards} showEnrollButton />
          )}
          ListHeaderComponent={header}
          initialNumToRender={2}
          maxToRenderPerBatch={5}
          windowSize={11}
          showsVerticalScrollIndicator={false}
        />
      )}
    </AppView>
  );
}

function SkillBar({ onPress }: { onPress: () => void }) {
  const { modulesUnderSelectedSkillText, addSkill } = texts().explore;
  return (
    <View style={styles.bar}>
      <AppText numberOfLines={2} style={styles.barText}>
        {modulesUnderSelectedSkillText}
      </AppText>
      <AppButton
        buttonNeutral
        title={addSkill}
        textType={TextType.BOLD}
        textStyle={styles.buttonText}
        containerStyle={styles.button}
        onPress={() => onPress()}
      />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  failure: { paddingTop: 10 },
  bar: {
    minHeight: BACK_TO_SKILLS_CONTAINER,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: Theme.PALEGREY,
  },
  barText: { flex: 1 },
  button: {
    maxWidth: '55%',
    borderWidth: 1.5,
    borderColor: Theme.EXPLORETAG,
    backgroundColor: Theme.TRANSPARENT,
  },
  buttonText: { color: Theme.EXPLORETAG },
});
