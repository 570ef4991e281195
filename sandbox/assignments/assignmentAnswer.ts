import type { Activity } from '../records/activities';
import { attachmentsFor } from '../records/attachments';
import type { Records } from '../records/makeRecords';
import { assignmentOf, rubricOf, type Assignment } from './assignmentOf';
import { richText } from './richText';
import { answerOf, averageOf, type Answer, type Submission } from './submissions';

export const remainingAttemptsOf = ({ reattempts = 0 }: Assignment, { reattemptCount }: Submission) =>
  reattempts - reattemptCount;

/** Without a pass mark nobody has passed. */
export function hasPassed({ questions, passPercentage }: Assignment, submission: Submission) {
  const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
  const points = sum(questions.map(({ questionId }) => averageOf(answerOf(submission, questionId)) ?? 0));
  return (
    passPercentage !== undefined &&
    100 * points >= passPercentage * sum(questions.map(({ maxPoint }) => Number(maxPoint)))
  );
}

function gradeText(question: Assignment['questions'][number], answer: Answer) {
  const [first, ...additionalEvaluations] = answer.evaluations.map(
    ({ gradedByUserId, grade, comment, scores }) => ({
      gradedByUserId,
      grade,
      comment,
      usersRubricGrades: rubricOf(question).map(({ rubricId }, index) => ({
        rubricId,
        score: scores[index],
      })),
    }),
  );
  return first && JSON.stringify({ ...first, averageGrade: averageOf(answer), additionalEvaluations });
}

export function assignmentAnswer(records: Records, activity: Activity, submission: Submission) {
  const assignment = assignmentOf(activity);
  const {
    questions,
    passPercentage,
    allowAttachment = false,
    allowWebcam = false,
    allowGrading = false,
  } = assignment;
  const grades = questions.map(({ maxPoint, isAttachmentMandatory = false }) => ({
    maxPoint,
    isAttachmentMandatory,
  }));
  return {
    assignmentId: assignment.assignmentId,
    assignmentStatus: submission.status,
    assignmentMetaData: JSON.stringify({
      approxTimeToComplete: activity.estimatedDuration / 60,
      isPassNeeded: passPercentage !== undefined,
      passPercentage,
      reattemptsAllowed: !!assignment.reattempts,
    }),
    responseSettings: JSON.stringify({ allowAttachment, allowWebcam, allowYoutube: false }),
    gradingSettings: JSON.stringify({ allowGrading, grades }),
    remainingAttempts: remainingAttemptsOf(assignment, submission),
    isPersonalized: false,
    launchedBatches: {},
    assignmentAttachments: attachmentsFor(records, assignment.attachmentIds),
    assignmentQuestions: questions.map((question) => {
      const answer = answerOf(submission, question.questionId);
      return {
        questionId: question.questionId,
        questionObject: richText(question.text),
        questionAttachments: attachmentsFor(records, question.attachmentIds),
        responseObject: answer.responseObject,
        responseAttachments: attachmentsFor(records, answer.attachmentIds),
        feedbackAttachments: attachmentsFor(
          records,
          answer.evaluations.flatMap(({ attachmentIds = [] }) => attachmentIds),
        ),
        gradeReceived: gradeText(question, answer) ?? null,
      };
    }),
  };
}
