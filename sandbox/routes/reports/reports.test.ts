/*
 * Drives the report, workflow, enrolment and export routes through a signed-in test client and
 * compares their answers with one another. Most checks set one route against another or against
 * the sandbox records, so they depend on the seeded people and modules. Several tests are
 * sequences on one client, in which a later request sees what an earlier one changed. The table at
 * the end checks the statuses alone, mainly those of refusals.
 */
import { testClient } from '../../testClient';

const WORKFLOWS = '/svc/approver-workflow/api/workflows';
const REPORTS = '/api/organisationalanalytics';
const ANALYTICS = '/svc/analytics/api/analytics';
/**
 * The workflow lists below are sent with these parts. The case in the last table that leaves them
 * out, together with the search text, expects a 400.
 */
const ORDER_AND_AGES =
  'SortColumn=UserDisplayName&SortBy=asc&isAgeFilter=true&isStatusFilter=false&MinAge=0&MaxAge=100';

/**
 * The two helpers return the body and drop the status, so a refusal shows up as a body with a
 * message. The client's own methods are passed on too, for tests that need the status or that sign
 * in as somebody else midway.
 */
async function signedIn(userName = 'mateo') {
  const client = testClient();
  await client.signIn(userName);
  const read = async (path: string) => (await client.get(path)).body;
  const ask = async (path: string, body: object) => (await client.post(path, body)).body;
  return { ...client, orders: client.sandbox.orders, read, ask };
}

/**
 * The defaults suit the manager 1002, as whom the tests here sign in by default. The same scope
 * sent by asha is expected to be refused with 403.
 */
const scope = (reporteeType = 1, managerTypeId = 1) => ({ managerId: 1002, managerTypeId, reporteeType });

/**
 * One shape serves the rows of people, of modules and of a module's learners. An answer needn't
 * carry all of these fields; a test reads those that it needs.
 */
interface Row {
  userId: number;
  moduleId: number;
  userCount: number;
  moduleCount: number;
  completionCount: number;
  completionPercentage: number;
  userDisplayName: string;
}

test("the tiles, a person's row, a module's row and its learners agree with one another", async () => {
  const { ask, read } = await signedIn();
  const rows: Row[] = await ask(`${REPORTS}/getOrganisationReportByUser`, scope());
  const [participation] = await read(
    `${ANALYTICS}/getReporteesPartcipationDetails?managerId=1002&managerTypeId=1`,
  );
  // Two empty answers would agree as well, so the next line also demands more than thirty rows.
  expect(participation.registeredUserCount).toBe(rows.length);
  expect(rows.length).toBeGreaterThan(30);

  const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
  const { moduleCompletionPercentage } = await ask(
    `${REPORTS}/getOrganisationReportAggregateCounts`,
    scope(),
  );
  // The percentage is that of the sums and not the mean of the people's percentages. Somebody with
  // 1 of 1 completed and somebody with 0 of 3 give 25, where the mean would be 50.
  const [completed, taken] = [
    sum(rows.map(({ completionCount }) => completionCount)),
    sum(rows.map(({ moduleCount }) => moduleCount)),
  ];
  expect(moduleCompletionPercentage).toBeCloseTo((100 * completed) / taken);

  // The period has to span the enrolments of everybody, or the users counted per module would add
  // up to less than the modules counted per person.
  const all = { ...scope(), startDate: '2020-01-01T00:00:00.000Z', endDate: '2099-01-01T00:00:00.000Z' };
  const modules: Row[] = await ask(`${REPORTS}/getOrganisationReportByModules`, all);
  expect(sum(modules.map(({ userCount }) => userCount))).toBe(taken);
  // The module with the most learners gives the paging the most to do.
  const largest = modules.toSorted((a, b) => b.userCount - a.userCount)[0]!;
  const page = (offset: number, more = '') =>
    read(
      `${ANALYTICS}/getLearnerModuleAnalytics?offset=${offset}&fetchCount=10&searchText=${more}&fetchCompletionDetails=true&fetchAssesmentDetail=true&moduleId=${largest.moduleId}&fetchAssesmentResult=true&managerId=1002&managerTypeId=1&fetchNestedReportees=false&orderBy=userDisplayName`,
    );
  // Four pages of ten hold at most 40 learners, so the seeded module must not outgrow that. With
  // 34 learners the pages would hold 10, 10, 10 and 4.
  const learners: Row[] = [...(await page(0)), ...(await page(10)), ...(await page(20)), ...(await page(30))];
  expect(learners).toHaveLength(largest.userCount);
  const names = learners.map(({ userDisplayName }) => userDisplayName);
  // The name is sent in lower case and must still find its one learner, which also requires that
  // no other learner's name in the module matches it.
  expect(await page(0, encodeURIComponent(names[3]!.toLowerCase()))).toHaveLength(1);
});

