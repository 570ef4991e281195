import type { SkillProgress } from '@/components/views/skills/SkillService';
import type { SkillJson } from '@/models/skill/Skill';

/** A skill that the learner holds, with what the list adds to the server's record. */
export interface MySkill extends SkillJson {
  skillId: number;
  name: string;
  /** Empty outside the growth edition, and where the server has none. */
  progress: SkillProgress;
  /** For a moment after its pin has changed. */
  showPinText: boolean;
  /** Its pin at the last load or sort: a card doesn't jump away from under the finger that pins it. */
  ranksAsPinned: boolean;
}

export const toMySkill = (record: SkillJson): MySkill => ({
  ...record,
  skillId: Number(record.skillId) || 0,
  name: record.name ?? '',
  progress: {},
  showPinText: false,
  ranksAsPinned: !!record.isSkillPinned,
});

/** The other skills stay the same objects, so that their cards aren't drawn again. */
export const withChange = (skills: readonly MySkill[], skillId: number, change: Partial<MySkill>) =>
  skills.map((skill) => (skill.skillId === skillId ? { ...skill, ...change } : skill));

export type ChangeSkill = (skillId: number, change: Partial<MySkill>) => void;
