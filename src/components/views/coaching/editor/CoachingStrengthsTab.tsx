import { ScrollView } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { texts } from '@/language/texts';

import { CoachingSkillRatingList } from './CoachingSkillRatingList';
import { SkillsToRate } from './SkillsToRate';
import type { CoachingEditor } from './useCoachingEditor';

interface Props {
  editor: CoachingEditor;
  onNext: () => void;
}

export const CoachingStrengthsTab = ({ editor, onNext }: Props) => (
  <SkillsToRate editor={editor}>
    {() => (
      <ScrollView contentContainerStyle={styles.page}>
        <CoachingSkillRatingList
          skills={editor.skills}
          allSkills={editor.allSkills}
          selectedSkills={editor.strengthSkills}
          otherClassificationSkills={editor.opportunitySkills}
          onSelectSkill={editor.toggleStrength}
          onAddSkillToRate={editor.addSkillToRate}
        />
        <AppButton buttonNeutral title={texts().common.next} onPress={onNext} />
      </ScrollView>
    )}
  </SkillsToRate>
);

const styles = AppStyleSheet.create({
  page: { ...CommonStyles.readingColumn, padding: 16, gap: 24 },
});
