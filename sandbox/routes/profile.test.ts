/*
 * Checks the profile from the outside: saving it, changing the password, having a face verified,
 * and reading certificates and the calendar. `signedIn` supplies a client with a short way to read
 * bodies, and `saveBody` builds a valid profile from the stored one, so that a test need name only
 * what it changes. Images are compared by their bytes, fetched back through the sandbox's app.
 */
import { readFileSync } from 'node:fs';

import { testClient } from '../testClient';

/**
 * The path is relative, so the tests must be started from the directory that holds `sandbox`.
 */
const PNG = `data:image/png;base64,${readFileSync('sandbox/assets/img/mateo.png', 'base64')}`;

async function signedIn(userName = 'asha') {
  const client = testClient();
  await client.signIn(userName);
  const read = async (path: string) => (await client.get(path)).body;
  return { ...client, read, orders: client.sandbox.orders };
}

type Client = Awaited<ReturnType<typeof signedIn>>;

/** The profile as it is saved when nothing but `changes` was touched. */
async function saveBody({ read }: Client, changes: Record<string, unknown> = {}) {
  // The password is taken out because a profile that carries one is refused, even if it is empty.
  const { password, ...record } = await read('/api/user/getUserInfo/1001');
  // Fields are picked by position, so their order in the record matters here.
  const [region, band, contact, firstDay] = record.organizationalMetaDataFields;
  // The order of the spreads counts: `changes` comes last and so overrides both the record and the
  // fields set here.
  return {
    ...record,
    userImage: PNG,
    userFullName: 'Asha Rao',
    userEmail: record.email,
    region: region.fieldValue,
    employee_band: band.fieldValue,
    emergency_Contact: contact.fieldValue,
    first_day_at_Acme: firstDay.fieldValue,
    ...changes,
  };
}

test('a saved profile is kept, photo included, and stands in the next sign-in', async () => {
  const client = await signedIn();
  const before = await client.read('/api/user/getUserInfo/1001');
  const saved = await client.post('/api/user/saveUser', await saveBody(client, { mobileNumber: '98' }));
  expect(saved).toEqual({ status: 200, body: true });

  const { authenticatedUser } = await client.signIn();
  expect(authenticatedUser).toMatchObject({ firstName: 'Asha', mobileNumber: '98' });
  const { userImage, ...after } = await client.read('/api/user/getUserInfo/1001');
  // The picture is left out of the comparison by putting the old one back, since saving gives it a
  // new address. Everything else must be unchanged but for the mobile number.
  expect({ ...after, userImage: before.userImage }).toEqual({ ...before, mobileNumber: '98' });
  // The address in the profile must serve the very bytes that were sent in as a data URL.
  const photo = await client.sandbox.app.request(userImage);
  expect(Buffer.from(await photo.arrayBuffer()).toString('base64')).toBe(PNG.split(',')[1]);
});

// Rows spoil one thing in an otherwise valid profile, so the status can be put down to that. An
// e-mail that is taken is a conflict, 409, and not a malformed request.
test.each([
  ['without the contexts', { contexts: undefined }, 400],
  ['with another user name', { userName: 'usha' }, 400],
  ['with a password', { password: '' }, 400],
  ['with a photo that is none', { userImage: 'data:image/jpg;base64,undefined' }, 400],
  ['with a photo of no known kind', { userImage: PNG.replace('image/png', 'image/com/photo/1') }, 400],
  ['with "Select …" for a mandatory field', { employee_band: '-1' }, 400],
  ["with somebody else's e-mail", { email: 'mateo@example.com', userEmail: 'mateo@example.com' }, 409],
])('a profile %s is refused', async (_, changes, status) => {
  const client = await signedIn();
  const answer = await client.post('/api/user/saveUser', await saveBody(client, changes));
  expect([answer.status, typeof answer.body.message]).toEqual([status, 'string']);
});

test('a new password needs the old one and the rules, and counts at the next sign-in', async () => {
  const { post, sendCredentials } = await signedIn();
  const change = (password: string, oldPassword = 'asha1234') =>
    post('/api/user/updatePassword', { UserId: 1001, password, oldPassword });
  // The three refusals differ: a wrong old password gives a body of false, a password against the
  // rules gives 417. Both failures come first, while the default old password still holds; after
  // the third call it no longer would.
  expect((await change('rainwater', 'wrong')).body).toBe(false);
  expect((await change('short')).status).toBe(417);
  expect((await change('rainwater')).body).toBe(true);

  const signIn = async (Password: string) =>
    (await sendCredentials({ UserName: 'asha', Password })).body.authResult;
  expect([await signIn('asha1234'), await signIn('rainwater')]).toEqual([false, true]);
});

