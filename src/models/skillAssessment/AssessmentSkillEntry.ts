/** One skill of an assessment. */
export interface AssessmentSkillEntry {
  skillId: number | string;
  skillName?: string | null;
  /** The level given so far, 0 for none: the learner's own, or for a manager the manager's. */
  competencyLevel?: number | null;

  // For a manager
  assessmentId?: number | string;
  /** What the reportee gave themselves. */
  learnerCompetencyLevel?: number | null;

  /** Of a pending assessment: one of `SkillAssessmentProviderType`. */
  assessmentType?: string | null;
}
