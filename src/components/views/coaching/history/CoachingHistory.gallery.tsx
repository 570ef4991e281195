import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { showNotice } from '@/components/notice/showNotice';
import { AppText, TextType } from '@/components/text/AppText';
import type { SkillModule } from '@/models/people/coachingRecords';

import { CoachingAttachmentCards } from './CoachingAttachmentCards';
import { ShownCoaching } from './CoachingHistoryDetailedView';
import { CoachingModuleSectionList } from './CoachingModuleSectionList';

const files = ['Drain Hose.MP4', 'Monday.mp3', 'Kitchen.png', 'Check List.pdf'].map((fileName) => ({
  fileName,
}));

const module = (moduleId: number, name: string): SkillModule => ({ moduleId, name });
const sections = [
  {
    skillId: 12,
    title: 'Customer Service',
    data: [
      [
        module(111, 'The First Five Minutes at the Door'),
        module(112, 'Visit Notes That Help the Next Person'),
      ],
    ] as [SkillModule[]],
  },
  { skillId: 18, title: 'Leading a Team', data: [[]] as [SkillModule[]] },
];

const coaching = {
  coachingTextFeedback: 'You explain well; now give the customer time to ask.',
  resetModuleProgress: true,
};
const details = {
  skillMapping: [{ skillId: 12, skillName: 'Customer Service', coachingSkillClassification: 'opportunity' }],
} as const;

/** What no screen of the app shows yet: choosing modules, and the coachee's own view of a coaching. */
export function CoachingHistoryGallery() {
  const [selected, setSelected] = useState<SkillModule[]>([]);
  const [action, setAction] = useState(true);
  return (
    <View>
      <Specimen title="Files that can be removed">
        <CoachingAttachmentCards
          showClose
          attachmentFiles={files}
          onPressClose={({ fileName }) => showNotice({ text: `Remove ${fileName}`, duration: 'short' })}
        />
      </Specimen>
      <Specimen title="Modules to choose" layout="bleed">
        <CoachingModuleSectionList
          showSelect
          recommendedLearningSkills={sections}
          selectedModules={selected}
          onSelectModule={(chosen) =>
            setSelected(
              selected.includes(chosen) ? selected.filter((each) => each !== chosen) : [...selected, chosen],
            )
          }
          selectedAction={action}
          setSelectedAction={setAction}
        />
      </Specimen>
      <Specimen title="A coaching, as the coachee accepts it" layout="bleed">
        <ShownCoaching
          isUserView
          coachingData={coaching}
          detail={{ details: { skillMapping: [...details.skillMapping] }, sections }}
          navigation={useNavigation()}
          renderLernerHeader={() => (
            <AppText type={TextType.MSEMIBOLD}>You were coached by Mateo Lindqvist</AppText>
          )}
        />
      </Specimen>
    </View>
  );
}