test('a face is judged, and its uploaded photo then waits for approval', async () => {
  const { sandbox, orders, signIn, get: send, read } = await signedIn();
  const { accessToken } = await signIn();
  const IDENTITY = '/svc/quiz/proctoredquizzes/identityverifications/1001';
  orders.setFaceStatus(1);
  expect(await read(IDENTITY)).toMatchObject({ verificationStatus: 1, imageUrl: '' });

  async function judge(name: string) {
    // Sent straight to the app, with the token set by hand, because the body is a form and not
    // JSON.
    const body = new FormData();
    body.append('imgData', new File(['face'], name, { type: 'image/jpeg' }));
    const init = { method: 'POST', body, headers: { 'Access-Token': accessToken } };
    const path = '/svc/face-controller/FaceValidation?checkSimilarFace=false';
    return (await sandbox.app.request(path, init)).json();
  }
  expect(await judge(`1001-acme-${Date.now()}.jpeg`)).toEqual({ status_code: 200 });
  // The same content under another name is refused, so the check looks at the file's name.
  expect(await judge('face.jpeg')).toEqual({ message: 'Missing or wrong: imgData.' });

  // Stands in for an upload: the photo handed in below must refer to an attachment that exists, by
  // this id and name.
  sandbox.records.attachments.push({
    id: 900,
    name: 'Proctored_1001_acme.jpg',
    contextType: 14,
    uploadedBy: 1001,
  });
  const handIn = (imageUrl: string) =>
    send(IDENTITY, { method: 'PATCH', body: JSON.stringify({ verificationStatus: 2, imageUrl }) });
  // A picture from another host isn't accepted. The valid one that follows is then read back
  // unchanged.
  expect((await handIn('http://elsewhere.test/face.jpg')).status).toBe(400);
  const imageUrl = 'http://sandbox.test:4321/files/900/Proctored_1001_acme.jpg';
  await handIn(imageUrl);
  expect(await read(IDENTITY)).toEqual({ verificationStatus: 2, reason: '', imageUrl });
});

test("the certificates are those of Asha's modules, with a picture and a document each", async () => {
  const { read, sandbox } = await signedIn();
  const { userCertificates, totalCount } = await read('/api/user/getCertificatesForUser');
  // The list and the analytics service count separately, and must agree.
  expect([
    totalCount,
    await read('/svc/analytics-dot-net-5/api/analytics/getCertificatesEarnedCountForLearner'),
  ]).toEqual([3, 3]);
  for (const { certificateImageUrl, certificatePDFUrl } of userCertificates)
    expect([await startOf(sandbox, certificateImageUrl), await startOf(sandbox, certificatePDFUrl)]).toEqual([
      '\x89PNG',
      '%PDF',
    ]);
});

/**
 * Declared below its first use, which works because the tests run after the module has been
 * evaluated. In latin1 a byte becomes one character, so the first four can be compared as text
 * even when one isn't ASCII.
 */
const startOf = async ({ app }: Client['sandbox'], url: string) =>
  Buffer.from(await (await app.request(url)).arrayBuffer()).toString('latin1', 0, 4);

test('a certificate that was sent in stands among them, and gets a document', async () => {
  const { read, post, sandbox } = await signedIn();
  const certificate = {
    userCertificateId: 0,
    userId: 1001,
    issuingAuthority: ' ',
    courseAccreditationName: 'Fire Warden',
    issuedOn: new Date().toISOString(),
    validUntil: '',
    certificateImageUrl: PNG,
  };
  const save = (changes: object) => post('/api/user/saveUserCertificate', { ...certificate, ...changes });
  // A day without a time is refused. The unchanged certificate goes through last, which shows that
  // the two refusals came from the changes and not from the blank issuer or the empty end date.
  expect((await save({ issuedOn: '2026-03-05' })).status).toBe(400);
  expect((await save({ certificateImageUrl: 'data:undefined;base64,undefined' })).status).toBe(400);
  expect((await save({})).status).toBe(200);

  const { userCertificates } = await read('/api/user/getCertificatesForUser');
  // A new certificate is expected at the end of the list.
  const added = userCertificates.at(-1);
  expect(added).toMatchObject({ courseAccreditationName: 'Fire Warden', validUntil: '' });
  expect(await startOf(sandbox, added.certificatePDFUrl)).toBe('%PDF');
});

test('the calendar names what Asha is enrolled in, and what else is to come', async () => {
  const { read, post } = await signedIn();
  const ENROLLED = '/api/module/getAllModulesForLearnerCalendar';
  // The body must be a bare list of user ids; an object with the id in it is refused.
  expect((await post(ENROLLED, { userId: 1001 })).status).toBe(400);
  const { moduleItems } = (await post(ENROLLED, [1001])).body;
  const find = (id: number) => moduleItems.find(({ moduleId }: { moduleId: number }) => moduleId === id);
  expect(find(121)).toMatchObject({ moduleName: 'Claiming Travel Expenses', moduleDate: null });
  const { batchStartDate, batchEndDate } = find(139).batchInfo;
  // Rounded because a week in which the clocks change has 167 or 169 hours, about 6.96 or 7.04
  // days.
  expect(Math.round((Date.parse(batchEndDate) - Date.parse(batchStartDate)) / 86_400_000)).toBe(7);

  const upcoming = (await read('/api/module/getUpcomingModules')).moduleItems;
  // `find` looks in the enrolled modules, so an empty result means that the two lists don't
  // overlap.
  expect(upcoming.filter(({ moduleId }: { moduleId: number }) => find(moduleId))).toEqual([]);
  expect(upcoming.map(({ batchInfo }: { batchInfo: { batchId: number } }) => batchInfo.batchId)).toEqual([
    1271, 1272, 1361,
  ]);
});
