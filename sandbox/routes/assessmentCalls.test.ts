/*
 * Checks skill assessments, skill pages, onboarding and the open career pages through the
 * sandbox's routes. The assessment test follows one request from the learner to her manager, so
 * its steps depend on each other: the orders come first, then her ratings, then his. Signing in
 * again on the same client changes who is asking, while the records stay as the earlier steps left
 * them.
 */
import { testClient } from '../testClient';

const GROWTH = '/svc/lxp-skill-service';
const RATINGS = `${GROWTH}/v1/skill-assessments`;
const LEARNING = '/svc/skill-learning/api';
/**
 * The double slash is part of the address under test. The suggested roles are read with a single
 * one, so both forms must be answered.
 */
const ONBOARDING = `${GROWTH}//v1/onboarding`;
/**
 * Repeats assessmentStatus once for each status, and by default sends the word "null" for the two
 * values that aren't set.
 */
const listOf = (statuses: string[], rest = '&continuationToken=null&skillAssessmentGroupIds=null') =>
  `${RATINGS}/reportees?pageSize=20&orderBy=requestedOn&orderByType=asc` +
  statuses.map((status) => `&assessmentStatus=${status}`).join('') +
  rest;
/**
 * The first status is empty, and the list must accept that beside the real ones.
 */
const PENDING = listOf(['', 'IN_PROGRESS', 'NOT_STARTED']);

type Item = Record<string, unknown>;

/**
 * Adds the session, the orders and a shortcut to a body to the client. `read` goes through the
 * same client, so after another sign-in it reads as the new user.
 */
async function signedIn(userName = 'asha') {
  const client = testClient();
  const session = await client.signIn(userName);
  return {
    ...client,
    session,
    orders: client.sandbox.orders,
    read: async (path: string) => (await client.get(path)).body,
  };
}

test('what a learner submits waits for her manager, whose levels become hers', async () => {
  const { read, get, post, signIn, orders } = await signedIn();
  // Given before the learner submits, so that her ratings go on to a manager.
  orders.letManagersAssess();
  const pending: Item[] = await read(`${RATINGS}/pending`);
  // Three of the four are hers to rate. The fourth is of another type and must still be pending
  // afterwards.
  const toRate = pending.filter(({ assessmentType }) => assessmentType === 'GROWTH_SIMPLE_SKILL_ASSESSMENT');
  expect([pending.length, toRate.length]).toEqual([4, 3]);
  const ratings = toRate.map(({ skillId }) => ({ competencyLevel: 3, skillId }));
  expect((await post(RATINGS, ratings)).status).toBe(200);
  // The same ratings again are a conflict, since nothing is waiting for them any more.
  expect((await post(RATINGS, ratings)).status).toBe(409);
  expect(await read(`${RATINGS}/pending`)).toMatchObject([
    { skillName: 'Product Knowledge', assessmentType: 'IMOCHA' },
  ]);
  expect(await read(`${RATINGS}/completion-metrics`)).toMatchObject({ pendingAssessmentsCount: 1 });

  await signIn('mateo');
  const { items } = await read(`${RATINGS}/reportees?skillAssessmentGroupIds=101`);
  expect(items).toMatchObject([{ reporteeDisplayName: 'Asha Rao', status: 'NOT_STARTED' }]);
  const group = `${RATINGS}/groups/101/reportee-assessments`;
  const asked: Item[] = await read(group);
  // The learner's level 3 is shown beside a 0, which stands until the manager has rated.
  // `Array(2)` also fixes the number of skills in this group.
  expect(asked).toMatchObject(Array(2).fill({ competencyLevel: 0, learnerCompetencyLevel: 3 }));

  // Gives the first skill level 2 and the second level 1. `changes` is spread last, so it
  // overrides these for each response.
  const save = async (status: string, levels: Item[], changes: Item = {}) => {
    const assessmentResponsesToUpdate = levels.map(({ skillId, assessmentId }, index) => ({
      competencyLevel: 2 - index,
      skillId,
      assessmentId,
      ...changes,
    }));
    return (await post(group, { skillAssessmentGroupId: 101, status, assessmentResponsesToUpdate })).status;
  };
  const levelsNow = async () => (await read(group)).map(({ competencyLevel }: Item) => competencyLevel);
  // Completing needs every skill of the group, whereas progress may be saved for one of them.
  expect(await save('COMPLETED', asked.slice(0, 1))).toBe(400);
  // An assessmentId that doesn't fit the skills is refused even for a mere saving of progress.
  expect(await save('IN_PROGRESS', asked, { assessmentId: 7101 })).toBe(400);
  expect(await save('IN_PROGRESS', asked.slice(0, 1))).toBe(204);
  expect(await levelsNow()).toEqual([2, 0]);
  // Level 0 takes a saved rating back, so the levels go from [2, 0] to [0, 0].
  expect(await save('IN_PROGRESS', asked.slice(0, 1), { competencyLevel: 0 })).toBe(204);
  expect(await levelsNow()).toEqual([0, 0]);
  expect(await save('COMPLETED', asked)).toBe(204);
  // Once completed, the group can't go back to being in progress.
  expect(await save('IN_PROGRESS', asked)).toBe(409);
  expect((await read(`${RATINGS}/reportees?skillAssessmentGroupIds=101`)).items).toEqual([]);

  // Somebody who isn't the manager concerned is told that the group doesn't exist.
  await signIn('tara');
  expect((await get(group)).status).toBe(404);
});

