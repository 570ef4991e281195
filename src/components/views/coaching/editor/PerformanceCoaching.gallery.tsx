import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { AppSearchBar } from '@/components/search/AppSearchBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import type { ResultsHost } from '@/components/views/search/results/ResultsHost';
import { AppConfig } from '@/core/AppConfig';

import { CoachingModuleSearch } from './CoachingModuleSearch';
import { PerformanceCoachingView } from './PerformanceCoachingView';

const ASHA = { userId: 1001, userName: 'Asha Rao' };

/** No screen of the app opens these two. */
export function PerformanceCoachingGallery() {
  const navigation = useNavigation();
  const [title, setTitle] = useState('');
  const [searchText, setSearchText] = useState('water');
  const host = useMemo<ResultsHost>(
    () => ({ ...navigation, setOptions: (options) => setTitle(options.title) }),
    [navigation],
  );
  if (!AppConfig.getAppUser()) return <AppText>These come from the server: sign in first.</AppText>;

  return (
    <>
      <Specimen title="A coaching by skills" layout="bleed">
        <View style={styles.screen}>
          <PerformanceCoachingView
            reporteeItem={ASHA}
            kpiMetricSummaryItem={{ metricScore: 6.5 }}
            navigation={navigation}
          />
        </View>
      </Specimen>
      <Specimen title={`The search for modules: ${title}`} layout="bleed">
        <AppSearchBar value={searchText} placeholderText="Search" onSubmit={setSearchText} />
        <View style={styles.screen}>
          <CoachingModuleSearch navigation={host} searchText={searchText} />
        </View>
      </Specimen>
    </>
  );
}

const styles = AppStyleSheet.create({ screen: { height: 640 } });
