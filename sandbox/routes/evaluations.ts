import { serveStatic } from '@hono/node-server/serve-static';
import type { Context } from 'hono';

import { surveyUrl } from '../records/addresses';
import { inDays } from '../records/dates';
import { type LearnerModule, learnerModules } from '../records/enrolments';
import type { Records } from '../records/makeRecords';
import { isLevel } from '../records/skills';
import {
  EvaluationTypes,
  evaluationAnswer,
  PENDING,
  reviewAnswer,
  runIdOf,
  SUBMITTED,
} from '../records/surveys';
import { checkedBody, is } from '../server/checkedBody';
import { checkedQuery, WHOLE } from '../server/checkedQuery';
import { jsonBody, refuse } from '../server/failures';
import { moduleOf } from '../server/lookUps';
import { requireSelf } from '../server/ownData';
import { pageOf } from '../server/paging';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';

const SERVICE = '/svc/evaluations/api/evaluation';

export const evaluations = routeGroup();

evaluations.get(`${SERVICE}/getEvaluationDetailOfEntityForEvaluatee`, (c) => {
  const query = checkedQuery(c, {
    evaluationEntityId: WHOLE,
    evaluatorUserId: WHOLE,
    evaluationRunEntityId: WHOLE,
  });
  requireSelf(c, query.evaluatorUserId);
  const { feedbackId } = moduleOf(c, query.evaluationEntityId);
  const run = openFeedback(c).find(({ evaluationId }) => evaluationId === feedbackId);
  return c.json(run ?? { evaluationId: 0, evaluationRunId: 0, evaluationName: '' });
});

evaluations.get(`${SERVICE}/getEvaluationRuns`, (c) =>
  c.json(openRuns(c, Number(checkedQuery(c, { evaluationId: WHOLE }).evaluationId))),
);

const ownEvaluations = ({ var: { records, user } }: Context<SandboxEnv>, status: number) =>
  records.evaluations.filter(
    ({ userId, evaluationStatus }) => userId === user.userId && evaluationStatus === status,
  );

/** The surveys of completed modules stand beside what was sent to the user. */
evaluations.get(`${SERVICE}/getMyPendingEvaluations`, (c) => {
  const moduleSurveys = openFeedback(c, ({ completedOn }) => !!completedOn).map((run) => ({
    ...run,
    evaluationType: EvaluationTypes.MODULE_FEEDBACK,
    evaluationCategory: 0,
    evaluationEndDate: null,
    isMandatory: false,
    evaluationStatus: PENDING,
    completedStatus: 0,
    completedOn: null,
  }));
  return c.json([...ownEvaluations(c, PENDING).map(evaluationAnswer), ...moduleSurveys]);
});

/** Those of modules come with them. */
evaluations.get(`${SERVICE}/getMyCompletedStandaloneEvaluations`, (c) => {
  const { pageLimit: limit, offset } = checkedQuery(c, { pageLimit: WHOLE, offset: WHOLE });
  const surveys = ownEvaluations(c, SUBMITTED)
    .filter(({ evaluationType }) => evaluationType !== EvaluationTypes.FEEDBACK_360)
    .sort((a, b) => (b.completedOn ?? '').localeCompare(a.completedOn ?? ''));
  return c.json(pageOf(surveys, { limit, offset }).map(evaluationAnswer));
});

/** Pending and completed ones, all at once. */
evaluations.get(`${SERVICE}/getMyEvaluationDetails`, (c) => {
  const query = checkedQuery(c, {
    evaluationType: /^2$/,
    evaluationCategory: /^[1-4]$/,
    orderByType: /^asc$/,
  });
  return c.json(
    [...ownEvaluations(c, PENDING), ...ownEvaluations(c, SUBMITTED)]
      .filter(
        ({ evaluationType, evaluationCategory }) =>
          evaluationType === EvaluationTypes.FEEDBACK_360 &&
          evaluationCategory === Number(query.evaluationCategory),
      )
      .map((each) => reviewAnswer(c.var.records, each)),
  );
});

