import type { ExplorableSkill } from '@/models/skill/ExplorableSkill';

export interface SkillGroup {
  programName: string;
  skills: ExplorableSkill[];
}

/** Programmes by the codes of their letters, capitals first; in each, held and assigned skills lead. */
export function groupSkills(allSkills: ExplorableSkill[]): SkillGroup[] {
  const rank = (skill: ExplorableSkill) =>
    skill.isAlreadyEnrolled() ? 0 : skill.isAssignableToUser() ? 1 : 2;
  return [...new Set(allSkills.map(({ programName }) => programName))].sort().map((programName) => ({
    programName,
    skills: allSkills
      .filter((skill) => skill.programName === programName)
      .sort((one, other) => rank(one) - rank(other)),
  }));
}

/** In the order of the list. */
export const newlySelected = (groups: SkillGroup[]) =>
  groups.flatMap(({ skills }) => skills).filter((skill) => skill.isSelected() && !skill.isAlreadyEnrolled());
