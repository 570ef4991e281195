/*
 * Answers the learner's requests about journeys: their own list, the items of one journey, its
 * fixed sequence or adaptive figures, the search, and the assigning of evaluations. Each route
 * checks its input, then passes the records and the user from the request's context to functions
 * that work out the answer. refuse ends the request, so the code after a check may rely on it. The
 * one record added here is a new run in journeyRuns, which later requests find again through
 * runOf.
 */
import { serveStatic } from '@hono/node-server/serve-static';
import type { Context } from 'hono';

import { allSkillFigures, nextLearning, nextSkills, skillFigures } from '../../journeys/adaptiveJourney';
import { findJourneys, isLength, orders } from '../../journeys/findJourneys';
import { journeyAnswer, learningItemsAnswer, placeOf, sequenceAnswer } from '../../journeys/journeyAnswers';
import { runOf } from '../../journeys/journeyItems';
import { JourneyTypes } from '../../records/journeys';
import { findHold } from '../../records/learnerSkills';
import { EvaluationTypes } from '../../records/surveys';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, FILLED, WHOLE } from '../../server/checkedQuery';
import { jsonBody, refuse } from '../../server/failures';
import { pageOf } from '../../server/paging';
import { parsed } from '../../server/parsed';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';

const LEARNING = '/svc/skill-learning/api';
const OJT_EVALUATION = 5;

/** The skill-learning service's part of the journeys. */
export const journeyLearning = routeGroup();

/**
 * The id may be a path part, digits from a body or a query value, so it is turned into a number
 * before comparing. Text that is no number becomes NaN, which equals no id and ends in the 404.
 */
export function journeyOf(c: Context<SandboxEnv>, id: unknown) {
  const found = c.var.records.journeys.find(({ journeyId }) => journeyId === Number(id));
  return found ?? refuse(404, 'No such journey.');
}

journeyLearning.get(`${LEARNING}/journeys`, (c) => {
  const { records, user } = c.var;
  return c.json(
    records.journeys
      .filter(({ journeyId }) => placeOf(records, user, journeyId))
      .map((journey) => journeyAnswer(records, user, journey)),
  );
});

/** A journey that is gone leaves an answer without an id. */
journeyLearning.get(`${LEARNING}/journeys/:id{[0-9]+}/learningItems`, (c) => {
  const { records, user } = c.var;
  // The lookup is not left to journeyOf, since that would refuse with 404 where this route answers
  // normally with journeyId 0. No place in the journey is required either, so a learner can look
  // at one before joining.
  const journey = records.journeys.find(({ journeyId }) => journeyId === Number(c.req.param('id')));
  return c.json(journey ? learningItemsAnswer(records, user, journey) : { journeyId: 0 });
});

journeyLearning.get(`${LEARNING}/journeys/standard/:id{[0-9]+}/sequence`, (c) => {
  const journey = journeyOf(c, c.req.param('id'));
  if (journey.journeyType !== JourneyTypes.STANDARD) refuse(400, 'An adaptive journey has no fixed steps.');
  return c.json(sequenceAnswer(c.var.records, c.var.user, journey));
});

/** What only an adaptive journey can tell. */
function adaptive(c: Context<SandboxEnv>) {
  // The type is checked after the lookup, so an unknown id gives 404 and a journey with fixed
  // steps gives 400.
  const journey = journeyOf(c, c.req.param('id'));
  return journey.journeyType === JourneyTypes.ADAPTIVE
    ? journey
    : refuse(400, 'This journey has fixed steps.');
}

function askedSkill(c: Context<SandboxEnv>) {
  const skillId = Number(checkedQuery(c, { skillId: WHOLE }).skillId);
  // The id is taken from the learner's own hold, so callers get a skill that this learner has. Any
  // other skill, known or not, ends in 403.
  return findHold(c.var.records, c.var.user, skillId)?.skillId ?? refuse(403, "You don't have this skill.");
}

journeyLearning.get(`${LEARNING}/journeys/:id{[0-9]+}/nextSkills`, (c) => {
  // Called for its refusal alone: the answer depends on the learner and not on which adaptive
  // journey was named.
  adaptive(c);
  return c.json(nextSkills(c.var.records, c.var.user));
});

journeyLearning.get(`${LEARNING}/journeys/:id{[0-9]+}/allskills`, (c) => {
  adaptive(c);
  return c.json(allSkillFigures(c.var.records, c.var.user));
});

// Arguments are evaluated from left to right, so the journey is checked before the skill: a
// journey with fixed steps gives 400 even if skillId is wrong as well.
journeyLearning.get(`${LEARNING}/journeys/:id{[0-9]+}/nextLearning`, (c) =>
  c.json(nextLearning(c.var.records, c.var.user, adaptive(c), askedSkill(c))),
);

journeyLearning.get(`${LEARNING}/journeys/:id{[0-9]+}/skillprogress`, (c) => {
  adaptive(c);
  return c.json(skillFigures(c.var.records, c.var.user, askedSkill(c)));
});

const isOptionalList = is.optional(is.list);

