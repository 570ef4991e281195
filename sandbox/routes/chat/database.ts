/*
 * Plays the part of Firebase: HTTP routes check custom, id and refresh tokens, and a WebSocket
 * carries the realtime database. On a socket, text passes through joinFrames to the JSON parser
 * and on to obey, which acts on the connection's client and returns the reply, while data for
 * listeners goes out through tell. A connection is greeted first and then usually signs in, as
 * obey asks the client's permission for a path before it reads or writes there. Closing the socket
 * makes the client leave.
 */
import { upgradeWebSocket } from '@hono/node-server';
import type { Context } from 'hono';
import { randomUUID } from 'node:crypto';

import { chatSignInAnswer, userOfChatToken } from '../../chat/chatTokens';
import { isParticipant } from '../../chat/participants';
import { keysOf, type Query } from '../../chat/tree';
import { edition } from '../../edition';
import type { Records } from '../../records/makeRecords';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';

/** What the client asks: an action, its number, and what it is about. */
interface Request {
  /**
   * The number r goes back with the reply, so that the client can match the two. In b, p is the
   * path, d the value, q the query, t a listener's tag, h a hash and cred the token.
   */
  r: number;
  a: string;
  b: { p: string; d?: unknown; q?: Query; t?: number; h?: string; cred?: string };
}

const DENIED = { s: 'permission_denied', d: 'Permission denied' };
const UNSUPPORTED_DATA = 1003;

/** The realtime database and its sign-in, as the library that the app uses speaks to them. */
export const chatDatabase = routeGroup();

// Runs ahead of the sign-in routes because it is registered before them. The service's host name
// is the first segment of the path here.
chatDatabase.use('/:service{(identitytoolkit|securetoken)\\.googleapis\\.com}/*', (c, next) =>
  c.req.query('key') === edition.CHAT_API_KEY ? next() : refuse(400, 'The API key is wrong.'),
);

chatDatabase.post('/identitytoolkit.googleapis.com/v1/:call{accounts:signInWithCustomToken}', async (c) => {
  const { records } = c.var;
  const { token } = await checkedBody(c, { token: is.filled });
  const userId = userOfChatToken(records, 'custom', token) ?? refuse(400, 'INVALID_CUSTOM_TOKEN');
  return c.json(chatSignInAnswer(records, userId));
});

chatDatabase.post('/identitytoolkit.googleapis.com/v1/:call{accounts:lookup}', async (c) => {
  const { idToken } = await checkedBody(c, { idToken: is.filled });
  const userId = userOfChatToken(c.var.records, 'id', idToken) ?? refuse(400, 'INVALID_ID_TOKEN');
  return c.json({ users: [{ localId: String(userId) }] });
});

chatDatabase.post('/securetoken.googleapis.com/v1/token', async (c) => {
  const { records } = c.var;
  const { refresh_token } = await c.req.parseBody();
  const userId = userOfChatToken(records, 'refresh', refresh_token) ?? refuse(400, 'INVALID_REFRESH_TOKEN');
  // This endpoint answers in snake case, so the common sign-in answer is renamed; the id token
  // serves as access token too.
  const { idToken, refreshToken, expiresIn } = chatSignInAnswer(records, userId);
  return c.json({
    id_token: idToken,
    access_token: idToken,
    refresh_token: refreshToken,
    expires_in: expiresIn,
    user_id: String(userId),
  });
});

/** A long frame is announced by the number of its parts. */
function joinFrames(take: (text: string) => void) {
  let missing = 0;
  let parts: string[] = [];
  return (part: string) => {
    // A count is looked for only between frames, so a part that consists of digits stays text. For
    // example, "3", "ab", "cd", "ef" set missing to 3, 2, 1 and 0, and the last part hands on
    // "abcdef".
    if (missing === 0 && /^\d{1,6}$/.test(part)) {
      // "0" keeps the connection alive.
      missing = Number(part);
      return;
    }
    parts.push(part);
    if (missing > 1) return void missing--;
    missing = 0;
    const text = parts.join('');
    // The buffer is emptied before take runs, so a frame that throws leaves nothing behind for the
    // next one.
    parts = [];
    take(text);
  };
}

