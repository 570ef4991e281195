/*
 * Makes the skill ratings that learners have sent to their manager. The colleagues' groups come
 * from arithmetic on an index, so ids, states, skills and levels are the same on each call. Asha's
 * own group is written by hand and put in front. Both kinds pass through askedLevels, which
 * numbers their levels from the group's id.
 */
import { inDays } from './dates';
import { roleSkills } from './roleSkills';
import { skills } from './skills';
import { UserIds } from './users';

export const GroupStates = {
  IN_PROGRESS: 'IN_PROGRESS',
  NOT_STARTED: 'NOT_STARTED',
  COMPLETED: 'COMPLETED',
} as const;

interface AskedLevel {
  assessmentId: number;
  skillId: number;
  learnerCompetencyLevel: number;
  /** The manager's. 0 until it is given. */
  competencyLevel: number;
}

/** What a learner has rated in one go, and whose word it waits for. */
export interface AssessmentGroup {
  skillAssessmentGroupId: number;
  userId: number;
  managerId: number;
  status: (typeof GroupStates)[keyof typeof GroupStates];
  requestedOn: string;
  levels: AskedLevel[];
}

/**
 * Group 71 gets the ids 7101, 7102 and so on, which stay apart from group 72's for up to 100
 * levels. The 0 stands before the spread, so a competencyLevel that is passed in replaces it.
 */
export const askedLevels = (
  groupId: number,
  rated: { skillId: number; learnerCompetencyLevel: number; competencyLevel?: number }[],
): AskedLevel[] =>
  rated.map((level, index) => ({ competencyLevel: 0, ...level, assessmentId: 100 * groupId + index + 1 }));

const FIRST_ID = 71;
const FIRST_COLLEAGUE = 2005;
const REQUESTS = 30;

/** Of Asha, and of colleagues in all three states. In a group under way only the first level is given. */
export function makeAssessmentGroups(): AssessmentGroup[] {
  const states = Object.values(GroupStates);
  const ofColleagues = Array.from({ length: REQUESTS - 1 }, (_, index): AssessmentGroup => {
    const skillAssessmentGroupId = FIRST_ID + 1 + index;
    const status = states[index % states.length]!;
    const asked = Array.from({ length: 1 + (index % 4) }, (__, place) => {
      const learnerCompetencyLevel = 1 + ((index + 2 * place) % 5);
      // Index 5 is COMPLETED with two levels: the learner's 1 and 3 become the manager's 1 and 2.
      // An odd index takes one off, and Math.max keeps a given level from falling to 0, which
      // would read as not given.
      const isGiven = status === GroupStates.COMPLETED || (status === GroupStates.IN_PROGRESS && !place);
      return {
        skillId: roleSkills[(3 * index + place) % roleSkills.length]!.skillId,
        learnerCompetencyLevel,
        competencyLevel: isGiven ? Math.max(1, learnerCompetencyLevel - (index % 2)) : 0,
      };
    });
    return {
      skillAssessmentGroupId,
      userId: FIRST_COLLEAGUE + index,
      managerId: UserIds.mateo,
      status,
      requestedOn: inDays(-1.5 * index),
      levels: askedLevels(skillAssessmentGroupId, asked),
    };
  });
  return [
    {
      skillAssessmentGroupId: FIRST_ID,
      userId: UserIds.asha,
      managerId: UserIds.mateo,
      status: GroupStates.NOT_STARTED,
      requestedOn: inDays(-1),
      levels: askedLevels(
        FIRST_ID,
        [skills.selling, roleSkills[2]!].map(({ skillId }) => ({ skillId, learnerCompetencyLevel: 2 })),
      ),
    },
    ...ofColleagues,
  ];
}
