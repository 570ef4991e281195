import type { OnboardingSkill } from './OnboardingApi';

/** What the learner has changed of the suggestions, which may still be on their way. */
interface SkillChanges {
  removedIds: readonly number[];
  /** In the order of adding. */
  added: readonly OnboardingSkill[];
}

export const NO_CHANGES: SkillChanges = { removedIds: [], added: [] };

export const chosenSkills = (suggested: readonly OnboardingSkill[], { removedIds, added }: SkillChanges) => [
  ...suggested.filter(
    ({ skillId }) => !removedIds.includes(skillId) && !added.some((skill) => skill.skillId === skillId),
  ),
  ...added,
];

export const withSkill = ({ removedIds, added }: SkillChanges, skill: OnboardingSkill): SkillChanges => ({
  removedIds,
  added: [...added, skill],
});

export const withoutSkill = (
  { removedIds, added }: SkillChanges,
  { skillId }: OnboardingSkill,
): SkillChanges => ({
  removedIds: [...removedIds, skillId],
  added: added.filter((skill) => skill.skillId !== skillId),
});

/** Capitals count. A skill that was removed can be found again, one that is chosen can't, nor its namesakes. */
export function findSkills(
  text: string,
  { all, suggested, chosen }: Record<'all' | 'suggested' | 'chosen', readonly OnboardingSkill[]>,
) {
  const known = new Map([...all, ...suggested].map((skill) => [skill.skillId, skill]));
  return [...known.values()].filter(
    ({ skillId, skill }) =>
      skill.includes(text) && !chosen.some((taken) => taken.skillId === skillId || taken.skill === skill),
  );
}