function connect(records: Records, send: (frame: object) => void) {
  const { outsiders, join } = records.chatDatabase;
  const say = (data: object) => send({ t: 'd', d: data });
  // Each connection has a client of its own. Its callbacks send frames without a request number,
  // as they answer no request; a tag goes along only if one is given.
  const client = join({
    tell: (p, d, t) => say({ a: 'd', b: { p, d, ...(t !== undefined && { t }) } }),
    revoke: (p, q) => say({ a: 'c', b: { p, q } }),
  });

  /** Outsiders are heard and noted: a test asks who they were. */
  function noteOutsider(path: string) {
    // The first key is passed over, the second must be "conversation" and the third names it. A
    // path that ends higher up, or a client that isn't signed in, leaves no note.
    const [, area, conversationId] = keysOf(path);
    const userId = client.user?.userId;
    if (area !== 'conversation' || !conversationId || !userId) return;
    // A pair of user and conversation is noted once, however often it is read.
    const isNoted = outsiders.some(
      (each) => each.userId === userId && each.conversationId === conversationId,
    );
    if (!isNoted && !isParticipant(records, conversationId, userId))
      outsiders.push({ userId, conversationId });
  }

  function signIn(cred: unknown) {
    // The credential must be an id token. A wrong one returns before client.signIn, so the
    // client's present user stays as it is.
    const userId = userOfChatToken(records, 'id', cred);
    if (userId === undefined) return { s: 'invalid_token', d: 'This token was not issued here.' };
    client.signIn({ userId, dbPointer: records.organisation.dbPointer });
    return { s: 'ok', d: { auth: { uid: String(userId) } } };
  }

  function obey({ a: action, b: { p: path = '', d: value, q: query, t: tag, h: hash, cred } }: Request) {
    const ok = (d: unknown = '') => ({ s: 'ok', d });
    // These four come before the permission check: signing in must work without rights, and a
    // listener must be removable after rights are lost.
    if (action === 'auth') return signIn(cred);
    if (action === 'unauth') return ok(client.signIn(undefined));
    if (action === 's') return ok();
    if (action === 'n') return ok(client.stopListening(path, tag));
    if (!client.allows(path)) return DENIED;

    switch (action) {
      case 'q':
        noteOutsider(path);
        client.listen(path, query, tag);
        return ok({});
      case 'g':
        noteOutsider(path);
        return ok(client.read(path, query));
      case 'p':
        // A hash makes the write conditional on the present value. No comparison is made here, so
        // the request is turned down rather than written regardless.
        if (hash !== undefined) return { s: 'error', d: 'The sandbox knows no transactions.' };
        return ok(client.write(path, value));
      case 'm':
        // A merge becomes one write for each key: {a: 1, b: 2} at /x writes /x/a and then /x/b.
        for (const [key, member] of Object.entries(value as object)) client.write(`${path}/${key}`, member);
        return ok();
      case 'o':
        return ok(client.writeWhenGone(path, value));
      case 'oc':
        return ok(client.cancelWhenGone(path));
      default:
        return { s: 'error', d: `The sandbox doesn't know the action "${action}".` };
    }
  }

  return {
    leave: client.leave,
    receive: joinFrames((text) => {
      // Frames of another type get no reply. Text that isn't JSON throws, and onMessage then
      // closes the socket.
      const frame = JSON.parse(text) as { t: string; d: Request };
      if (frame.t === 'd') say({ r: frame.d.r, b: obey(frame.d) });
    }),
  };
}

chatDatabase.get(
  '/.ws',
  upgradeWebSocket((c: Context<SandboxEnv>) => {
    const { records } = c.var;
    const { origin, host } = new URL(c.req.url);
    let client: ReturnType<typeof connect> | undefined;

    return {
      onOpen(_, socket) {
        // The client gets the address that it connected to, with ws turned into http and wss into
        // https. Replacing within the finished JSON reaches strings at any depth.
        const send = (frame: object) =>
          socket.send(JSON.stringify(frame).replaceAll(OWN_ADDRESS, origin.replace(/^ws/, 'http')));
        // The greeting goes out before connect joins the database, so that no data frame can
        // precede it.
        send({ t: 'c', d: { t: 'h', d: { ts: Date.now(), v: '5', h: host, s: randomUUID() } } });
        client = connect(records, send);
      },
      onMessage({ data }, socket) {
        try {
          client?.receive(String(data));
        } catch (error) {
          // Whatever is thrown while a message is handled ends the connection. The text is cut
          // because a close reason may take at most 123 bytes.
          socket.close(UNSUPPORTED_DATA, String(error).slice(0, 100));
        }
      },
      onClose: () => client?.leave(),
    };
  }),
);
