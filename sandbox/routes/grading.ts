import type { Context } from 'hono';

import { assignmentOf } from '../assignments/assignmentOf';
import { answerOf, averageOf, isGraded, isHandedIn } from '../assignments/submissions';
import { checkedQuery, FLAG, WHOLE } from '../server/checkedQuery';
import { refuse } from '../server/failures';
import { reporteesOf } from '../server/lookUps';
import { pageOf } from '../server/paging';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';

const ANY = /^/;
const LIST = { fetchTotal: /^true$/, fetchCount: WHOLE, offset: WHOLE, searchText: ANY, orderBy: ANY };
const Completion = { NOT_STARTED: 2, IN_PROGRESS: 4 };

/** The assignments that the user's reportees have handed in, each with their work. */
function handedIn(c: Context<SandboxEnv>) {
  const { activities, modules, submissions } = c.var.records;
  const works = reporteesOf(c).flatMap((learner) =>
    submissions
      .filter((each) => each.userId === learner.userId && isHandedIn(each))
      .map((submission) => ({ learner, submission })),
  );
  return activities
    .filter(({ activityId }) => works.some(({ submission }) => submission.activityId === activityId))
    .map((activity) => ({
      activity,
      ...assignmentOf(activity),
      moduleName: modules.find(({ moduleId }) => moduleId === activity.moduleId)?.name,
      works: works.filter(({ submission }) => submission.activityId === activity.activityId),
    }));
}

type HandedIn = ReturnType<typeof handedIn>[number];

const isPending = ({ works }: HandedIn) => works.some(({ submission }) => !isGraded(submission));

const assignmentNamed = (c: Context<SandboxEnv>, id: string) =>
  handedIn(c).find(({ assignmentId }) => assignmentId === Number(id)) ??
  refuse(404, 'None of your reportees has handed this in.');

const learnerAnswer = ({ learner }: HandedIn['works'][number]) => ({
  userId: learner.userId,
  userName: `${learner.firstName} ${learner.lastName}`,
  profilePic: learner.userImage,
});

/** A question is named by its first line, without the marks. */
const questionAnswer = ({ questionId, text }: HandedIn['questions'][number]) => ({
  questionId,
  questionName: text.split('\n')[0]!.replace(/## |\*\*/g, ''),
});

/** One page of the rows whose name holds the search text. */
function listed<Row>(c: Context<SandboxEnv>, key: string, rows: Row[], nameOf: (row: Row) => string) {
  const { searchText, fetchCount, offset } = checkedQuery(c, LIST);
  const found = rows.filter((row) => nameOf(row).toLowerCase().includes(searchText.toLowerCase()));
  return c.json({ totalCount: found.length, [key]: pageOf(found, { limit: fetchCount, offset }) });
}

export const grading = routeGroup();

grading.get('/svc/modular-monolith/api/assignment/feedbacks/pending/checkexistence', (c) =>
  c.json(handedIn(c).some(isPending)),
);

grading.get('/api/assignment/getAssignmentFeedback', (c) => {
  const isHistory = checkedQuery(c, { isHistoryData: FLAG, orderByType: /^asc$/ }).isHistoryData === 'true';
  const rows = handedIn(c)
    .filter((assignment) => isPending(assignment) !== isHistory)
    .map(({ assignmentId, activity, moduleName, works }) => ({
      assessmentId: assignmentId,
      assessmentName: activity.name,
      moduleName,
      reporteesAttempted: works.length,
      reporteesEvaluated: works.filter(({ submission }) => isGraded(submission)).length,
      lastEvaluatedOn: works
        .flatMap(({ submission }) => submission.evaluatedOn ?? [])
        .sort()
        .at(-1),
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
  const rows = works
    .filter(({ submission }) => !isGraded(submission))
    .map((work) => ({
      ...learnerAnswer(work),
      enrolledOn: c.var.records.enrolments.find(
        ({ userId, moduleId }) => userId === work.learner.userId && moduleId === activity.moduleId,
      )?.enrolledOn,
      reattemptCount: work.submission.reattemptCount,
      completionStatus: work.submission.evaluatedOn ? Completion.IN_PROGRESS : Completion.NOT_STARTED,
    }));
  return listed(c, 'userEvaluations', rows, (row) => row.userName);
});

grading.get('/api/assignment/getScoreSheet', (c) => {
  const { assignmentId } = checkedQuery(c, { assignmentId: WHOLE, orderByType: /^$/ });
  const { questions, works } = assignmentNamed(c, assignmentId);
  const rows = works.map((work) => ({
    ...learnerAnswer(work),
    questions: questions.map((question) => ({
      ...questionAnswer(question),
      score: averageOf(answerOf(work.submission, question.questionId)) ?? 0,
    })),
  }));
  return listed(c, 'scoreSheets', rows, (row) => row.userName);
});
