/*
 * Lets a user see and grade the work that learners have handed in. handedIn gathers it from the
 * records afresh for each request, and assignmentNamed picks one assignment out of that, so work
 * outside the user's reach looks as if it didn't exist. The list routes shape their rows and pass
 * them to listed for searching and paging. saveGrade turns scores into a grade and stores it
 * through gradeWork, and the next request sees the change.
 */
import type { Context } from 'hono';

import { assignmentOf, rubricOf } from '../assignments/assignmentOf';
import { gradeWork } from '../assignments/gradeWork';
import { SITE_REPORT_GRADER } from '../assignments/siteReports';
import { answerOf, averageOf, isGraded, isHandedIn } from '../assignments/submissions';
import type { Activity } from '../records/activities';
import { attachmentsFor } from '../records/attachments';
import { inDays } from '../records/dates';
import type { User } from '../records/users';
import { checkedBody, is } from '../server/checkedBody';
import { checkedQuery, FLAG, WHOLE } from '../server/checkedQuery';
import { refuse } from '../server/failures';
import { reporteesOf } from '../server/lookUps';
import { pageOf } from '../server/paging';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';

/**
 * Matches any text, even an empty one.
 */
const ANY = /^/;
const LIST = { fetchTotal: /^true$/, fetchCount: WHOLE, offset: WHOLE, searchText: ANY, orderBy: ANY };
const Completion = { NOT_STARTED: 2, IN_PROGRESS: 4 };

/** The assignments that wait for the user's word, or have had it, each with its learners' work. */
function handedIn(c: Context<SandboxEnv>) {
  const { activities, modules, siteReports, submissions, users } = c.var.records;
  const reportees = reporteesOf(c);
  // Pairs each submission handed in for the activity with its learner. One by somebody outside the
  // given learners yields an empty list, which flatMap drops.
  const worksOn = ({ activityId }: Activity, learners: User[]) =>
    submissions.flatMap((submission) => {
      const learner =
        submission.activityId === activityId && isHandedIn(submission)
          ? learners.find(({ userId }) => userId === submission.userId)
          : undefined;
      return learner ? { learner, submission } : [];
    });
  // The grader of site reports sees those of all users; for other activities even the grader is
  // held to their own reportees.
  const isGrader = c.var.user.userId === SITE_REPORT_GRADER;
  // Activities without any work are dropped before assignmentOf is called, so later code can count
  // on at least one work in each row.
  return [
    ...activities.map((activity) => ({ activity, works: worksOn(activity, reportees) })),
    ...(isGrader ? siteReports : []).map((activity) => ({ activity, works: worksOn(activity, users) })),
  ]
    .filter(({ works }) => works.length > 0)
    .map(({ activity, works }) => ({
      activity,
      ...assignmentOf(activity),
      moduleName: modules.find(({ moduleId }) => moduleId === activity.moduleId)?.name,
      works,
    }));
}

type HandedIn = ReturnType<typeof handedIn>[number];

/**
 * One ungraded submission is enough to keep the whole assignment pending.
 */
const isPending = ({ works }: HandedIn) => works.some(({ submission }) => !isGraded(submission));

/**
 * The id comes as text and is compared as a number. The 404 doesn't tell an unknown assignment
 * from one that no reportee has handed in.
 */
const assignmentNamed = (c: Context<SandboxEnv>, id: string) =>
  handedIn(c).find(({ assignmentId }) => assignmentId === Number(id)) ??
  refuse(404, 'None of your reportees has handed this in.');

/**
 * An empty picture becomes null, as a missing one does.
 */
const learnerAnswer = ({ learner }: HandedIn['works'][number]) => ({
  userId: learner.userId,
  userName: `${learner.firstName} ${learner.lastName}`,
  profilePic: learner.userImage || null,
});

