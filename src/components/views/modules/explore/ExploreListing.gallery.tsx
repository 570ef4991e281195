import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { cardSamples } from '@/components/views/modules/cards/cardSamples';
import { Artifact } from '@/models/artifact/Artifact';

import { ExploreModuleListing } from './ExploreModuleListing';

function onOffer() {
  const article = { id: 'a', title: 'Five minutes that make a shift safer', source: 'Safety Weekly' };
  const [first, second] = cardSamples().selfPaced;
  return [
    first!.moduleData,
    new Artifact({ ...article, skills: ['Workplace safety'], rating: 4, isEnrolled: true }),
    second!.moduleData,
    new Artifact({ ...article, id: 'b', isCompleted: true }),
  ];
}

export function ExploreListingGallery() {
  const navigation = useNavigation();
  const [modules] = useState(onOffer);
  const listing = { modules, navigation, listHeading: 'Modules', skillName: 'Workplace safety' };

  return (
    <>
      <Specimen title="A strip" layout="bleed">
        <ExploreModuleListing {...listing} showEnrollButton />
      </Specimen>
      <Specimen title="A grid of results" layout="bleed">
        <View style={styles.grid}>
          <ExploreModuleListing {...listing} scrollTypeHorizontal={false} isInResultsMode />
        </View>
      </Specimen>
      <Specimen title="Empty" layout="bleed">
        <ExploreModuleListing {...listing} modules={[]} />
      </Specimen>
    </>
  );
}

const styles = AppStyleSheet.create({ grid: { height: 480 } });
