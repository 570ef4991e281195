import { testClient } from './testClient';

const TODO = '/api/module/getPagedToDoList';

async function signedIn() {
  const client = testClient();
  await client.signIn();
  return client;
}

describe('strictness', () => {
  test.each([TODO, `/${TODO}`, `/modular${TODO}`, '/svc/notification/api/count'])(
    '%s needs the token of a session',
    async (path) => {
      const { get } = await signedIn();
      for (const token of ['', 'undefined'])
        expect(await get(path, { headers: { 'Access-Token': token } })).toEqual({
          status: 401,
          body: { message: expect.any(String) },
        });
    },
  );

  test.each([
    ['text/plain', '{"language":"fr"}', 415],
    ['application/json', '{"language":', 400],
    ['application/json', '{}', 400],
  ])('a body of %s, %s, is refused with %i', async (type, body, status) => {
    const { get } = await signedIn();
    const init = { method: 'POST', body, headers: { 'Content-Type': type } };
    expect((await get('/api/user/updateUserLanguage', init)).status).toBe(status);
  });

  test('a preflight needs no token, uses up no order and stays out of the log', async () => {
    const { sandbox } = testClient();
    sandbox.orders.fail(TODO);
    const headers = { Origin: 'http://localhost:8081', 'Access-Control-Request-Headers': 'access-token' };
    const preflight = await sandbox.app.request(TODO, { method: 'OPTIONS', headers });
    expect(preflight.headers.get('Access-Control-Allow-Headers')).toBe('access-token');
    expect(sandbox.log.all()).toEqual([]);

    const failure = await sandbox.app.request(TODO, { headers });
    expect([failure.status, failure.headers.get('Access-Control-Allow-Origin')]).toEqual([500, '*']);
  });

  test('public files are served, and nothing outside their folder', async () => {
    const { get } = testClient();
    expect((await get('/img/asha.png')).status).toBe(200);
    expect((await get('/img/..%2F..%2Fedition.ts')).status).toBe(404);
  });
});

describe('modular routing', () => {
  test('a listed path is answered under /modular/, and with a note without it', async () => {
    const { sandbox, get } = await signedIn();
    sandbox.orders.setModularList(['api/(', 'API/{area}/getPagedToDoList']);
    sandbox.log.clear();
    await get(`/modular${TODO}?limit=1`);
    await get(TODO);
    const [modular, main] = sandbox.log.all();
    expect(modular).toMatchObject({
      path: `/modular${TODO}`,
      query: { limit: '1' },
      status: 200,
      userName: 'asha',
    });
    expect(modular?.note).toBeUndefined();
    expect(main).toMatchObject({ status: 200, note: expect.stringContaining('/modular/') });
  });

  test("a path on another organisation's list is refused under /modular/", async () => {
    const { sandbox, get } = await signedIn();
    sandbox.orders.setModularList([TODO.slice(1)], 'ACME');
    expect((await get('/brevantaassetspublic/AppConfigs/ModularAPIConfig/config.json?v=1')).body).toEqual({
      ACME: { allowedApis: [TODO.slice(1)] },
    });
    expect(await get(`/modular${TODO}`)).toEqual({
      status: 404,
      body: { message: expect.stringContaining('modular list') },
    });
  });
});

describe('orders', () => {
  test('they take their turns on their own path, and then the route answers again', async () => {
    const { sandbox, get, post } = await signedIn();
    sandbox.orders.fail('getPagedToDoList', 503, { times: 2, errorCode: 7 });
    sandbox.orders.unauthorized(/ToDo/);
    sandbox.orders.breakJson(TODO);
    sandbox.orders.answerWith(TODO, { totalCount: 9000 });

    expect(
      (await post('/api/system/updateUserSession', { isLoggedOut: false, lastLoggedinMode: 2 })).status,
    ).toBe(200);
    expect(await get(TODO)).toMatchObject({ status: 503, body: { errorCode: 7 } });
    expect((await get(TODO)).status).toBe(503);
    expect((await get(TODO)).status).toBe(401);
    await expect(get(TODO)).rejects.toThrow(/JSON/);
    expect((await get(TODO)).body).toEqual({ totalCount: 9000 });
    expect((await get(TODO)).body.pendingModules).not.toEqual([]);
  });

  test('a slow answer is overtaken by the next', async () => {
    const { sandbox, get } = await signedIn();
    sandbox.orders.delay(TODO, 200);
    const slow = get(`${TODO}?limit=1`);
    const first = await Promise.race([slow, get(`${TODO}?limit=2`)]);
    expect(first.body.pendingModules).toHaveLength(2);
    expect((await slow).body.pendingModules).toHaveLength(1);
  });

  test('a changed organisation shows at sign-in, and a reset takes everything back', async () => {
    const { sandbox, get, post, signIn } = testClient();
    const before = await signIn();
    sandbox.orders.changeEntitlements({ dashboardConfig: { todo: { enabled: false } } });
    sandbox.orders.changeTerm('term_module', 'Course', 'Courses');
    const changed = await signIn();
    const { settingValue } = changed.authenticatedUser.applicationSettings.find(
      ({ settingId }: { settingId: number }) => settingId === 33,
    );
    expect(JSON.parse(settingValue).appEntitlements).toMatchObject({
      allowOffline: true,
      dashboardConfig: { showTitle: true, todo: { enabled: false } },
    });
    expect(JSON.parse(changed.terminologyInfoString).en).toContainEqual(
      expect.objectContaining({ itemIdentifier: 'term_module', pluralForm: 'Courses' }),
    );

    sandbox.orders.fail(TODO, 500, { times: Infinity });
    await post('/sandbox/orders/reset', []);
    expect(sandbox.log.all()).toEqual([]);
    expect((await get(TODO)).status).toBe(401);
    expect(await signIn()).toEqual({
      ...before,
      accessToken: expect.any(String),
      refreshToken: expect.any(String),
    });
  });
});
