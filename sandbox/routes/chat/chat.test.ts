/*
 * Drives the chat and team routes over HTTP and checks who may see, push or change what. Each test
 * starts from a client of its own, made in signedIn. Calling signIn again on that client changes
 * the user while the records stay, which lets one test play both sides of a team.
 */
import { testClient } from '../../testClient';

const ASHA = 1001;
const MATEO = 1002;
const FIELD_CREW = 201;
const SAFETY = 202;

async function signedIn(userName = 'asha') {
  const client = testClient();
  await client.signIn(userName);
  // Both helpers go through the client at the time of the call, so after another signIn they ask
  // as the new user.
  const read = async (path: string) => (await client.get(path)).body;
  const members = (teamId: number, query: string) => read(`/api/teams/${teamId}/members${query}`);
  return { ...client, read, members };
}

/**
 * The push test sends this as it stands and then spreads it with a few fields replaced, so it must
 * stay valid for Asha: senderId has to match the signed-in user.
 */
const message = {
  userIds: [String(MATEO)],
  isTeam: false,
  contextIdentifier: MATEO,
  senderId: ASHA,
  messageText: 'Hello',
  conversationId: 'conv_private_1001_1002',
  eventType: 9,
};

test('the chat list and the members of a team name only who is enrolled', async () => {
  const { read, members } = await signedIn();
  const { usersList, teams } = await read('/api/team/getChatListForUser');
  expect(usersList).toContainEqual({ userId: MATEO, userFullName: 'Mateo Lindqvist', userName: 'mateo' });
  const crew = teams.find(({ itemId }: { itemId: number }) => itemId === FIELD_CREW);
  expect(crew).toMatchObject({ teamId: FIELD_CREW, name: 'West Region Field Crew', isDisabled: false });
  expect(crew.members).toHaveLength(25);

  // Status 2 means enrolled. The 25 here against the 28 of the unfiltered count below leave three
  // members with another status.
  const enrolled = await members(FIELD_CREW, '?searchText=&limit=25&offset=0&memberStatus=2');
  expect(enrolled.teamMembers).toHaveLength(25);
  // Offset 20 of 28 leaves 8, fewer than the limit of 20, while teamMemberCount still counts the
  // members outside the page.
  const all = await members(FIELD_CREW, '/?searchText=&offset=20&limit=20');
  expect(all).toMatchObject({ teamMemberCount: 28, teamMembers: { length: 8 } });
  expect((await read('/api/team/getChatClientConfig')).teamIds).toContain(FIELD_CREW);
});

test('a push shows the recipient the conversation from their side', async () => {
  const { post, sandbox } = await signedIn();
  await post('/api/user/sendPushNotification', message);
  const team = { isTeam: true, contextIdentifier: FIELD_CREW, conversationId: `conv_team_${FIELD_CREW}` };
  await post('/api/user/sendPushNotification', { ...message, ...team, userIds: ['1002', '1004'] });

  // The private message makes one push and the team message one for each of its two userIds, hence
  // three in the order of sending.
  const [first, second, third] = sandbox.records.pushes;
  expect(first).toMatchObject({ userId: MATEO, payload: { title: 'Asha Rao', body: 'Hello' } });
  // chatItemData is JSON in a string inside the payload, so it needs a parse of its own.
  const seen = (push: typeof first) =>
    JSON.parse((push!.payload.my_custom_data as { chatItemData: string }).chatItemData);
  expect(seen(first)).toMatchObject({ itemId: ASHA, isTeam: false, name: 'Asha Rao' });
  expect([second!.userId, third!.userId]).toEqual([1002, 1004]);
  expect(seen(third)).toMatchObject({ itemId: FIELD_CREW, isTeam: true });

  // Asha is 1001 and has no part in a conversation between 1002 and 1003.
  const elsewhere = await post('/api/user/sendPushNotification', {
    ...message,
    conversationId: 'conv_private_1002_1003',
  });
  expect(elsewhere.status).toBe(403);
});

