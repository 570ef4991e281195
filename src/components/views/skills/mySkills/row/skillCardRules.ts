import type { MySkill } from '@/components/views/skills/mySkills/MySkill';
import { moment } from '@/core/base/dates';
import { texts } from '@/language/texts';
import {
  AssessmentState,
  SkillAssessmentTypes,
  SkillOriginTypes as Origins,
} from '@/models/codes/skillCodes';
import { SkillAssessmentUtils } from '@/models/skillAssessment/SkillAssessmentUtils';

export const MAX_SKILL_PROGRESS = 100;
export const TOP_LEVEL = 5;
const DAY_MS = 24 * 60 * 60 * 1000;

/** Why the skill is on the learner's list. */
export function originText({ enrollmentType, isSelfEnrolled }: MySkill) {
  const { careerBased, interestBased, roleBased } = texts().mySkills;
  const byOrigin: Record<number, string> = {
    [Origins.CAREER_BASED_SKILL]: careerBased,
    [Origins.INTEREST_BASED_SKILL]: interestBased,
    [Origins.USER_ADDED_SKILL]: interestBased,
  };
  if (enrollmentType) return byOrigin[enrollmentType] ?? roleBased;
  return isSelfEnrolled ? interestBased : roleBased;
}

/** 0 is a score; a negative one means none. */
export const scoreOf = ({ currentSkillScore }: MySkill) =>
  currentSkillScore != null && currentSkillScore >= 0 ? Math.round(currentSkillScore) : undefined;

export const isNewCareerSkill = ({ careerSkillEnrolledOn }: MySkill) =>
  !!careerSkillEnrolledOn && Math.abs(moment().diff(careerSkillEnrolledOn)) < DAY_MS;

export const isCalculating = ({ toAllowSelfAssessment, status }: MySkill) =>
  !!toAllowSelfAssessment && status === AssessmentState.COMPLETED;

/** The manager assesses this skill, and the learner has none. */
export const lacksManager = ({ enrollmentType, assessmentType }: MySkill, isManagerAssigned: boolean) =>
  enrollmentType === Origins.ROLE_BASED_SKILL &&
  assessmentType === SkillAssessmentTypes.GROWTH_SIMPLE_SKILL_ASSESSMENT &&
  SkillAssessmentUtils.isShowManagerNAToggle(isManagerAssigned);

/** The level that the learner has reached, and the way to the next. Level 0: not assessed yet. */
export function growthOf({
  progress: { currentProficiencyLevel, progressPercentage },
  competencyLevel,
}: MySkill) {
  return {
    level: currentProficiencyLevel || competencyLevel || 0,
    percent: currentProficiencyLevel === TOP_LEVEL ? MAX_SKILL_PROGRESS : progressPercentage,
  };
}
