/*
 * Runs the skill routes through a signed-in test client, as the app would call them. A table
 * covers single requests by status alone; the tests after it follow a change across several
 * routes, since a rating, a score or a dropped skill must show wherever the skill is read. Where a
 * test needs a state that no request here can bring about, it sets it through orders.
 */
import { testClient } from '../../testClient';

const LEARNING = '/svc/skill-learning/api';
const GROWTH = '/svc/lxp-skill-service/v1';
const RATINGS = `${GROWTH}/skill-assessments`;
const ADD = '/api/skill/mapSpecificSkillsToUser';
const ASSIGNMENTS = '/api/skill/getSkillAssignmentsForUDFValues';
/**
 * Ends in an open parameter: callers append true or false, and the table appends undefined to see
 * it refused.
 */
const OWN = `${LEARNING}/skills/user/1001/program-category?includeAssessmentDetails=true&excludeNonTovrinSkills=`;
const STRIP = `${LEARNING}/skills/personalised?excludeNonTovrinSkills=false&includeUserRoleInfo=true`;
const attemptsOf = (skillId: number) => `${LEARNING}/skills/${skillId}/user/1001/assessments`;

type Item = Record<string, unknown>;
const valuesOf = (list: Item[], field = 'skillId') => list.map((item) => item[field]);

/**
 * Signs in and returns shorthands for the requests. The paths name user 1001, so ownSkill, start
 * and complete only make sense for the default user.
 */
async function signedIn(userName = 'asha') {
  const { sandbox, get, post, signIn } = testClient();
  await signIn(userName);
  const read = async (path: string) => (await get(path)).body;
  return {
    orders: sandbox.orders,
    read,
    post,
    // Gives the status alone. Without a body, JSON.stringify returns undefined, so none is sent.
    send: async (method: string, path: string, body?: unknown) =>
      (await get(path, { method, body: JSON.stringify(body) })).status,
    // Asks with false, so that skills outside the Tovrin ones are found too; a skill that the
    // learner lacks gives undefined.
    ownSkill: async (id: number) => (await read(`${OWN}false`)).find(({ skillId }: Item) => skillId === id),
    start: async (skillId: number) =>
      (await post(attemptsOf(skillId), { skillId, learnerUserId: 1001 })).body,
    complete: (skillId: number, assessmentId: number, assessmentResult: object) =>
      post(`${attemptsOf(skillId)}/${assessmentId}/complete`, { assessmentId, assessmentResult }),
  };
}

// Mostly refusals. The rows for RATINGS go through the checks in ratings.ts in turn: a body that
// is no list, a level off the scale, a skill assessed in another way, and skill 15, which is no
// longer pending at the start.
test.each<[method: string, path: string, status: number, body?: unknown]>([
  ['GET', '/api/skill/getSkillDetailsById/11/1', 403],
  ['GET', '/api/module/getSkillDetailsSummaryForLearner/11?sortOrder=recentlyAccessedDesc', 400],
  ['GET', '/api/skill/unmapParticipantFromSkill/11/1001/Learner', 403],
  ['GET', '/api/skill/unmapParticipantFromSkill/18/1002/Learner', 403],
  ['GET', '/api/skill/unmapParticipantFromSkill/18/1001/undefined', 400],
  ['GET', '/modular/api/skills/explore?&excludeNonTovrinSkills=false', 200],
  ['GET', '/api/skills/explore?programCategoryIds=1,2&excludeNonTovrinSkills=false', 400],
  ['GET', `${OWN}undefined`, 400],
  ['GET', `${LEARNING}/skillScores/19`, 403],
  ['POST', ASSIGNMENTS, 200, []],
  ['POST', ASSIGNMENTS, 200, [{ fieldId: 3, fieldValue: 'NaN' }]],
  ['POST', ASSIGNMENTS, 400, [{ fieldId: 7, fieldValue: 12 }]],
  ['POST', ADD, 400, { skills: [{ skillId: 19, competencyLevel: 0 }], userContext: 2 }],
  ['POST', ADD, 404, { skills: [{ skillId: 99 }], userContext: 2 }],
  ['POST', `${LEARNING}/skills/11/user/1001/is-pinned`, 400, { isPinned: true }],
  ['PATCH', `${LEARNING}/skills/17/users/1001/competencyLevel`, 400, { level: 3 }],
  ['PATCH', `${LEARNING}/skills/17/users/1001/competencyLevel`, 400, '3'],
  ['POST', `${LEARNING}/skills/16/users/1001/skill-progress/update`, 409, 4],
  ['POST', `${GROWTH}/skill-progress/bulk`, 400, { skillIds: [16] }],
  ['POST', RATINGS, 400, { skillId: 18, competencyLevel: 3 }],
  ['POST', RATINGS, 400, [{ skillId: 18, competencyLevel: 6 }]],
  ['POST', RATINGS, 400, [{ skillId: 17, competencyLevel: 3 }]],
  ['POST', RATINGS, 409, [{ skillId: 15, competencyLevel: 3 }]],
  ['POST', attemptsOf(17), 400, { skillId: 13, learnerUserId: 1001 }],
  ['POST', attemptsOf(18), 403, { skillId: 18, learnerUserId: 1001 }],
  ['PUT', `${GROWTH}/career-progression/complete`, 409],
  ['GET', '/svc/adaptive-assessment/api/assessees/acme_1002/skills/917', 403],
])('%s %s is answered %i', async (...[method, path, status, body]) => {
  const { send } = await signedIn();
  expect(await send(method, path, body)).toBe(status);
});

// The two users differ in whether they have a manager, which is all that this route looks at.
test.each([
  ['asha', 204],
  ['mateo', 404],
])('the manager check answers %s with %i', async (userName, status) => {
  const { send } = await signedIn(userName);
  expect(await send('HEAD', `${RATINGS}/manager-assigned`)).toBe(status);
});

