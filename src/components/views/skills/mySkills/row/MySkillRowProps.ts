import type { MySkill } from '@/components/views/skills/mySkills/MySkill';
import type { Navigator } from '@/core/navigateTo';

type Operation = (skill: MySkill) => unknown;

export interface MySkillRowProps {
  rowData: MySkill;
  navigation: Navigator;
  horizontal?: boolean;
  /** The card is only to be read. */
  isShowEnrolledSkill?: boolean;
  /** Some card of the list may carry the career banner. */
  isCareerBasedSkillPresent: boolean;
  isManagerAssigned: boolean;
  /** The skill whose assessment the server is creating. */
  creatingSkillId?: number;

  onPress: Operation;
  setSkillPinning: (skillId: number, isPinned: boolean) => void;
  /** The growth edition's link. */
  onTakeSkillAssessmentPressed: Operation;
  /** The pro edition's link. */
  createSkillAssesment: Operation;
  navigateToEvaluationWebView: Operation;
  checkEvaluationAvailability: (assessmentType: MySkill['assessmentType']) => boolean;
}
