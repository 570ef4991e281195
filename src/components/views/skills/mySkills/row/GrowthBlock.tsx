import { View } from 'react-native';

import { useSkillAssessment } from '@/components/views/skills/rating/useSkillAssessment';
import { texts } from '@/language/texts';
import { AssessmentState } from '@/models/codes/skillCodes';

import { AssessmentLink } from './AssessmentLink';
import { ManagerFieldBlankTip } from './ManagerFieldBlankTip';
import type { MySkillRowProps } from './MySkillRowProps';
import { growthOf, isCalculating, lacksManager } from './skillCardRules';
import { SkillLevelProgressBar } from './SkillLevelProgressBar';

/** On a card of the growth edition: the learner's level, or the way to get one. */
export function GrowthBlock(row: MySkillRowProps) {
  const { rowData: skill, isManagerAssigned, isShowEnrolledSkill, onTakeSkillAssessmentPressed } = row;
  const { showToggleTip, onToggleTip } = useSkillAssessment();
  const { level, percent } = growthOf(skill);
  if (level > 0) return <SkillLevelProgressBar competencyLevel={level} progress={percent} />;

  const { mySkills } = texts();
  if (skill.status === AssessmentState.AWAITING) {
    const text = mySkills.awaitingManagerAssessment;
    return <AssessmentLink row={row} text={text} disabled warning={{ label: text }} />;
  }

  const isBlocked = lacksManager(skill, isManagerAssigned);
  const warning = { label: mySkills.noManagerUDF, onPress: () => onToggleTip(!showToggleTip) };
  return (
    <View>
      <AssessmentLink
        row={row}
        text={isCalculating(skill) ? mySkills.calculatingProficiency : mySkills.takeSkillAssessment}
        disabled={isBlocked || isCalculating(skill)}
        warning={isBlocked ? warning : undefined}
        onPress={isShowEnrolledSkill ? undefined : () => onTakeSkillAssessmentPressed(skill)}
      />
      {isBlocked && showToggleTip && <ManagerFieldBlankTip isFromMySkill />}
    </View>
  );
}