test('the manager has thirty requests in three states, the oldest first', async () => {
  const { read, get } = await signedIn('mateo');
  // The first "=20" is the page size. Without raising it to 60, a page would hold at most 20 of
  // the 30 requests.
  const all = (await read(listOf(['IN_PROGRESS', 'NOT_STARTED', 'COMPLETED']).replace('=20', '=60'))).items;
  expect([all.length, new Set(all.map(({ status }: Item) => status)).size]).toEqual([30, 3]);
  const { items } = await read(PENDING);
  const dates = items.map(({ requestedOn }: Item) => requestedOn);
  // Sorts a copy, because `sort` works in place and would otherwise make the comparison pass
  // whatever the order.
  expect(dates).toEqual([...dates].sort());
  expect(items.map(({ status }: Item) => status)).not.toContain('COMPLETED');
  expect((await get(listOf(['WAITING']))).status).toBe(400);
  expect((await get(`${RATINGS}/reportees/pending`, { method: 'HEAD' })).status).toBe(204);
});

test('a skill has its page for learners who have it and for those who may choose it', async () => {
  const { read, orders } = await signedIn();
  // Fractions such as 72.6 and 2.46 must come back unrounded.
  orders.changeLearnerSkill(11, { currentSkillScore: 72.6, learningHours: { current: 2.46, target: 10 } });
  const metrics = (id: number) => read(`${LEARNING}/skillScores/${id}?includeLearningMetrics=true`);
  expect(await metrics(11)).toMatchObject({
    skillScore: 72.6,
    modules: { completedCount: 2, totalCount: 6 },
    learningHours: { current: 2.46, target: 10 },
    proficiency: { current: 2, target: 3, careerTarget: null },
  });
  // A skill the learner doesn't have is answered with an empty score, not refused.
  expect(await metrics(19)).toMatchObject({ skillScore: null, modules: { totalCount: 0 } });
  const { proficiency, modulesCount } = await read(`${LEARNING}/skills/skillDetails/11`);
  expect([modulesCount, proficiency.length]).toEqual([6, 5]);
  // An unknown skill gives an empty object instead of a 404.
  expect(await read(`${LEARNING}/skills/skillDetails/99`)).toEqual({});
  expect(await read(`${LEARNING}/skills/artifacts/count`)).toContainEqual({ skillId: 11, artifactsCount: 3 });
});

test('a newcomer chooses a role and a picture, and is asked only once', async () => {
  const { orders, read, post, signIn, get } = await signedIn();
  orders.changeUser('asha', { isUserOnboarded: false });
  expect((await signIn()).isUserOnboarded).toBe(false);

  expect(await read(`${GROWTH}/v1/onboarding/suggested-roles`)).toHaveLength(9);
  // The %26 keeps the ampersand inside the value, where a bare one would begin a new parameter.
  expect(await read(`${ONBOARDING}/roles?role=R%26D`)).toEqual([]);
  expect(await read(`${ONBOARDING}/suggested-skills?roleId=12`)).toContainEqual({
    skillId: 15,
    skill: 'Selling in the Field',
  });
  expect(await read(`${ONBOARDING}/suggested-skills?roleId=0`)).toEqual([]);

  const report = async (stepId: number, userAction: string, skip = false) =>
    (await post(`${ONBOARDING}/status`, { stepId, skip, userAction })).status;
  expect(await report(1, '{"roleSelection":1,"selectedRole":12}')).toBe(200);
  // What step 1 accepts as its action is refused for step 2. The newcomer stays one until step 3
  // is reported.
  expect(await report(2, '{"roleSelection":1,"selectedRole":12}')).toBe(400);
  expect((await signIn()).isUserOnboarded).toBe(false);
  expect(await report(3, '')).toBe(200);
  expect((await signIn()).isUserOnboarded).toBe(true);

  const send = (userImage: string) => post('/api/user/profile-image', { userImage });
  // Both pictures claim to be PNG, but this one is refused, so the claim alone isn't enough.
  expect((await send('data:image/png;base64,AAAA')).status).toBe(400);
  const avatar = await get('/brevantaassetspublic/user-profile-images/lxp_profile_avatars/avataaars(69).png');
  expect(avatar.status).toBe(200);
  expect((await send('data:image/png;base64,iVBORw0KGgo=')).status).toBe(200);
  // The new picture shows in the next sign-in. Its address is a full one, of which the client
  // needs just the path.
  const { userImage } = (await signIn()).authenticatedUser;
  expect((await get(new URL(userImage).pathname)).status).toBe(200);
});

test('the career pages are open, with a chart of who leads whom', async () => {
  // No sign-in here, as these pages must open without a session.
  const { get } = testClient();
  expect((await get('/svc/lxp-self-service/')).body).toContain('growth-onboarding-data-request');
  expect((await get('/svc/lxp-self-service/organisation-chart.pdf')).body).toMatch(/^%PDF/);
});