test('the enrolments and what is learned show at once', async () => {
  const { orders, ask, read } = await signedIn();
  // The row is looked up afresh on each call, and stays undefined until the learner has the
  // module.
  const own = async () =>
    (await read('/api/analytics/getModuleAnalyticsForUser/1001')).find((each: Row) => each.moduleId === 118);
  expect(await own()).toBeUndefined();
  const { reporteeList } = await read('/api/module/getReporteesForModuleEnrollment/118?batchId=0');
  // The equality is exact: a number for userId or a boolean for isAlreadyEnrolled would fail here.
  expect(reporteeList).toContainEqual({
    userId: '1001',
    userName: 'asha',
    userFullName: 'Asha Rao',
    isAlreadyEnrolled: 'False',
    region: 'West',
    'employee band': 'Field Staff',
  });
  expect(await ask('/api/module/publishToReportees', { moduleId: 118, selectedLearnerIds: [1001] })).toBe(
    true,
  );
  // The new row starts at level 0, which gives the later check for more than 0 its meaning.
  expect(await own()).toMatchObject({ completionLevel: 0, completedOn: null });
  orders.completeActivities([1181]);
  expect((await own()).completionLevel).toBeGreaterThan(0);
});

test('a request waits for the manager, whose approval enrols', async () => {
  const { signIn, ask, read, sandbox } = await signedIn('asha');
  // The role part decides whose requests are listed: those that the learner raised, or those that
  // wait for an approver.
  const list = (kind: string, role: string, words = '') =>
    read(`${WORKFLOWS}/${kind}/?${role}&offset=0&limit=10&SearchText=${words}&${ORDER_AND_AGES}`);
  const raise = { workflowId: 1, userIds: [1001], entityId: 117, entityType: 'MOOC_MODULE' };
  await ask(`${WORKFLOWS}/entity/117/entityType/MOOC_MODULE/raise-request`, raise);
  expect((await list('request', 'isLearner=true')).data).toHaveLength(1);

  // Signing in again on the same client changes who asks, while the request raised by asha stays
  // in the sandbox.
  await signIn('mateo');
  const asApprover = 'isApprover=true&ApproverId=1002';
  const { data, isTruncated } = await list('request', asApprover, 'ASHA');
  expect([data.length, isTruncated]).toEqual([1, false]);
  // The approver's step is taken from the listed request and sent back with the decision, as the
  // approval action expects it beside the request's own fields.
  const { orderNo, approverId, proxyId, proxyName } = data[0].approverMappings[0];
  const step = { orderNo, approverId, proxyId, proxyName, timezoneOffsetInMins: -330 };
  // The later spreads win, so the step lies over the request's fields and the action over both.
  const decide = (more: object) => ask(`${WORKFLOWS}/1/approval-action`, { ...data[0], ...step, ...more });
  // A rejection without comments answers with a message and must leave the request open, since the
  // approval below acts on the same one.
  expect(await decide({ action: 'REJECTED' })).toMatchObject({
    message: expect.stringContaining('comments'),
  });
  expect(await decide({ action: 'APPROVED' })).toBe(true);
  // Once decided, the request leaves the open list and turns up in the history.
  expect((await list('request', asApprover)).data).toEqual([]);
  expect((await list('history', asApprover)).data).toMatchObject([
    { userDisplayName: 'Asha Rao', approverMappings: [{ status: 'APPROVED' }] },
  ]);
  expect(sandbox.records.enrolments).toContainEqual(
    expect.objectContaining({ userId: 1001, moduleId: 117, enrollmentType: 1 }),
  );
});

