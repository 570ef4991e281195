import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { texts } from '@/language/texts';

import { CoachingModuleSectionList } from '../history/CoachingModuleSectionList';
import { CoachingSkillRatingList } from './CoachingSkillRatingList';
import { SkillsToRate } from './SkillsToRate';
import type { CoachingEditor } from './useCoachingEditor';

interface Props {
  editor: CoachingEditor;
  onNext: () => void;
}

/** What the reportee should get better at, and the modules that help. */
export const CoachingOpportunitiesTab = ({ editor, onNext }: Props) => (
  <SkillsToRate editor={editor}>
    {() => (
      <CoachingModuleSectionList
        showSelect
        recommendedLearningSkills={editor.suggestions}
        selectedModules={editor.selectedModules}
        onSelectModule={editor.toggleModule}
        selectedAction={editor.selectedAction}
        setSelectedAction={editor.setSelectedAction}
        renderListHeader={() => (
          <View style={styles.part}>
            <CoachingSkillRatingList
              skills={editor.skills}
              allSkills={editor.allSkills}
              selectedSkills={editor.opportunitySkills}
              otherClassificationSkills={editor.strengthSkills}
              onSelectSkill={editor.toggleOpportunity}
              onAddSkillToRate={editor.addSkillToRate}
            />
          </View>
        )}
        renderListFooter={() => (
          <View style={styles.part}>
            <AppButton buttonNeutral title={texts().common.next} onPress={onNext} />
          </View>
        )}
      />
    )}
  </SkillsToRate>
);

const styles = AppStyleSheet.create({
  part: { padding: 16 },
});
