import { useSyncExternalStore } from 'react';

import { makeListeners } from '@/core/base/makeListeners';

import type { ExplorableSkillJson } from './ExplorableSkill';

export type PickableSkill = ExplorableSkillJson & { skillId: number };

/** The skills that a learner has picked to add, in that order. Both steps of the picker read it. */
export class SkillPicks {
  private picked: readonly PickableSkill[] = [];
  private readonly listeners = makeListeners();

  subscribe = this.listeners.subscribe;

  get = () => this.picked;

  has = (skillId: number) => this.picked.some((skill) => skill.skillId === skillId);

  toggle = (skill: PickableSkill) => {
    const others = this.picked.filter(({ skillId }) => skillId !== skill.skillId);
    this.picked = others.length < this.picked.length ? others : [...others, skill];
    this.listeners.tell();
  };
}

export const usePickedSkills = (picks: SkillPicks) => useSyncExternalStore(picks.subscribe, picks.get);

/** Draws its caller anew only when this one skill changes. */
export const useIsPicked = (picks: SkillPicks, skillId: number) =>
  useSyncExternalStore(picks.subscribe, () => picks.has(skillId));