journeyLearning.post(`${LEARNING}/journey/search`, async (c) => {
  const { records, user } = c.var;
  // The names allowed for sortBy must stay keys of orders, because the cast further down looks
  // them up there without another check.
  const query = checkedQuery(c, {
    offset: WHOLE,
    limit: /^10$/,
    sortBy: /^(publishedDate|duration|popularity|name)$/,
    order: /^(asc|desc)$/,
  });
  // This parameter may be absent, so it is checked apart from the required ones. If it is present
  // it must have content.
  const text = c.req.query('searchString');
  if (text !== undefined && !FILLED.test(text)) refuse(400, 'searchString is empty: leave it out.');
  const body = await checkedBody(c, {
    skillFilterValue: is.list,
    // An empty list passes, since every is true for it, and means no filter. A label such as ">30
    // days" is refused: the entries must be lengths that isLength knows.
    durationFilterValue: (value): value is number[] => is.list(value) && value.every(isLength),
    tagFilterValue: isOptionalList,
  });
  const { found, filterfacet } = findJourneys(records, user, {
    text,
    skillIds: body.skillFilterValue,
    lengths: body.durationFilterValue,
    tagIds: body.tagFilterValue ?? [],
  });
  const direction = query.order === 'asc' ? 1 : -1;
  // The comparers in orders give the ascending order, and a factor of -1 turns it round. sort
  // works in place, so found and sorted are the same array.
  const sorted = found.sort((a, b) => direction * orders[query.sortBy as keyof typeof orders](a, b));
  // totalCount is taken before paging: 25 matches are reported as 25 with ten rows. The fields
  // named in the map are left out of the rows.
  return c.json({
    totalCount: found.length,
    searchResults: pageOf(sorted, query).map(({ tags, skillIds, publishedOn, ...offer }) => offer),
    filterfacet,
  });
});

/** Gives the learner an evaluation of a journey, or the one that a training at work ends with. */
journeyLearning.post(`${LEARNING}/journey/pushEvaluationsToLearners`, async (c) => {
  const { records, user } = c.var;
  // The body is first read without checks, because the presence of ojtId decides which of two
  // shapes it must have. The two differ even in spelling: isAssigned here, isassigned below.
  const { ojtId } = await jsonBody<{ ojtId: unknown }>(c);
  if (ojtId !== undefined) {
    const { journeyId, evaluationId } = await checkedBody(c, {
      journeyId: is.digits,
      ojtId: is.digits,
      evaluationId: is.digits,
      evaluationType: is.exactly(OJT_EVALUATION),
      isAssigned: is.exactly(false),
      evaluationRunId: is.optional(is.digits),
    });
    journeyOf(c, journeyId);
    // No run is recorded in this branch. The run number is derived from the evaluation alone, so
    // 31 gives 310 each time.
    return c.json({ evaluationRunId: 10 * Number(evaluationId), userCompletion: '{}' });
  }

  const body = await checkedBody(c, {
    evaluationId: is.number,
    evaluationRunId: is.optional(is.digits),
    evaluationType: is.oneOf(...Object.values(EvaluationTypes)),
    journeyId: is.digits,
    journeyUserMeta: is.optional(is.filled),
    launchDay: is.whole,
    mandatoryId: is.digits,
    isassigned: is.exactly(false),
    userCompletion: isJsonOfText,
  });
  const journeyId = Number(body.journeyId);
  if (!placeOf(records, user, journeyId)) refuse(403, 'You have not joined this journey.');
  // Some steps hold an item that is not an object, so the type is tested before evaluationId is
  // read. The launch day must match too: the same evaluation on another day is another step.
  const step = journeyOf(c, journeyId).steps.find(
    ({ item, launchDay }) =>
      typeof item === 'object' && item.evaluationId === body.evaluationId && launchDay === body.launchDay,
  );
  if (!step) refuse(404, 'This journey has no such evaluation.');

  const known = runOf(records, user, journeyId, body.evaluationId);
  // Asking again returns the run that is there, with its progress, and adds no second one. A new
  // number joins journey and evaluation: evaluation 7 of journey 55 gets 5507. The user is not
  // part of it, so userId must be kept beside it.
  const run = known ?? {
    userId: user.userId,
    journeyId,
    launchDay: body.launchDay,
    evaluationId: body.evaluationId,
    evaluationRunId: 100 * journeyId + body.evaluationId,
    completion: { selfCount: 1, selfCompletedCount: 0 },
  };
  if (!known) records.journeyRuns.push(run);
  return c.json({ evaluationRunId: run.evaluationRunId, userCompletion: JSON.stringify(run.completion) });
});

/** The item's own JSON text, or its null, written as JSON once more. */
function isJsonOfText(value: unknown): value is string {
  // The text "null" and a JSON string inside JSON pass. The plain text "{}" does not, as it parses
  // to an object, and neither does a value that is not text at all.
  const inner = typeof value === 'string' ? parsed(value) : undefined;
  return inner === null || typeof inner === 'string';
}

/** The scorecards lie with another service. */
journeyLearning.get('/svc/fle/scorecards', (c) => {
  const { entityId } = checkedQuery(c, { entityType: /^1$/, entityId: WHOLE });
  const { scorecardId } = journeyOf(c, entityId);
  // A journey without a scorecard is no error and gives an empty list.
  return c.json(scorecardId ? [{ scorecardId, entityId: Number(entityId), entityType: 1 }] : []);
});

/** The page lies at its service's own address, and is loaded without a token. */
export const journeyPages = routeGroup();

// serveStatic resolves the path from the directory in which the process was started, so that must
// be the one that contains sandbox.
journeyPages.get('/svc/journey-web/', serveStatic({ path: 'sandbox/files/journey-scorecard.html' }));
