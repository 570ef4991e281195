/*
 * Takes an assignment from opening through saving and handing in to another attempt, and manages
 * the files and rubrics around it. The state lives in the user's submission: its status decides
 * what is still allowed, and its answers hold text and attachment ids. Requests name assignments
 * and questions by ids derived from the activity's, so handlers turn them back into an activityId
 * before they look anything up.
 */
import type { Context } from 'hono';

import { assignmentAnswer, hasPassed, remainingAttemptsOf } from '../../assignments/assignmentAnswer';
import {
  activityIdOfQuestion,
  ASSIGNMENT_ID_OFFSET,
  assignmentOf,
  rubricOf,
} from '../../assignments/assignmentOf';
import { isRichText } from '../../assignments/richText';
import { answerOf, isGraded, isHandedIn, Statuses, submissionOf } from '../../assignments/submissions';
import { ActivityTypes } from '../../records/activities';
import { usageOf } from '../../records/usages';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { membersOf } from '../../server/parsed';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { openActivity, ownActivity } from './openActivity';

const HANDED_IN = 'This assignment has been handed in.';

/**
 * Any other kind of activity gives a 404, so assignmentOf and submissionOf only ever see
 * assignments here.
 */
function ownWork(c: Context<SandboxEnv>, activityId: number) {
  const activity = ownActivity(c, activityId);
  if (activity.activityType !== ActivityTypes.ASSIGNMENT) refuse(404, 'No such assignment.');
  const submission = submissionOf(c.var.records, c.var.user.userId, activityId);
  return { activity, assignment: assignmentOf(activity), submission };
}

/** The user's answer to a question, if a file may be added to it. */
export function answerTakingFiles(c: Context<SandboxEnv>, id: unknown) {
  const { assignment, submission } = ownWork(c, activityIdOfQuestion(id));
  // The activity was derived from the question's id by calculation, which doesn't prove that the
  // assignment has such a question.
  if (!assignment.questions.some(({ questionId }) => questionId === Number(id)))
    refuse(404, 'No such question.');
  if (!assignment.takesFiles) refuse(400, 'This assignment takes no files.');
  if (isHandedIn(submission)) refuse(409, HANDED_IN);
  return answerOf(submission, Number(id));
}

export const assignments = routeGroup();

assignments.get('/api/assignment/getStudentAssignment/:id/false/:userId', (c) => {
  const { records, user } = c.var;
  if (Number(c.req.param('userId')) !== user.userId) refuse(403, 'This assignment is not yours.');
  const { activity, usage } = openActivity(c, c.req.param('id'), ActivityTypes.ASSIGNMENT);
  const submission = submissionOf(records, user.userId, activity.activityId);
  return c.json({ analyticsId: usage.analyticsId, ...assignmentAnswer(records, activity, submission) });
});

/**
 * A participant can send only these two statuses. Grading and resetting set theirs elsewhere.
 */
const isSaveOrSubmission = (value: unknown): value is number =>
  value === Statuses.IN_PROGRESS || value === Statuses.SUBMITTED;