/** A question is named by its first line, without the marks. */
const questionAnswer = ({ questionId, text }: HandedIn['questions'][number]) => ({
  questionId,
  questionName: text.split('\n')[0]!.replace(/## |\*\*/g, ''),
});

/** One page of the rows whose name holds the search text. */
function listed<Row>(c: Context<SandboxEnv>, key: string, rows: Row[], nameOf: (row: Row) => string) {
  const { searchText, fetchCount, offset } = checkedQuery(c, LIST);
  // Case is ignored, and an empty search text keeps all rows. The total is counted before the page
  // is cut out, so it tells how many rows there are to page through.
  const found = rows.filter((row) => nameOf(row).toLowerCase().includes(searchText.toLowerCase()));
  return c.json({ totalCount: found.length, [key]: pageOf(found, { limit: fetchCount, offset }) });
}

export const grading = routeGroup();

grading.get('/svc/modular-monolith/api/assignment/feedbacks/pending/checkexistence', (c) =>
  c.json(handedIn(c).some(isPending)),
);

grading.get('/api/assignment/getAssignmentFeedback', (c) => {
  // One flag chooses between two lists that share no row: "true" gives assignments whose works are
  // all graded, "false" those still pending. History rows also carry the latest evaluatedOn, found
  // by sorting after absent ones are left out.
  const isHistory = checkedQuery(c, { isHistoryData: FLAG, orderByType: /^asc$/ }).isHistoryData === 'true';
  const rows = handedIn(c)
    .filter((assignment) => isPending(assignment) !== isHistory)
    .map(({ assignmentId, activity, moduleName, works }) => ({
      assessmentId: assignmentId,
      assessmentName: activity.name,
      moduleName,
      reporteesAttempted: works.length,
      reporteesEvaluated: works.filter(({ submission }) => isGraded(submission)).length,
      ...(isHistory && {
        lastEvaluatedOn: works
          .flatMap(({ submission }) => submission.evaluatedOn ?? [])
          .sort()
          .at(-1),
      }),
    }));
  return listed(c, isHistory ? 'feedbackHistory' : 'assessmentFeedback', rows, (row) => row.assessmentName);
});

grading.get('/api/assignment/getDetailedFeedback', (c) => {
  const { assignmentId, byUser } = checkedQuery(c, {
    assignmentId: WHOLE,
    byUser: FLAG,
    orderByType: /^asc$/,
  });
  const { activity, questions, works } = assignmentNamed(c, assignmentId);
  // By question, all handed-in works count as attempts, and a work counts as evaluated once the
  // answer has any evaluation, whoever gave it.
  if (byUser === 'false') {
    const rows = questions.map((question) => ({
      ...questionAnswer(question),
      learnerAttempted: works.length,
      reporteesEvaluated: works.filter(
        ({ submission }) => answerOf(submission, question.questionId).evaluations.length,
      ).length,
    }));
    return listed(c, 'questionEvaluations', rows, (row) => row.questionName);
  }
  // By user, just the works still to be graded are shown. One that has an evaluatedOn and yet is
  // here was graded in part, hence IN_PROGRESS. A learner without an enrolment in the module gets
  // a date 21 days back.
  const rows = works
    .filter(({ submission }) => !isGraded(submission))
    .map((work) => ({
      ...learnerAnswer(work),
      enrolledOn:
        c.var.records.enrolments.find(
          ({ userId, moduleId }) => userId === work.learner.userId && moduleId === activity.moduleId,
        )?.enrolledOn ?? inDays(-21),
      reattemptCount: work.submission.reattemptCount,
      completionStatus: work.submission.evaluatedOn ? Completion.IN_PROGRESS : Completion.NOT_STARTED,
    }));
  return listed(c, 'userEvaluations', rows, (row) => row.userName);
});

grading.get('/api/assignment/getScoreSheet', (c) => {
  // The order must be sent empty here, where the two feedback lists want "asc".
  const { assignmentId } = checkedQuery(c, { assignmentId: WHOLE, orderByType: /^$/ });
  const { questions, works } = assignmentNamed(c, assignmentId);
  // A question without an average shows as 0, so in this sheet it looks the same as one graded
  // with 0.
  const rows = works.map((work) => ({
    ...learnerAnswer(work),
    questions: questions.map((question) => ({
      ...questionAnswer(question),
      score: averageOf(answerOf(work.submission, question.questionId)) ?? 0,
    })),
  }));
  return listed(c, 'scoreSheets', rows, (row) => row.userName);
});

/**
 * An empty text is returned as it is, since it would fail as JSON. Otherwise the blocks are joined
 * with line breaks, so two blocks "a" and "b" give two lines.
 */
const plainText = (richText: string) =>
  richText &&
  (JSON.parse(richText) as { blocks: { text: string }[] }).blocks.map(({ text }) => text).join('\n');

/** Asked by the grading page, never by the app: the answers of one learner, or to one question. */
grading.get('/api/assignment/getAnswersToGrade', (c) => {
  // Both filters may be empty, and an empty one keeps everything. With both empty, the answer
  // holds each learner's answer to each question.
  const { assignmentId, userId, questionId } = checkedQuery(c, {
    assignmentId: WHOLE,
    userId: /^\d*$/,
    questionId: /^\d*$/,
  });
  const { questions, works } = assignmentNamed(c, assignmentId);
  return c.json(
    works
      .filter(({ learner }) => !userId || learner.userId === Number(userId))
      .flatMap((work) =>
        questions
          .filter((question) => !questionId || question.questionId === Number(questionId))
          .map((question) => {
            const { responseObject, attachmentIds, evaluations } = answerOf(
              work.submission,
              question.questionId,
            );
            // Just the asking user's own evaluation is shown. If others have graded the answer and
            // this user hasn't, the grade is null and the rubric list is empty.
            const own = evaluations.find(({ gradedByUserId }) => gradedByUserId === c.var.user.userId);
            return {
              ...learnerAnswer(work),
              ...questionAnswer(question),
              text: plainText(responseObject),
              attachments: attachmentsFor(c.var.records, attachmentIds),
              grade: own?.grade ?? null,
              rubricsGrade: own
                ? rubricOf(question).map((element, index) => ({ ...element, score: own.scores[index] }))
                : [],
            };
          }),
      ),
  );
});

/** Asked by the page too. A grade follows from the rubric's scores; an element without a score gives nothing. */
grading.post('/api/assignment/saveGrade', async (c) => {
  const body = await checkedBody(c, {
    assignmentId: is.number,
    questionId: is.number,
    userId: is.number,
    scores: is.list,
  });
  // Goes through the same lookup as the lists, so nobody can grade work they couldn't see there.
  const { activity, questions, works } = assignmentNamed(c, String(body.assignmentId));
  const question = questions.find(({ questionId }) => questionId === body.questionId);
  const work = works.find(({ learner }) => learner.userId === body.userId);
  if (!question || !work) return refuse(404, 'Nobody has answered this.');
  const rubric = rubricOf(question);
  // Runs over the rubric, not the sent list: surplus scores are ignored and missing ones become
  // null. Text that is no number turns into NaN, fails both comparisons and is refused. Both ends
  // of the range are allowed.
  const scores = rubric.map(({ targetScore }, index) => {
    const score = body.scores[index] ?? null;
    if (score === null) return null;
    return Number(score) >= 0 && Number(score) <= targetScore
      ? Number(score)
      : refuse(400, `A score lies between 0 and ${targetScore}.`);
  });
  // Each element adds its weight times the part of its target reached. With weights 60 and 40,
  // targets of 5 and scores of 4 and null, that is 60 * 4 / 5 / 100 = 0.48, plus 0.
  const share = rubric.reduce(
    (sum, { targetScore, weightage }, index) => sum + (weightage * (scores[index] ?? 0)) / targetScore / 100,
    0,
  );
  // With no score at all there is no grade, which differs from a grade of 0; an empty rubric ends
  // here too. Otherwise the share is scaled to the question's points and rounded to one decimal:
  // 0.48 of 10 points gives 4.8. Points that are missing, zero or no number count as 10.
  const grade = scores.every((score) => score === null)
    ? null
    : Math.round(10 * share * (Number(question.maxPoint) || 10)) / 10;
  // Stores the checked scores, with null for the gaps, in the order of the rubric.
  // getAnswersToGrade relies on that order when it matches scores to elements by index.
  gradeWork(c.var.records, work.learner, activity, question.questionId, {
    gradedByUserId: c.var.user.userId,
    grade,
    comment: null,
    scores,
  });
  return c.json({ grade });
});
