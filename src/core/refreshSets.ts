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
  // Of any kind but a classroom's. The module may bring the learner a skill too.
  enrolledInModule: ['refreshTodo', 'refreshLearningProgressWidget', 'refreshSkillList'],
  enrolledInSelfPacedModule: ['refreshAdaptiveJourney', 'refreshStandardJourney', 'refreshCustomModules'],
  enrolledInClassroom: [
    'refreshSkillInfo',
    'refreshSearchResults',
    'refreshTodo',
    'refreshStandardJourney',
    'refreshCustomModules',
    'refreshLearningProgressWidget',
    'refreshSkillList',
    'refreshAdaptiveJourney',
    'refreshContentCollection',
  ],
  evaluationClosed: ['peopleEvaluation:refresh', 'refreshStandardJourney', 'standaloneSurvey:refresh'],
  evaluationCompleted: ['peopleEvaluation:refresh', 'refreshStandardJourney'],
  standaloneSurveyCompleted: ['standaloneSurvey:refresh', 'refreshStandardJourney'],
  moduleProgressed: [
    'updateSkillProgress',
    'refreshSkillInfo',
    'refreshTodo',
    'refreshCustomModules',
    'refreshClassroomActivities',
    'refreshLearningProgressWidget',
    'refreshSkillList',
    'refreshAdaptiveJourney',
    'refreshContentCollection',
  ],
  // Due dates are told by their distance from today, and a journey opens its steps by date.
  dayChanged: [
    'refreshTodo',
    'refreshCustomModules',
    'refreshStandardJourney',
    'refreshAdaptiveJourney',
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
  moduleOfferedAgain: [
    'refreshSearchResult',
    'refreshContentCollection',
    'refreshSearchResults',
    'refreshCustomModules',
    'refreshStandardJourney',
  ],
  // The learner has been counted in a classroom, or has left it.
  classroomChanged: [
    'refreshSkillInfo',
    'refreshTodo',
    'refreshStandardJourney',
    'refreshCustomModules',
    'refreshLearningProgressWidget',
    'refreshJourneyModules',
    'fullscreenRefreshJourneyModules',
    'refreshContentCollection',
    'refreshSkillList',
    'refreshSearchResults',
  ],
  usageSaved: [
    'refreshSkillInfo',
    'refreshContentCollection',
    'refreshCoaching',
    'refreshModuleActivitiesTabView',
  ],
  // The open module hears of it, and tells the other lists when the learner leaves.
  activityCompletedInModule: [
    'onActivityConsumed',
    'refreshStandardJourney',
    'refreshCoaching',
    'refreshModuleActivitiesTabView',
  ],
  activityCompleted: [
    'refreshSkillInfo',
    'refreshTodo',
    'refreshStandardJourney',
    'refreshClassroomActivities',
    'refreshLearningProgressWidget',
    'refreshCoaching',
    'refreshModuleActivitiesTabView',
    'refreshContentCollection',
  ],
} satisfies Record<string, PlainEvent[]>;

export type RefreshSet = keyof typeof refreshSets;

export function fireRefreshSet(name: RefreshSet) {
  for (const event of refreshSets[name]) EventBus.fire(event);
}
