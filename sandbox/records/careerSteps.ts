/*
 * Builds a learner's request for the next role: the user, the status and the mapping flag vary,
 * while the role, the comment and the two skills are fixed.
 */
import { skills } from './skills';

export const CareerStates = { NONE: 0, IN_REVIEW: 1, APPROVED: 2, SENT_BACK: 3, UPSKILLING: 4 } as const;

/** A learner's request for the next role. */
export const careerStepOf = (userId: number, status: number, isMappingAvailable: boolean) => ({
  userId,
  status,
  isMappingAvailable,
  targetRoleName: 'Service Planner',
  managerComments: 'You know our customers better than any map. Begin with route planning.',
  skillIds: [skills.routes.skillId, skills.diagnostics.skillId],
});

export type CareerStep = ReturnType<typeof careerStepOf>;
