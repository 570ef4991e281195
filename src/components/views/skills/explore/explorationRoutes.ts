export interface SkillExploreParams {
  /** After a successful save. */
  onUpdatingSkills?: () => void;
  /** Skills that the organisation assigns come first, but aren't ticked. */
  isNotSetAlreadySelectedSkill?: boolean;
}

export interface ConsideredSkill {
  skillId: number;
  isAlreadyEnrolled?: boolean;
  isSelected?: boolean;
  /** Flips the selection on the screen below. */
  onSelect?: () => void;
  isFromSkillListing?: boolean;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    SkillExploreView: SkillExploreParams | undefined;
    /** Home names the skill by its id alone. */
    SkillDetailedView: { skill: ConsideredSkill | number };
  }
}
