import { useState } from 'react';
import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

import { LearningContentCard, type LearningContentCardProps } from './LearningContentCard';
import type { LearningItem } from './searchServiceTypes';

const skills = ['Information security awareness', 'Compliance', 'Privacy'].map((name) => ({ name }));
const ITEMS: LearningItem[] = [
  {
    id: 1,
    type: 'module',
    name: 'Spotting phishing',
    skills,
    duration: 61,
    enrollments: 1240,
    userStatus: 2,
  },
  {
    id: 'a',
    type: 'artifact',
    name: 'Ten habits of people who are never phished',
    duration: 59,
    userStatus: 0,
  },
];

export function LearningContentGallery() {
  const [chosen, setChosen] = useState<Record<string, boolean>>({ 1: true });
  const cards = (options: Partial<LearningContentCardProps>) => (
    <View style={styles.row}>
      {ITEMS.map((item) => (
        <View key={item.id} style={styles.column}>
          <LearningContentCard
            rowData={item}
            selected={chosen[item.id]}
            onPressSelectTag={({ id }) => setChosen({ ...chosen, [id]: !chosen[id] })}
            {...options}
          />
        </View>
      ))}
    </View>
  );

  return (
    <>
      <Specimen title="In a picker" layout="bleed">
        {cards({ isSelectionEnabled: true, canEdit: true })}
      </Specimen>
      <Specimen title="In the picker's preview" layout="bleed">
        {cards({ isSelectionEnabled: true, canEdit: true, isPreview: true })}
      </Specimen>
    </>
  );
}

const styles = AppStyleSheet.create({
  row: { ...outlines.list, flexDirection: 'row' },
  column: { flex: 1, maxWidth: 260 },
});
