import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { EnrollmentStatus } from '@/models/codes/enrolmentTypes';
import { LearnerModule } from '@/models/module/LearnerModule';

import { cardSamples } from './cardSamples';
import { EnrollActionButton } from './EnrollActionButton';
import { ExploreModuleItem, type ExploreModuleItemProps } from './ExploreModuleItem';

function onOffer() {
  const { selfPaced, live } = cardSamples();
  const changes = [{ isComplete: true }, { isEnrolledAlready: true, matchedActivityName: 'Lifting safely' }];
  return [...selfPaced.slice(0, 3), ...live.slice(0, 1)].map(
    ({ moduleData }, index) => new LearnerModule({ ...moduleData, ...changes[index] }),
  );
}

export function ExploreCardsGallery() {
  const navigation = useNavigation();
  const [modules] = useState(onOffer);
  const cards = (options: Partial<ExploreModuleItemProps>) =>
    modules.map((module) => (
      <ExploreModuleItem key={module.moduleId} moduleData={module} navigation={navigation} {...options} />
    ));

  return (
    <>
      <Specimen title="In a strip" layout="bleed">
        <ScrollView horizontal>{cards({ scrollTypeHorizontal: true })}</ScrollView>
      </Specimen>
      <Specimen title="In a picker's grid" layout="bleed">
        <View style={styles.grid}>
          {cards({
            isSelectionEnabled: true,
            showEnrollButton: false,
            canShowActivityName: true,
            recommended: true,
          })}
        </View>
      </Specimen>
      <Specimen title="Enrolling">
        {Object.values(EnrollmentStatus).map((status) => (
          <EnrollActionButton key={status} partnerId={0} enrollStatus={status} />
        ))}
      </Specimen>
    </>
  );
}

const styles = AppStyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