test('a team is made, changed, joined, left and deleted by those who may', async () => {
  const { post, read, members, signIn } = await signedIn();
  const teamImageUrl = 'data:image/png;base64,iVBORw0KGgo=';
  const team = { teamName: 'Night Shift', teamDescription: 'After ten.', teamImageUrl };
  const { body: teamId } = await post('/api/team/addTeam', { ...team, teamType: 1 });
  expect(await read(`/api/teams/${teamId}`)).toMatchObject({
    teamDescription: 'After ten.',
    enrolledTeamMemberCount: 1,
    memberDetails: [{ userId: ASHA, memberRole: 0, memberStatus: 2 }],
  });
  const entry = { teamId, memberId: MATEO, memberStatus: 1, memberRole: 1 };
  const answer = { teamId, memberId: MATEO, memberStatus: 2 };
  expect((await post('/api/team/addTeamMembers', [entry])).status).toBe(200);
  // Asha has added Mateo, yet she can't accept on his behalf; the same body succeeds once he is
  // signed in.
  expect((await post('/api/team/updateTeamMemberStatus', answer)).status).toBe(403);

  await signIn('mateo');
  expect((await post('/api/team/updateTeamMemberStatus', answer)).body).toBe(true);
  // Mateo holds role 1, not the owner's 0, so his change is answered with false.
  expect((await post('/api/team/updateTeam', { ...team, teamId })).body).toBe(false);
  expect(await read(`/api/team/removeTeamMember/${teamId}/${ASHA}`)).toBe('');
  expect(await read(`/api/team/removeTeamMember/${teamId}/${MATEO}`)).not.toBe('');
  expect(await read(`/api/team/deleteTeam/${teamId}`)).toBe(false);

  await signIn('asha');
  // One member is left: Mateo went by his own call, and his attempt to remove Asha took nobody
  // away.
  expect((await members(teamId, '')).teamMembers).toHaveLength(1);
  expect(await read(`/api/team/deleteTeam/${teamId}`)).toBe(true);
});

test('whoever asked to join waits for the owner, and whoever was turned down may ask again', async () => {
  const { post, members, signIn } = await signedIn('mateo');
  const request = { teamId: SAFETY, memberId: MATEO, memberStatus: 5, memberRole: 1 };
  await post('/api/team/addTeamMembers', [request]);
  // Asks afresh at each call, since the list changes between the steps.
  const waiting = async () =>
    (await members(SAFETY, '?&teamMembershipStatus=1&memberStatus=5')).teamMembers.map(
      ({ userId }: { userId: string }) => Number(userId),
    );
  expect(await waiting()).toContain(MATEO);
  await signIn('asha');
  // Status 3 turns the request down and takes Mateo off the list of those with status 5; sending
  // the same request again must bring him back.
  await post('/api/team/updateTeamMemberStatus', { teamId: SAFETY, memberId: MATEO, memberStatus: 3 });
  expect(await waiting()).not.toContain(MATEO);
  await signIn('mateo');
  await post('/api/team/addTeamMembers', [request]);
  expect(await waiting()).toContain(MATEO);
});

test('the list of users skips what is no user, and a file’s name leads to its address', async () => {
  const { post, read } = await signedIn();
  // Of the three entries null is skipped and 99 belongs to nobody, so one user comes back.
  const { body } = await post('/api/user/getListOfUsers', [String(MATEO), null, 99]);
  expect(body).toMatchObject([{ userId: MATEO, userFullName: 'Mateo Lindqvist', userName: 'mateo' }]);
  const path = '/svc/file-upload/api/fileupload/getSharedAccessUrl?url=';
  const address = 'http://sandbox.test:4321/files/21/Old_and_New_Filter.png';
  // The bare path and the full address must lead to the same answer.
  expect(await read(`${path}files/21/Old_and_New_Filter.png`)).toBe(address);
  expect(await read(`${path}${address}`)).toBe(address);
});
