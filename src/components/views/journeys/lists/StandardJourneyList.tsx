import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CustomTopTabBar } from '@/components/tabs/CustomTopTabBar';
import { onePageInFront } from '@/components/tabs/onePageInFront';
import { texts } from '@/language/texts';
import { JourneyEnrollmentType } from '@/models/codes/journeyStatus';
import type { Journey } from '@/models/journey/Journey';
import { takesSidewaysDrags } from '@/platform/direction/sideways';
import { choiceColors, quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { type JourneyListSource, JourneyScrollList } from './JourneyScrollList';
import { JourneySortFilterBar } from './JourneySortFilterBar';
import { useJourneyFilter } from './useJourneyFilter';

const Tabs = createMaterialTopTabNavigator();

interface Props extends JourneyListSource {
  journeys: Journey[];
  searchText: string;
}

const isOwnChoice = ({ enrollmentType }: Journey) => enrollmentType === JourneyEnrollmentType.SELF_ENROLLABLE;

/** The standard journeys: those that the organisation assigned, and those that the learner joined. */
export function StandardJourneyList({ journeys, searchText, ...source }: Props) {
  const filter = useJourneyFilter(journeys, searchText);
  const { mandatory, selfEnrolled, emptyView } = texts().journey;

  /** The learner's own reload ends the filter. */
  function refresh() {
    filter.applyFilter([]);
    return source.onRefresh();
  }

  const listOf = (belongs: (journey: Journey) => boolean, emptyText: string) => (
    <JourneyScrollList
      {...source}
      isStandardJourney
      onRefresh={refresh}
      journeys={filter.shown.filter(belongs)}
      emptyText={journeys.some(belongs) ? texts().common.noResultsFound : emptyText}
    />
  );
  const assigned = () => listOf((journey) => !isOwnChoice(journey), emptyView.noMandatoryJourneys);
  const chosen = () => listOf(isOwnChoice, emptyView.noSelfEnrollableJourneys);

  return (
    <View style={CommonStyles.flex}>
      {source.onExplore || journeys.some(isOwnChoice) ? (
        <Tabs.Navigator
          {...onePageInFront}
          backBehavior="none"
          pagerStyle={takesSidewaysDrags}
          screenOptions={{ lazy: true, sceneStyle: CommonStyles.bgColor }}
          tabBar={(bar) => (
            <CustomTopTabBar
              {...bar}
              scrollEnabled
              hideBorderStyle
              scrollWidth={0}
              style={CommonStyles.bgColor}
              tabBarContainerStyle={CommonStyles.hideShadow}
              scrollViewContainerStyle={styles.pills}
              tabBarItemStyle={styles.pill}
              inActiveStyle={styles.otherPill}
              gradientColors={[pills.chosen.box, pills.chosen.box]}
              activeTintColor={pills.chosen.text}
              inactiveTintColor={pills.other.text}
            />
          )}
        >
          <Tabs.Screen name="Mandatory" options={{ title: mandatory }}>
            {assigned}
          </Tabs.Screen>
          <Tabs.Screen name="SelfEnrolled" options={{ title: selfEnrolled }}>
            {chosen}
          </Tabs.Screen>
        </Tabs.Navigator>
      ) : (
        assigned()
      )}
      {journeys.length > 0 && <JourneySortFilterBar filter={filter} />}
    </View>
  );
}

const { Theme } = CurrentTheme;
const pills = choiceColors({
  box: Theme.BACKGROUNDCOLOR,
  text: quietOn(Theme.BACKGROUNDCOLOR),
});

const styles = AppStyleSheet.create({
  pills: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  pill: { borderRadius: 20, borderWidth: 1, borderColor: pills.chosen.box },
  otherPill: { borderColor: Theme.SILVER },
});
