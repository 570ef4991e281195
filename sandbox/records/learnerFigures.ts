import { POINTS_TABLE } from '../leaderboard/pointRules';
import { rankOf } from '../leaderboard/standings';
import { secondsOf } from './artifacts';
import { isHeld, learnerModules, type Enrolment } from './enrolments';
import { skillAnswers } from './learnerSkills';
import type { Records } from './makeRecords';
import { scoreOfLevel } from './skillAssessments';
import type { User } from './users';

// Every figure here follows from what the learner has done.

/** None before the module is completed. Without a due date nobody is late. */
export const completionPointsOf = ({ completedOn, completionDueDate = completedOn }: Enrolment) => ({
  modulePoints: completedOn ? POINTS_TABLE.onSelfPacedModuleCompleted : 0,
  earlyCompletionPoints:
    completedOn && completionDueDate && completedOn <= completionDueDate
      ? POINTS_TABLE.onearlySelfPacedModuleCompletion
      : 0,
  assessmentPoints: 0,
});

export const certifiedModules = (records: Records, user: User) =>
  learnerModules(records, user).filter(
    ({ completedOn, metaInformation }) => completedOn && metaInformation.isCertificateAvailable,
  );

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

/** The artifacts that a user has finished, or only begun: the last opened first. */
export const visitedArtifacts = ({ artifactVisits, artifacts }: Records, user: User, isCompleted: boolean) =>
  artifactVisits
    .filter((visit) => visit.userId === user.userId && visit.isCompleted === isCompleted)
    .sort((a, b) => b.lastAccessedOn.localeCompare(a.lastAccessedOn))
    .flatMap(({ artifactId }) => artifacts.filter(({ id }) => id === artifactId));

export function moduleFigures(records: Records, user: User) {
  const enrolled = learnerModules(records, user);
  const completed = enrolled.filter(({ completedOn }) => completedOn);
  const artifactSeconds = visitedArtifacts(records, user, true).map(secondsOf);
  return {
    enrolledModulesCount: enrolled.length,
    completedModulesCount: completed.length,
    missedModulesCount: enrolled.filter((module) => isHeld(module) && !module.completedOn).length,
    completionRatio: enrolled.length && (100 * completed.length) / enrolled.length,
    timeSpentInMinutes: sum(completed.map(({ estimatedTime }) => estimatedTime)) + sum(artifactSeconds) / 60,
    userRank: rankOf(records, user),
  };
}

/** Out of 100, of the skills that have been assessed. */
export const skillScoresOf = (records: Records, user: User) =>
  skillAnswers(records, user).flatMap((skill) =>
    skill.currentSkillScore === null
      ? []
      : {
          skillId: skill.skillId,
          programId: skill.programId,
          skillScore: skill.currentSkillScore,
          Degree360AssessmentScore: scoreOfLevel(skill.competencyLevel),
          learningAgilityScore: skill.completionPercentage,
        },
  );

export function roleScoreOf(records: Records, user: User) {
  const scores = skillScoresOf(records, user).map(({ skillScore }) => skillScore);
  return scores.length && sum(scores) / scores.length;
}