/** Asked by the evaluation page, never by the app. */
evaluations.post(`${SERVICE}/submitResponse`, async (c) => {
  const { records, user } = c.var;
  const { evaluationId, evaluationRunId, level } = await checkedBody(c, {
    evaluationId: is.number,
    evaluationRunId: is.number,
    level: is.optional(isLevel),
  });
  const run =
    openRuns(c, evaluationId).find((each) => each.evaluationRunId === evaluationRunId) ??
    refuse(409, 'This evaluation is no longer open.');
  const attempt = records.skillAttempts.find((each) => each.run?.evaluationId === evaluationId);
  const journeyRun = journeyRunsOf(c).find((each) => each.evaluationRunId === evaluationRunId);
  if (attempt) attempt.ratedLevel = level ?? refuse(400, 'The level is missing.');
  else if (journeyRun) journeyRun.completion.selfCompletedCount += 1;
  else if ('evaluationStatus' in run)
    Object.assign(run, { evaluationStatus: SUBMITTED, completedOn: inDays(0) });
  else records.moduleFeedback.push({ userId: user.userId, evaluationId });
  return c.json(true);
});

/** What the user's modules still ask for at their end. */
const openFeedback = (
  { var: { records, user } }: Context<SandboxEnv>,
  isWanted: (module: LearnerModule) => boolean = () => true,
) =>
  learnerModules(records, user)
    .filter(isWanted)
    .flatMap(({ feedbackId: evaluationId, name, userId }) =>
      !evaluationId ||
      records.moduleFeedback.some((done) => done.userId === userId && done.evaluationId === evaluationId)
        ? []
        : {
            evaluationId,
            evaluationRunId: runIdOf(userId, evaluationId),
            evaluationName: `Your View of ${name}`,
          },
    );

/** The skill assessments that the user has started and not yet answered. */
const openSkillRuns = ({ var: { records, user } }: Context<SandboxEnv>) =>
  records.skillAttempts.flatMap(({ userId, skillId, run, ratedLevel }) =>
    run && userId === user.userId && !ratedLevel
      ? { ...run, skillName: records.skills.find((skill) => skill.skillId === skillId)?.name }
      : [],
  );

/** The surveys and reviews of journeys that the user has yet to answer. */
const journeyRunsOf = ({ var: { records, user } }: Context<SandboxEnv>) =>
  records.journeyRuns.filter(
    ({ userId, completion }) =>
      userId === user.userId && completion.selfCompletedCount < completion.selfCount,
  );

function openRuns(c: Context<SandboxEnv>, evaluationId: number) {
  return [...ownEvaluations(c, PENDING), ...openFeedback(c), ...openSkillRuns(c), ...journeyRunsOf(c)].filter(
    (run) => run.evaluationId === evaluationId,
  );
}

/** The forms of module surveys. Their provider knows a learner by the address alone. */
export const surveyForms = routeGroup();

surveyForms.get('/surveys/:surveyId/:userId', serveStatic({ path: 'sandbox/files/survey-form.html' }));

const surveyOf = ({ journeys }: Records, id: number) =>
  journeys.find(({ journeyId }) => journeyId === id)?.surveyId;

surveyForms.post('/surveys/:surveyId/:userId', async (c) => {
  const { records } = c.var;
  const { surveyId, userId } = c.req.param();
  const webhookResponse = JSON.stringify(await jsonBody(c));
  const modules = records.modules.filter(({ metaInformation }) => metaInformation.surveyId === surveyId);
  for (const enrolment of records.enrolments)
    if (
      enrolment.userId === Number(userId) &&
      modules.some(({ moduleId }) => moduleId === enrolment.moduleId)
    )
      enrolment.webhookResponse = webhookResponse;
  for (const place of records.journeyPlaces)
    if (place.userId === Number(userId) && surveyOf(records, place.journeyId) === surveyId)
      place.webhookResponse = webhookResponse;
  records.feedbackSurveys = records.feedbackSurveys.filter(
    ({ previewUrl }) => previewUrl !== surveyUrl(surveyId, Number(userId)),
  );
  return c.json(true);
});
