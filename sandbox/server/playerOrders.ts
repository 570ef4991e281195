import { activityIdOfQuestion, assignmentOf, rubricOf, TARGET_SCORE } from '../assignments/assignmentOf';
import { gradeWork } from '../assignments/gradeWork';
import { richText } from '../assignments/richText';
import { answerOf, Statuses, submissionOf } from '../assignments/submissions';
import { sampleResponse, type Outcome } from '../decks/cardResponses';
import { deckOf } from '../decks/deckOf';
import { addAttachment, FileContexts } from '../records/attachments';
import { SettingIds } from '../records/settings';
import { recordProgress, usageOf } from '../records/usages';
import { userNamed } from '../records/users';
import type { Video } from '../records/videos';
import type { SandboxState } from './routeGroup';

const USUAL_ANSWER =
  'It was the third visit for one leak. I let her finish, said back what I had heard, and called at four as promised.';

function found<Value>(value: Value | undefined, name: string) {
  if (!value) throw new Error(`The sandbox has no ${name}.`);
  return value;
}

/** What videos, decks and assignments can be beside the usual, and what a learner has done in them. */
export function makePlayerOrders(
  state: SandboxState,
  changeSetting: (settingId: number, changes: unknown) => void,
) {
  function learnerIn(id: number, userName: string) {
    const { records } = state;
    const user = userNamed(records.users, userName);
    const activity = found(
      records.activities.find(({ activityId }) => activityId === id),
      `activity ${id}`,
    );
    return { user, activity, usage: usageOf(records, user, activity) };
  }

  function workOn(id: number, userName: string) {
    const { user, activity, usage } = learnerIn(activityIdOfQuestion(id), userName);
    const assignment = assignmentOf(activity);
    const question = found(
      assignment.questions.find(({ questionId }) => questionId === id),
      `question ${id}`,
    );
    const submission = submissionOf(state.records, user.userId, activity.activityId);
    return { user, activity, usage, assignment, question, submission, answer: answerOf(submission, id) };
  }

  /** Two stars around words make them bold, as the editor on the web does. */
  function writeAnswer(questionId: number, text: string, userName = 'asha') {
    const { submission, answer } = workOn(questionId, userName);
    answer.responseObject = richText(text);
    submission.status ||= Statuses.IN_PROGRESS;
  }

  /** Returns the attachment's id. */
  function attachToAnswer(questionId: number, userName = 'asha') {
    const { user, answer } = workOn(questionId, userName);
    const { id } = addAttachment(state.records, {
      name: 'Visit_Note.pdf',
      contextType: FileContexts.ASSIGNMENT_RESPONSE,
      uploadedBy: user.userId,
      pageCount: 1,
    });
    answer.attachmentIds.push(id);
    return id;
  }

  /** What is still unanswered gets an answer. */
  function submitAssignment(activityId: number, userName = 'asha') {
    const { user, activity } = learnerIn(activityId, userName);
    const { questions, passPercentage, takesFiles } = assignmentOf(activity);
    const submission = submissionOf(state.records, user.userId, activityId);
    for (const { questionId, isAttachmentMandatory } of questions) {
      const { responseObject, attachmentIds } = answerOf(submission, questionId);
      if (!responseObject) writeAnswer(questionId, USUAL_ANSWER, userName);
      if (takesFiles && isAttachmentMandatory && !attachmentIds.length) attachToAnswer(questionId, userName);
    }
    submission.status = Statuses.SUBMITTED;
    recordProgress(state.records, user, activity, passPercentage === undefined);
  }

  /** Hands the assignment in if need be. */
  function gradeAnswer(
    questionId: number,
    grade: number | null,
    { by = 'tara', comment = 'Clear, and easy to follow.', userName = 'asha' } = {},
  ) {
    const { user, activity, question } = workOn(questionId, userName);
    submitAssignment(activity.activityId, userName);
    const gradedByUserId = userNamed(state.records.users, by).userId;
    const score = Math.round((TARGET_SCORE * (grade ?? 0)) / (Number(question.maxPoint) || TARGET_SCORE));
    const scores = rubricOf(question).map(() => score);
    gradeWork(state.records, user, activity, questionId, { gradedByUserId, grade, comment, scores });
  }

  return {
    changeVideo(activityId: number, changes: Partial<Video>) {
      const { videos } = state.records;
      videos[activityId] = { ...videos[activityId], ...changes };
    },
    moveVideoQuestion(id: number, milliseconds: number) {
      const questions = Object.values(state.records.videos).flatMap((video) => video.questions ?? []);
      found(
        questions.find(({ questionId }) => questionId === id),
        `question ${id}`,
      ).time = milliseconds;
    },
    answerVideoQuestions(questionIds: number[], userName = 'asha') {
      for (const id of questionIds)
        (learnerIn(activityIdOfQuestion(id), userName).usage.answeredQuestionIds ??= []).push(id);
    },
    /** What an earlier visit has saved, in the form of the activity's player. */
    addVisit(activityId: number, metaData: string, userName = 'asha') {
      (learnerIn(activityId, userName).usage.visits ??= []).push(metaData);
    },
    /** Before the sign-in. */
    allowFasterSpeeds: () =>
      changeSetting(SettingIds.SYSTEM_CONFIGURATION, {
        clientDefaults: { allowFasterVideoPlaybackSpeedsAfterCompletion: true },
      }),

    /** By the cards' numbers, which count from 1. */
    answerCards(activityId: number, outcomes: Record<number, Outcome>, userName = 'asha') {
      const { activity, usage } = learnerIn(activityId, userName);
      for (const [number, outcome] of Object.entries(outcomes)) {
        const card = found(deckOf(activity).cards[Number(number) - 1], `card ${number}`);
        const question = found(card.question, `question on card ${number}`);
        usage.cardResponses = { ...usage.cardResponses, [card.id]: sampleResponse(card, question, outcome) };
      }
    },

    writeAnswer,
    attachToAnswer,
    submitAssignment,
    gradeAnswer,
  };
}
