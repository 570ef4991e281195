import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { CoachingHistoryService, CoachingService } from './CoachingService';
import { KpiMetricsService } from './KpiMetricsService';

beforeEach(() => signIn());

const skills = [{ skillId: 3, isMandatory: true }, { skillId: 4 }, { skillId: 3 }];

test.each<[string, () => Promise<unknown>, string, unknown]>([
  [
    'modules of coaching sets',
    () => CoachingService.getModuleIdsFromCoachingSets([4, 9], 12),
    'coachingsets/modules?mappingId=12&metricId=4&metricId=9&coachingSetId=1',
    [],
  ],
  [
    'modules by id',
    () => CoachingService.getModuleInfoByModuleIds([5, 6], 7),
    'api/module?isForLearner=true&learnerId=7&moduleIds=5&moduleIds=6',
    [],
  ],
  [
    'the reportees of a name',
    () => KpiMetricsService.getMetricsSummaryForUser([{ fieldId: 3, fieldValue: '1, 2' }], 10, 0, 'R&D x'),
    'GetMetricsSummaryForUser?managerTypeId=1&takeCount=10&skipCount=0&searchText=R%26D%20x&fetchPeerMetrics=false&minMetrix=null&maxMetrix=null&fetchUdfFilterValues=false&fetchPriorityCoaching=false&udfValues=%5B%7B%22fieldId%22%3A3%2C%22fieldValue%22%3A%221%2C%202%22%7D%5D',
    {},
  ],
])('asks for %s', async (_, ask, path, answer) => {
  stubServer({ [path]: () => answer });
  expect(await ask()).toEqual(answer);
});

test.each([
  ['v1', '/api/metrics/updateMetricAction'],
  ['v2', 'v1/api/metrics-cohort-mappings/updateMetricAction'],
])('with metrics %s an action goes to %s', async (metricsApiVersion, path) => {
  signIn({ appEntitlements: { metricsApiVersion } });
  const sent = stubServer({ [path]: () => 'done' });
  await CoachingHistoryService.updateMetricAction({
    userId: 7,
    isActionTaken: true,
    actionType: 1,
    actionRecordId: 2,
  });
  expect(sent).toHaveLength(1);
});

test('a skill that several profile values assign is listed once', async () => {
  stubServer({ 'getSkillAssignmentsForUDFValues?userId=7': () => skills });
  expect(await CoachingHistoryService.getSkillsForLearner(7)).toEqual(skills.slice(0, 2));
});

test('an empty answer fails, but not for an enrolment', async () => {
  stubServer({ coachingId: () => status(204), enrol: () => status(204) });
  await expect(CoachingHistoryService.getCoachingDetails(1)).rejects.toMatchObject({ reason: 'unreadable' });
  expect(await CoachingHistoryService.enrollUserToModule('https://acme.example/enrol', 'POST', {})).toBe('');
});
