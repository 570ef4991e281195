import { EventBus } from '@/core/state/EventBus';
import type { PlainEvent } from '@/core/tables/busEvents';

/** For each thing that can happen, the lists that must reload after it, in the order they are told. */
const refreshSets = {
  progressReplayed: [
    'refreshSkillInfo',
    'refreshJourneyModules',
    'fullscreenRefreshJourneyModules',
    'refreshTodo',
    'refreshClassroomActivities',
    'refreshLearningProgressWidget',
  ],
  // An un-enrolment takes a module off the learner's lists, and puts it back on those that offer it.
  moduleLeft: [
    'refreshSkillInfo',
    'refreshJourneyModules',
    'fullscreenRefreshJourneyModules',
    'refreshSkillList',
    'refreshLearningProgressWidget',
    'refreshCompletedModules',
  ],
  moduleOfferedAgain: ['refreshSearchResult', 'refreshContentCollection'],
} satisfies Record<string, PlainEvent[]>;

export type RefreshSet = keyof typeof refreshSets;

export function fireRefreshSet(name: RefreshSet) {
  for (const event of refreshSets[name]) EventBus.fire(event);
}
