import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';

import { ArtifactsSearchResultView } from './ArtifactsSearchResultView';
import type { ResultsHost } from './ResultsHost';

const EVERY_SKILL = 0;

export function SearchResultsGallery() {
  const navigation = useNavigation();
  const [title, setTitle] = useState('');
  const host = useMemo<ResultsHost>(
    () => ({ ...navigation, setOptions: (options) => setTitle(options.title) }),
    [navigation],
  );
  if (!AppConfig.getAppUser()) return <AppText>These come from the server: sign in first.</AppText>;

  return (
    <Specimen title={`A skill's own: ${title}`} layout="bleed">
      <View style={styles.tab}>
        <ArtifactsSearchResultView navigation={host} isFetchArtefact skillId={EVERY_SKILL} canShowSkillName />
      </View>
    </Specimen>
  );
}

const styles = AppStyleSheet.create({ tab: { height: 560 } });
