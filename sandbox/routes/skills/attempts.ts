/*
 * Takes a skill assessment from its start to its score. Starting one appends an attempt to the
 * shared skillAttempts list; completing it finds that attempt again, settles the score and writes
 * it to the learner's hold of the skill. Whether the attempt has a run decides where the score
 * comes from: the level rated in the answers, or the number in the request. The adaptive page has
 * a route group of its own, so it can be mounted apart from the routes that need a user.
 */
import { serveStatic } from '@hono/node-server/serve-static';

import type { LearnerSkill } from '../../records/learnerSkills';
import {
  AssessmentStates,
  AssessmentTypes,
  levelOfScore,
  scoreOfLevel,
  type SkillAttempt,
} from '../../records/skillAssessments';
import { runIdOf } from '../../records/surveys';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';
import { heldSkill, holdOf, SKILL_LEARNING } from './heldSkill';

const ATTEMPTS = `${SKILL_LEARNING}/skills/:skillId/user/:userId/assessments`;
const ADAPTIVE = '/svc/adaptive-assessment/';
const FIRST_ID = 7001;

/** The assessments that end in a score. */
export const attempts = routeGroup();

attempts.post(ATTEMPTS, async (c) => {
  const { skillAttempts } = c.var.records;
  const { userId, skillId, assessmentType, toAllowSelfAssessment } = heldSkill(c);
  await checkedBody(c, { skillId: is.exactly(skillId), learnerUserId: is.exactly(userId) });
  if (!toAllowSelfAssessment) refuse(403, "You can't start an assessment of this skill.");

  // Ids follow from the length of the list, so attempts must not be removed from it or an id would
  // be given twice. With two attempts present, the next is 7003 and its evaluationId is 8003.
  const assessmentId = FIRST_ID + skillAttempts.length;
  const evaluationId = assessmentId + 1000;
  // The run is set for evaluations alone, and scoreOf later goes by its presence, not by
  // assessmentType.
  const run =
    assessmentType === AssessmentTypes.EVALUATION
      ? { evaluationId, evaluationRunId: runIdOf(userId, evaluationId) }
      : undefined;
  skillAttempts.push({ assessmentId, userId, skillId, assessmentType, run });
  return c.json({ assessmentId, assessmentConfig: JSON.stringify(run ?? {}) });
});

/**
 * An empty object passes, since every holds for no entries; that is how a result without a score
 * gets through. Any other key, a score outside 0 to 100, an array or null fails.
 */
const isResult = (value: unknown): value is { score?: number } =>
  typeof value === 'object' &&
  value !== null &&
  !Array.isArray(value) &&
  Object.entries(value).every(
    ([key, score]) => key === 'score' && is.number(score) && score >= 0 && score <= 100,
  );

attempts.post(`${ATTEMPTS}/:assessmentId/complete`, async (c) => {
  const hold = heldSkill(c);
  const { assessmentId, assessmentResult } = await checkedBody(c, {
    assessmentId: is.exactly(Number(c.req.param('assessmentId'))),
    assessmentResult: isResult,
  });
  // The id alone isn't enough. The attempt must also belong to the user and skill of the path, or
  // it counts as missing.
  const attempt =
    c.var.records.skillAttempts.find(
      (each) =>
        each.assessmentId === assessmentId && each.userId === hold.userId && each.skillId === hold.skillId,
    ) ?? refuse(404, 'This skill has no such assessment.');
  if (attempt.isComplete) refuse(409, 'This assessment is complete already.');

  // Worked out before the attempt is marked complete, because scoreOf may refuse. An evaluation
  // without answers therefore stays open and can be completed later.
  const score = scoreOf(attempt, assessmentResult.score);
  attempt.isComplete = true;
  // An assessment that broke down leaves the skill to be assessed again.
  if (score !== undefined) giveScore(hold, score);
  return c.json({ assessmentId, status: hold.status });
});

/** An evaluation is scored here, from its answers; the adaptive page reports a score of its own. */
function scoreOf({ run, ratedLevel }: SkillAttempt, reported: number | undefined) {
  if (!run) return reported;
  if (reported !== undefined) refuse(400, 'An evaluation takes no score.');
  return scoreOfLevel(ratedLevel ?? refuse(409, 'The evaluation has not been answered.'));
}

function giveScore(hold: LearnerSkill, score: number) {
  // The old score has to be saved before the next line overwrites it. A hold at 40 that now scores
  // 70 ends with 40 as previous and 70 as current; without a current score, the previous one is
  // kept.
  hold.previousSkillScore = hold.currentSkillScore ?? hold.previousSkillScore;
  hold.currentSkillScore = score;
  // Fills in a level only where it is missing or 0, so a level set earlier survives a new score.
  hold.competencyLevel ||= levelOfScore(score);
  hold.status = AssessmentStates.COMPLETED;
}

/** Asked by the adaptive page, never by the app. */
attempts.get(`${ADAPTIVE}api/assessees/:assesseeId/skills/:tovrinSkillId`, (c) => {
  const { records, user } = c.var;
  const { assesseeId, tovrinSkillId } = c.req.param();
  // The assesseeId is the organisation's dbPointer and the user's id, joined by an underscore, and
  // has to match the asking user.
  if (assesseeId !== `${records.organisation.dbPointer}_${user.userId}`)
    refuse(403, "This is somebody else's assessment.");
  const skill =
    records.skills.find((each) => each.tovrinSkillId === Number(tovrinSkillId)) ??
    refuse(404, 'No such skill.');
  // Called for its refusal alone: a user who doesn't hold the skill gets 403.
  holdOf(c, skill.skillId);
  return c.json({ tovrinSkillId: skill.tovrinSkillId, skillName: skill.name });
});

/** The page lies at its service's own address, and is loaded without a token. */
export const adaptivePage = routeGroup();

adaptivePage.get(ADAPTIVE, serveStatic({ path: 'sandbox/files/adaptive-assessment.html' }));
