/*
 * Answers the chat's HTTP calls: a token for the database, the people and teams to talk to,
 * details of users by id, push notifications, and addresses of attached files. The routes work on
 * the records and the signed-in user that the context carries. The small helpers at the top shape
 * names and members alike in several answers, so a change there reaches more than one route.
 */
import type { Context } from 'hono';

import { issueChatToken } from '../../chat/chatTokens';
import { isParticipant } from '../../chat/participants';
import { sendPush } from '../../chat/pushes';
import { Events } from '../../records/notifications';
import { membersOf, MemberStatus, type Team, teamsOf } from '../../records/teams';
import { type User, UserStatus } from '../../records/users';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, FILLED } from '../../server/checkedQuery';
import { jsonList, refuse } from '../../server/failures';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';

/**
 * Filtering drops a missing or empty name, so no stray space remains; with neither name the result
 * is empty, which personAnswer turns into null.
 */
const fullNameOf = ({ firstName, lastName }: User) => [firstName, lastName].filter(Boolean).join(' ');

/** Somebody to chat with. */
const personAnswer = (user: User) => ({
  userId: user.userId,
  userFullName: fullNameOf(user) || null,
  userName: user.userName,
});

const enrolledIds = (c: Context<SandboxEnv>, { teamId }: Team) =>
  membersOf(c.var.records, teamId, MemberStatus.ENROLLED).map(({ userId }) => ({ memberId: userId }));

/** What the chat asks the organisation's server for. The messages themselves are in the database. */
export const chats = routeGroup();

chats.get('/api/team/getFireBaseToken', (c) =>
  c.json({ token: issueChatToken(c.var.records, 'custom', c.var.user.userId) }),
);

chats.get('/api/team/getChatClientConfig', (c) =>
  c.json({ teamIds: teamsOf(c.var.records, c.var.user).map(({ teamId }) => teamId) }),
);

chats.get('/api/team/getChatListForUser', (c) => {
  const { records, user } = c.var;
  // The caller is left out by object identity, which needs c.var.user to be the very object held
  // in records.users.
  return c.json({
    usersList: records.users
      .filter((other) => other !== user && other.userStatus === UserStatus.ACTIVE)
      .map(personAnswer),
    teams: teamsOf(records, user).map((team) => ({
      itemId: team.teamId,
      teamId: team.teamId,
      name: team.teamName,
      profilePic: team.teamImageUrl,
      isDisabled: team.isDisabled,
      members: enrolledIds(c, team),
    })),
  });
});

/** The app sends a null for each conversation that is a team's. Somebody unknown is left out. */
chats.post('/api/user/getListOfUsers', async (c) => {
  const ids = (await jsonList<unknown>(c)).filter((id) => id !== null);
  if (!ids.every(is.digits)) refuse(400, 'The body must list user ids.');
  const found = ids.map((id) => c.var.records.users.find(({ userId }) => userId === Number(id)));
  // The Set works on the users found, not on the ids, so 1002 and "1002" give one entry. Unknown
  // ids collapse into a single undefined, which flatMap drops.
  return c.json(
    [...new Set(found)].flatMap((user) =>
      user ? [{ ...personAnswer(user), profilePic: user.userImage }] : [],
    ),
  );
});

/** The conversation as its recipient sees it. */
function chatItemOf(c: Context<SandboxEnv>, team: Team | undefined) {
  // The item describes the sender, not the recipient: in a private chat the partner that Mateo
  // sees is Asha. For a team it is the team itself.
  const { user } = c.var;
  if (!team)
    return {
      itemId: user.userId,
      isTeam: false,
      name: fullNameOf(user),
      userName: user.userName,
      profilePic: user.userImage,
    };
  const { teamId, teamName, teamImageUrl } = team;
  return {
    itemId: teamId,
    isTeam: true,
    name: teamName,
    profilePic: teamImageUrl,
    members: enrolledIds(c, team),
  };
}

/** A chat push to everybody who is named. The server goes by the sender's word, so a test looks at the names. */
chats.post('/api/user/sendPushNotification', async (c) => {
  const { records, user } = c.var;
  const body = await checkedBody(c, {
    userIds: (value): value is (number | string)[] => is.list(value) && value.every(is.digits),
    isTeam: is.flag,
    contextIdentifier: is.digits,
    // The sender's id must be that of the signed-in user, as a number or a string, so nobody can
    // send in another's name.
    senderId: (value): value is number | string => Number(value) === user.userId,
    messageText: is.text,
    conversationId: is.filled,
    eventType: is.exactly(9),
  });
  if (!isParticipant(records, body.conversationId, user.userId))
    refuse(403, 'This is not your conversation.');
  // contextIdentifier is looked up for a team only; in a private chat it merely has to consist of
  // digits.
  const team = body.isTeam
    ? (records.teams.find(({ teamId }) => teamId === Number(body.contextIdentifier)) ??
      refuse(404, 'No such team.'))
    : undefined;
  // An empty text stands for a file. From Asha, a private "Hello" stays "Hello", a team's becomes
  // "Asha: Hello", and an empty text becomes "Asha: sent you a file" in both.
  const text = body.messageText || 'sent you a file';
  // Built once for the whole loop, since it depends on the sender and the team and not on who
  // receives it.
  const chatItemData = JSON.stringify(chatItemOf(c, team));
  for (const userId of body.userIds)
    sendPush(records, Number(userId), {
      title: team?.teamName ?? fullNameOf(user),
      body: team || !body.messageText ? `${user.firstName}: ${text}` : text,
      my_custom_data: {
        eventType: String(Events.CHAT),
        entityId: String(team?.teamId ?? user.userId),
        chatItemData,
      },
    });
  return c.json(true);
});

/** The name that the file service gave to a file becomes an address that can be read. */
chats.get('/svc/file-upload/api/fileupload/getSharedAccessUrl', (c) => {
  const { url } = checkedQuery(c, { url: FILLED });
  const { origin } = new URL(c.req.url);
  // An address on this server is cut down to its path, so files/21/a.png is treated alike with and
  // without the origin in front.
  const path = decodeURI(url).replace(`${origin}/`, '');
  const [area, id, ...name] = path.split('/');
  // Id and name must belong to the same attachment. decodeURI above leaves escapes such as %23 as
  // they are; the second decoding resolves them, so that the name can match the stored one.
  const isKnown = c.var.records.attachments.some(
    (file) => file.id === Number(id) && file.name === decodeURIComponent(name.join('/')),
  );
  if (area !== 'files' || !isKnown) refuse(404, 'No such file.');
  return c.json(`${OWN_ADDRESS}/${path}`);
});
