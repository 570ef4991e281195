import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { acceptCoaching, fetchCoachingInDetail } from './coachingInDetail';

const mapped = (moduleId: number, skillId: number) => ({ moduleId, skillId });
const RECORD = {
  coachingId: 5,
  session: { coachingStrength: 'Calm' },
  moduleMapping: [mapped(1, 3), mapped(2, 3), mapped(9, 4)],
  skillMapping: [
    { skillId: 3, skillName: 'Selling', coachingSkillClassification: 'opportunity' },
    { skillId: 4, skillName: 'Safety', coachingSkillClassification: 'strength' },
  ],
};
const MODULES = [
  { moduleId: 1, moduleType: 1, isEnrolledAlready: true },
  { moduleId: 2, moduleType: 4, batchInfo: { batchId: 21 } },
  { moduleId: 7, moduleType: 1 },
];

async function accept(resetModuleProgress: boolean, answers: Parameters<typeof stubServer>[0] = {}) {
  const sent = stubServer({
    'coaching?coachingId=5': () => RECORD,
    safesearch: () => MODULES,
    mapSpecificSkillsToUser: () => true,
    resetUsersModuleProgress: () => true,
    publishToReportees: () => true,
    enrollMyReporteesToClassRoomModule: () => true,
    'api/coaching': () => RECORD,
    ...answers,
  });
  const detail = await fetchCoachingInDetail(5);
  const failure = await acceptCoaching(detail, { coacheeUserId: 8, resetModuleProgress }).then(
    () => undefined,
    () => 'failed',
  );
  return {
    detail,
    failure,
    calls: sent.slice(2).map(({ url, body }) => [/(\w+)(\?|$)/.exec(url)?.[1], JSON.parse(body ?? '{}')]),
  };
}

beforeEach(() => signIn());

test('only the suggested modules of an opportunity are shown', async () => {
  const { detail } = await accept(false);
  expect(detail.sections).toMatchObject([
    { skillId: 3, title: 'Selling', data: [[{ moduleId: 1 }, { moduleId: 2 }]] },
  ]);
});

test('a begun module is only reset, a new one is enrolled in first, and then the coaching is accepted', async () => {
  expect((await accept(true)).calls).toMatchObject([
    ['mapSpecificSkillsToUser', { skills: [{ skillId: 3 }], userContext: 2 }],
    ['resetUsersModuleProgress', { moduleId: 1, userIds: [8] }],
    ['enrollMyReporteesToClassRoomModule', { moduleId: 2, selectedLearnerIds: [8], batchId: 21 }],
    ['resetUsersModuleProgress', { moduleId: 2, userIds: [8] }],
    ['coaching', { coachingId: 5, session: { coachingStrength: 'Calm', isCoachingAccepted: true } }],
  ]);
});

test('left alone, progress stays, and a failed enrolment leaves the coaching unaccepted', async () => {
  const { calls, failure } = await accept(false, { publishToReportees: () => status(500) });
  expect(failure).toBe('failed');
  expect(calls.map(([name]) => name).sort()).toEqual([
    'enrollMyReporteesToClassRoomModule',
    'mapSpecificSkillsToUser',
    'publishToReportees',
  ]);
});
