/*
 * Puts one grader's evaluation into a learner's answer and, when no question is left without one,
 * moves the submission to a graded status and records progress. submissionOf and answerOf hand out
 * the stored objects, so changing them is all the saving there is.
 */
import type { Activity } from '../records/activities';
import { inDays } from '../records/dates';
import type { Records } from '../records/makeRecords';
import { recordProgress, usageOf } from '../records/usages';
import type { User } from '../records/users';
import { hasPassed } from './assignmentAnswer';
import { assignmentOf } from './assignmentOf';
import { answerOf, type Evaluation, Statuses, submissionOf } from './submissions';

/** The work is graded once every question is; a grader's second word replaces the first. */
export function gradeWork(
  records: Records,
  learner: User,
  activity: Activity,
  questionId: number,
  evaluation: Evaluation,
) {
  const assignment = assignmentOf(activity);
  const submission = submissionOf(records, learner.userId, activity.activityId);
  const answer = answerOf(submission, questionId);
  const { gradedByUserId } = evaluation;
  const others = answer.evaluations.filter((each) => each.gradedByUserId !== gradedByUserId);
  answer.evaluations = [...others, evaluation];
  submission.evaluatedOn = inDays(0);

  // answerOf adds an empty answer where there is none, so an unanswered question counts as
  // ungraded and stops here.
  if (!assignment.questions.every((each) => answerOf(submission, each.questionId).evaluations.length)) return;
  submission.status = gradedByUserId === learner.managerId ? Statuses.GRADED_BY_MANAGER : Statuses.GRADED;
  // Assignments outside the activities, such as site reports, get their status but leave the
  // usages alone.
  if (!records.activities.includes(activity)) return;
  usageOf(records, learner, activity).isGraded = true;
  recordProgress(records, learner, activity, hasPassed(assignment, submission));
}
