import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { showNotice } from '@/components/notice/showNotice';
import { outlines } from '@/components/skeletons/outlines';
import { CommonStyles } from '@/components/styles/CommonStyles';
import type { LearnerModule } from '@/models/module/LearnerModule';

import { cardSamples } from './cardSamples';
import type { ModuleCardOptions } from './ModuleCardProps';
import { ModuleListItem } from './ModuleListItem';

const onPress = ({ name }: LearnerModule) => showNotice({ text: name, duration: 'short' });

const cards = (modules: LearnerModule[], options: ModuleCardOptions) =>
  modules.map((module) => (
    <ModuleListItem key={module.moduleId} rowData={module} onPress={onPress} {...options} />
  ));

export function ModuleCardsGallery() {
  const [{ selfPaced, live, classroom, mooc }] = useState(cardSamples);
  const oneOfEach = [selfPaced, live, classroom, mooc].flatMap((kind) => kind.slice(0, 1));
  const toDo = { fromToDoList: true, showDueInfo: true };
  const lists: [string, LearnerModule[], ModuleCardOptions][] = [
    ['To do: self-paced and partners', [...selfPaced, ...mooc], { ...toDo, showUnEnrollButton: true }],
    ['To do: live', live, toDo],
    ['To do: classroom', classroom, toDo],
    [
      'Completed',
      [...selfPaced.slice(-1), ...live.slice(2, 3), ...classroom.slice(4, 6)],
      { fromCompletedModule: true },
    ],
    ['Other lists', oneOfEach, { showUnEnrollButton: true, availableOffline: true }],
    ['Explore', oneOfEach.slice(0, 3), { fromExplore: true, showAll: true }],
    ['Downloaded', selfPaced.slice(1, 2), { fromToDoList: true, fromOffline: true }],
  ];

  return (
    <>
      <Specimen title="On home" layout="bleed">
        <ScrollView horizontal contentContainerStyle={outlines.list}>
          {cards([...selfPaced, ...live, ...classroom, ...mooc], { fromDashboard: true, showDueInfo: true })}
        </ScrollView>
      </Specimen>
      {lists.map(([title, modules, options]) => (
        <Specimen key={title} title={title} layout="bleed">
          <View style={[outlines.list, CommonStyles.readingColumn]}>{cards(modules, options)}</View>
        </Specimen>
      ))}
    </>
  );
}