test('a report becomes a workbook behind a signed address', async () => {
  const { ask, read, sandbox } = await signedIn();
  const flags =
    'fetchAssesmentResult=true&fetchAssesmentDetail=true&fetchNestedReportees=true&fetchManagerDetails=true&includeInActiveUsers=true';
  const { exportToken, exportStatus } = await ask(
    `${ANALYTICS}/downloadLearnerModuleAnalytics?managerId=1002&managerTypeId=1&${flags}&timeZoneOffsetInMins=-330&isMyPeopleReport=true`,
    { fileName: 'All.xlsx', workSheetName: 'All', summary: {} },
  );
  const poll = () => read(`${ANALYTICS}/getExportTokenStatus?exportToken=${exportToken}`);
  // The awaits run one after the other, and the order matters: the first poll is expected to give
  // status 2 and the second 3, which brings the fileUrl used below.
  const [second, third] = [await poll(), await poll()];
  expect([exportStatus, second.exportStatus, third.exportStatus]).toEqual([1, 2, 3]);

  // This export answers with its fileUrl straight away, without polling. The name has a letter
  // outside ASCII and an ampersand, which XML needs escaped.
  const small = await ask('/api/user/exportDataToExcel?exportAsFile=true', {
    excelFields: [{ fieldDisplayName: 'Name', fieldName: 'userName' }],
    data: [{ userName: 'Zoë & Co' }],
    summary: { Title: 'People' },
    workSheetName: 'Drilldown',
  });
  for (const { fileUrl } of [third, small]) {
    const file = await sandbox.app.request(fileUrl);
    const bytes = Buffer.from(await file.arrayBuffer());
    // A workbook is a ZIP archive, and those begin with the letters PK.
    expect([file.status, bytes.subarray(0, 2).toString()]).toEqual([200, 'PK']);
    // Encoding the percent signs once more turns %2F into %252F, so the address no longer matches
    // its signature. The check relies on the address having at least one percent sign.
    expect((await sandbox.app.request(fileUrl.replaceAll('%', '%25'))).status).toBe(403);
  }
});

// The columns are the user, the path, the expected status and, for a post, the body.
test.each<[string, string, number, object?]>([
  ['asha', '/api/analytics/getModuleAnalyticsForLearnerLanding/1001', 200],
  ['asha', '/api/analytics/getModuleAnalyticsForUser/1002', 403],
  ['asha', `${REPORTS}/getOrganisationReportByUser`, 403, scope()],
  ['mateo', `${REPORTS}/getOrganisationReportByUser`, 400, { managerId: 1002, managerTypeId: 1 }],
  ['mateo', `${ANALYTICS}/getReporteesPartcipationDetails?managerId=1003&managerTypeId=1`, 403],
  ['mateo', `${WORKFLOWS}/request/?isLearner=true&offset=0&limit=10`, 400],
  [
    'mateo',
    `${WORKFLOWS}/request/?isApprover=true&ApproverId=1003&offset=0&limit=10&SearchText=&${ORDER_AND_AGES}`,
    403,
  ],
  ['asha', '/api/module/publishToReportees', 403, { moduleId: 118, selectedLearnerIds: [1001] }],
  ['mateo', '/api/module/publishToReportees', 400, { moduleId: 127, selectedLearnerIds: [1001] }],
  ['asha', '/alerts/api/alert/getAlertByUserName?userName=asha', 200],
  ['asha', '/alerts/api/alert/getAlertByUserName?userName=mateo', 403],
])('%s asks %s: %i', async (userName, path, status, body = undefined) => {
  // A case without a body is sent as a get, so a post has to bring one.
  const { get, post } = await signedIn(userName);
  expect((await (body ? post(path, body) : get(path))).status).toBe(status);
});