test('an added skill shows everywhere, and a dropped one takes its open modules along', async () => {
  const { read, post, ownSkill } = await signedIn();
  await post(ADD, { skills: [{ skillId: 19, competencyLevel: 3 }], userContext: 2, isSelfEnrolled: true });
  expect(await ownSkill(19)).toMatchObject({ competencyLevel: 3, enrollmentType: 2, isSelfEnrolled: true });
  const tools = await read('/api/skills/explore?programCategoryIds=3&excludeNonTovrinSkills=false');
  // The added skill 19 is the only one of the four in this category that the learner has.
  expect(valuesOf(tools, 'isEnrolled')).toEqual([true, false, false, false]);
  expect(await read('/api/program/getProgramsForLearner')).toHaveLength(6);

  // The removal path ends in the role name, so it is read from the details first; the table shows
  // that a literal undefined there gets a 400.
  const { userSkillRoleName } = await read('/api/skill/getSkillDetailsById/18/2');
  await read(`/api/skill/unmapParticipantFromSkill/18/1001/${userSkillRoleName}`);
  // Asked with true this time. Skill 18 is gone and 19 has joined.
  expect(valuesOf(await read(`${OWN}true`))).toEqual([15, 16, 17, 19]);
  const { pendingModules } = await read('/api/module/getPagedToDoList');
  expect(valuesOf(pendingModules)).not.toContain(18);
});

test("a skill's modules come in the order asked for, and a removed skill has no details", async () => {
  const { read, orders } = await signedIn();
  const sorted = async (order: string) =>
    valuesOf(await read(`/api/module/getSkillDetailsSummaryForLearner/11?sortOrder=${order}`), 'moduleId');
  expect(await sorted('dueDate')).toEqual([108, 107, 101, 105, 109, 110]);
  // Not the plain reverse of dueDate: the first four modules turn round, while 109 and 110 stay
  // last both times.
  expect(await sorted('dueDateDesc')).toEqual([105, 101, 107, 108, 109, 110]);
  orders.removeSkill(11);
  expect(await read('/api/skill/getSkillDetailsById/11/2')).toEqual({});
});

test("a rating sets the level, unless it is the manager's to give", async () => {
  const { post, orders, ownSkill } = await signedIn();
  orders.letManagersAssess();
  // Puts skill 15 back to pending; otherwise its rating would get the 409 seen in the table, and
  // skill 18 would not be saved either.
  orders.changeLearnerSkill(15, { status: 0 });
  await post(
    RATINGS,
    [18, 15].map((skillId) => ({ skillId, competencyLevel: 4 })),
  );
  // Status 2 is the wait for the manager: the 4 that was sent has not reached the hold, whose
  // level is still 0.
  expect(await ownSkill(15)).toMatchObject({ competencyLevel: 0, status: 2 });
  // toMatchObject compares the length of arrays too, so skills 15 and 17 must be absent from the
  // answer.
  expect((await post(`${GROWTH}/skill-progress/bulk`, [15, 17, 18])).body).toMatchObject([
    { skillId: 18, currentProficiencyLevel: 4 },
  ]);
});

test('a score is booked once, and only on the skill that was assessed', async () => {
  const { start, complete, ownSkill, read } = await signedIn();
  // Completing without a score books nothing and leaves the skill pending, so that a second
  // attempt can start.
  await complete(17, (await start(17)).assessmentId, {});
  expect(await ownSkill(17)).toMatchObject({ currentSkillScore: null, status: 0 });

  const { assessmentId } = await start(17);
  // The attempt belongs to skill 17. Sent under 13 it is not found, and it stays open for the next
  // line.
  expect((await complete(13, assessmentId, { score: 71.5 })).status).toBe(404);
  expect((await complete(17, assessmentId, { score: 71.5 })).body).toMatchObject({ status: 1 });
  expect((await complete(17, assessmentId, { score: 99 })).status).toBe(409);
  // The 99 of the refused repeat has left no trace, and the score from before has moved to
  // previousSkillScore.
  expect(await ownSkill(17)).toMatchObject({ currentSkillScore: 71.5, previousSkillScore: 75 });
  expect(valuesOf(await read(`${LEARNING}/skillScores`), 'skillScore')).toEqual([80, 0, 60, 71.5]);
});

test('an evaluation is scored from what its page has sent', async () => {
  const { start, complete, post, read } = await signedIn();
  const { assessmentId, assessmentConfig } = await start(13);
  // Refused while the evaluation page has sent no response. The same attempt is completed after
  // the submission below.
  expect((await complete(13, assessmentId, {})).status).toBe(409);
  // assessmentConfig is a JSON string; its fields go back with the response, next to the level.
  // Level 4 then reads as a score of 80.
  await post('/svc/evaluations/api/evaluation/submitResponse', { ...JSON.parse(assessmentConfig), level: 4 });
  await complete(13, assessmentId, {});
  expect(await read(`${LEARNING}/skillScores/13`)).toMatchObject({ skillScore: 80 });
});

test('an approved career step brings its skills', async () => {
  const { orders, send, read, ownSkill } = await signedIn();
  // Without this request the same PUT gets a 409, as the table shows.
  orders.requestCareerStep();
  expect(await send('PUT', `${GROWTH}/career-progression/complete`)).toBe(200);
  expect((await read(STRIP)).roleDetails).toMatchObject({
    role: 'Field Officer',
    careerProgressionStatus: 4,
  });
  // enrollmentType 3 marks a skill that came with a career step; the one added by hand above has
  // 2.
  expect(await ownSkill(20)).toMatchObject({ enrollmentType: 3, careerSkillEnrolledOn: expect.any(String) });
});