/** Until it is graded, the status that came last holds: a late save reopens a submission. */
assignments.post('/api/assignment/saveParticipantAssignmentResponse', async (c) => {
  const body = await checkedBody(c, {
    assignmentId: is.number,
    timeSpent: is.number,
    assignmentStatus: isSaveOrSubmission,
    assignmentQuestions: Array.isArray,
  });
  const { assignment, submission } = ownWork(c, body.assignmentId - ASSIGNMENT_ID_OFFSET);
  const { questions, assignmentId, takesFiles } = assignment;
  // Only grading blocks a save. Having been handed in doesn't, unlike for files, which is what
  // lets a late save reopen the work.
  if (isGraded(submission)) refuse(409, 'This assignment has been graded.');
  // Answers are matched with questions by position below, so the count has to be equal and the
  // order the same.
  if (body.assignmentQuestions.length !== questions.length) refuse(400, 'Every question must be sent.');

  // Everything is checked before anything is written. If the third question is refused, the first
  // two keep their old text and the status doesn't change.
  const changes = questions.map(({ questionId, isAttachmentMandatory }, index) => {
    const { responseObject, ...sent } = membersOf(body.assignmentQuestions[index]);
    if (
      sent.questionId !== questionId ||
      sent.questionContextID !== assignmentId ||
      !isRichText(responseObject)
    )
      refuse(400, `Missing or wrong: question ${questionId}.`);
    const answer = answerOf(submission, questionId);
    const needsFile = takesFiles && isAttachmentMandatory;
    // A file alone answers a question, even without text. Text alone does so only if no file is
    // mandatory, and a mandatory file counts only where the assignment takes files.
    const isMissing = !answer.attachmentIds.length && (needsFile || !responseObject);
    // Gaps are fine in a save and refused only when handing in.
    if (isMissing && body.assignmentStatus === Statuses.SUBMITTED)
      refuse(400, `Question ${questionId} isn't answered.`);
    return { answer, responseObject };
  });
  // These are the submission's own answer objects, so assigning to them is what stores the text.
  for (const { answer, responseObject } of changes) answer.responseObject = responseObject;
  submission.status = body.assignmentStatus;
  return c.text('Saved');
});

assignments.post('/api/assignment/:id/reset', (c) => {
  const { activity, assignment, submission } = ownWork(c, Number(c.req.param('id')) - ASSIGNMENT_ID_OFFSET);
  // Work that is ungraded or has passed can't be reset, so no result is lost that is still pending
  // or good.
  if (!isGraded(submission) || hasPassed(assignment, submission))
    refuse(409, 'Only a failed attempt can be repeated.');
  if (remainingAttemptsOf(assignment, submission) < 1) refuse(409, 'No attempts are left.');
  // The old answers go, and the status returns to the start, which lifts the block on saving
  // graded work.
  Object.assign(submission, { status: Statuses.NOT_STARTED, answers: {}, evaluatedOn: undefined });
  // Counted after the check for remaining attempts and before the reply, so the number sent back
  // already includes this repetition.
  submission.reattemptCount += 1;
  usageOf(c.var.records, c.var.user, activity).isGraded = false;
  return c.json({ remainingAttempts: remainingAttemptsOf(assignment, submission) });
});

assignments.get('/api/assignment/deleteFileAttachment/:id', (c) => {
  const { records, user } = c.var;
  const id = Number(c.req.param('id'));
  // Only the user's own submissions are searched, so the id of somebody else's file ends in the
  // 404 below.
  for (const submission of records.submissions.filter(({ userId }) => userId === user.userId)) {
    const answer = Object.values(submission.answers).find(({ attachmentIds }) => attachmentIds.includes(id));
    if (!answer) continue;
    if (isHandedIn(submission)) refuse(409, HANDED_IN);
    // The file is listed twice, in the answer and among the attachments, and has to leave both.
    // Otherwise the answer would still count as having a file.
    answer.attachmentIds = answer.attachmentIds.filter((each) => each !== id);
    records.attachments = records.attachments.filter((attachment) => attachment.id !== id);
    return c.text('');
  }
  return refuse(404, 'None of your answers has this file.');
});

/** Graders read it too, without being enrolled. */
assignments.get('/api/assignment/getAssignmentQuestionRubrics', (c) => {
  const id = Number(checkedQuery(c, { questionId: WHOLE }).questionId);
  const { activities, siteReports } = c.var.records;
  // Site reports are searched along with activities. The filter by id and type comes first, so
  // questions are built only for the assignment that the id points to.
  const question = [...activities, ...siteReports]
    .filter(
      ({ activityId, activityType }) =>
        activityId === activityIdOfQuestion(id) && activityType === ActivityTypes.ASSIGNMENT,
    )
    .flatMap((activity) => assignmentOf(activity).questions)
    .find(({ questionId }) => questionId === id);
  return c.json(rubricOf(question ?? refuse(404, 'No such question.')));
});
