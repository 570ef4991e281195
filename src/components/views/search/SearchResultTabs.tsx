import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { memo, use } from 'react';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CustomTopTabBar } from '@/components/tabs/CustomTopTabBar';
import { onePageInFront } from '@/components/tabs/onePageInFront';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import { takesSidewaysDrags } from '@/platform/direction/sideways';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LearningContentListView } from './content/LearningContentListView';
import { ArtifactsSearchResultView } from './results/ArtifactsSearchResultView';
import { ModuleSearchResultsView } from './results/ModuleSearchResultsView';
import { ARTIFACTS_TAB, MODULES_TAB, type ResultsHost, resultsTitle } from './results/ResultsHost';
import { SearchContext } from './SearchContext';

const Tabs = createMaterialTopTabNavigator();

interface Props {
  /** Off, there is one tab and no bar. */
  canShowArtifacts: boolean;
  isNewSearchEnabled: boolean;
}

/** The results for the `SearchContext` above it. It is a navigator, and a screen can hold only one. */
export const SearchResultTabs = memo(function SearchResultTabs({
  canShowArtifacts,
  isNewSearchEnabled,
}: Props) {
  const contentTitle = texts().learningContent.learningContent;
  return (
    <Tabs.Navigator
      {...onePageInFront}
      backBehavior="none"
      pagerStyle={takesSidewaysDrags}
      screenOptions={({ route }) => ({ sceneStyle: styles.page, tabBarButtonTestID: route.name })}
      tabBar={(bar) =>
        canShowArtifacts && (
          <CustomTopTabBar
            {...bar}
            isWide
            scrollEnabled
            style={styles.page}
            activeTintColor={brandOn(Theme.BACKGROUNDCOLOR)}
            inactiveTintColor={Theme.TEXTCOLORTWO}
          />
        )
      }
    >
      {isNewSearchEnabled && ApplicationConfiguration.isPazijexSearchEnabled ? (
        <Tabs.Screen
          name={contentTitle}
          component={ContentTab}
          // The app's bar takes a glyph's name where the navigator expects a function.
          options={{ title: contentTitle, tabBarIcon: AppImages.learningContent as never }}
        />
      ) : (
        <>
          <Tabs.Screen
            name={MODULES_TAB}
            component={ModulesTab}
            options={{ title: resultsTitle('modules') }}
          />
          {canShowArtifacts && (
            <Tabs.Screen
              name={ARTIFACTS_TAB}
              component={ArtifactsTab}
              options={{ title: resultsTitle('artifacts') }}
            />
          )}
        </>
      )}
    </Tabs.Navigator>
  );
});

interface TabProps {
  navigation: ResultsHost;
}

function ContentTab({ navigation }: TabProps) {
  const {
    searchText = '',
    newSearchParam,
    additionalNewSearchParam,
    disabledSelectedFilter,
  } = use(SearchContext);
  const inputs = { searchText, newSearchParam, additionalNewSearchParam, disabledSelectedFilter };
  return <LearningContentListView {...inputs} navigation={navigation} />;
}

function ModulesTab({ navigation }: TabProps) {
  const { searchText = '', skillId, canShowActivityName, canShowSkillName } = use(SearchContext);
  const inputs = { searchText, skillId, canShowActivityName, canShowSkillName };
  return <ModuleSearchResultsView {...inputs} navigation={navigation} />;
}

function ArtifactsTab({ navigation }: TabProps) {
  const { searchText, skillId = 0, canShowSkillName } = use(SearchContext);
  return <ArtifactsSearchResultView {...{ searchText, skillId, canShowSkillName }} navigation={navigation} />;
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({ page: { backgroundColor: Theme.BACKGROUNDCOLOR } });
