import type { Sent } from '@/models/module/ModuleJson';

import { Skill, type SkillJson } from './Skill';

export type ExplorableSkillJson = SkillJson &
  Sent<{ isEnrolled: boolean; programImageUrl: string; userSkillRoleName: string; artifactsCount: number }>;

const BASIC_LEVEL = 1;

/** A skill as the learner sees it while choosing skills of their own. */
export class ExplorableSkill extends Skill {
  isEnrolled: boolean;
  isSelectedOnUI: boolean;
  programImageUrl?: string | null;
  userSkillRoleName: string;
  artifactsCount?: number | null;
  /** These two follow from the learner's profile fields, never from the skill's record. */
  isMandatory = false;
  assignableToUser = false;

  constructor(json?: ExplorableSkillJson | null) {
    super(json);
    this.isEnrolled = json?.isEnrolled || false;
    this.isSelectedOnUI = this.isEnrolled;
    this.programImageUrl = json?.programImageUrl;
    this.userSkillRoleName = json?.userSkillRoleName || '';
    this.artifactsCount = json?.artifactsCount;
  }

  getCompetencyLevels() {
    return this.competencyLevels;
  }

  /** 0 while none is chosen. */
  getCurrentCompetencyLevel() {
    return this.competencyLevel;
  }

  setCompetencyLevel(level: number) {
    this.competencyLevel = level;
  }

  checkAndSetBasicCompetencyLevel() {
    this.competencyLevel ||= BASIC_LEVEL;
  }

  isAlreadyEnrolled() {
    return this.isEnrolled;
  }

  setEnrolled(isEnrolled?: boolean | null) {
    this.isEnrolled = isEnrolled ?? false;
  }

  isSelected() {
    return this.isSelectedOnUI;
  }

  setSelected(isSelected: boolean) {
    this.isSelectedOnUI = isSelected;
  }

  isAssignableToUser() {
    return this.assignableToUser;
  }

  setAssignableToUser(isAssignable: boolean) {
    this.assignableToUser = isAssignable;
  }

  setMandatory(isMandatory: boolean) {
    this.isMandatory = isMandatory;
  }
}
