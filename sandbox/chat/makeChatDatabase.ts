import {
  type Branch,
  isBranch,
  kept,
  keysOf,
  narrowed,
  type Query,
  type Value,
  valueAt,
  withValue,
} from './tree';

/** Who asks: the user's id and the lower-case db pointer that the sign-in stands for. */
export interface ChatUser {
  userId: number;
  dbPointer: string;
}

interface Listener {
  keys: string[];
  query?: Query;
  tag?: number;
  /** What was last sent, so that only changes are. */
  sent?: string;
}

interface ChatClient {
  user?: ChatUser;
  listeners: Map<string, Listener>;
  /** Written when the connection is gone. */
  lastWill: Map<string, unknown>;
  /** New data of a listener: the whole of what its query asks for. */
  tell(path: string, value: Value | null, tag?: number): void;
  revoke(path: string, query?: Query): void;
}

export type ChatDatabase = ReturnType<typeof makeChatDatabase>;

const pathOf = (keys: string[]) => keys.join('/');

const isUnder = (keys: string[], above: string[]) => above.every((key, index) => keys[index] === key);

/**
 * Stands in for the realtime database. All organisations share it; each lies under its db pointer. What it starts
 * with is made when it is first used: most tests never do.
 */
export function makeChatDatabase(start: () => Branch) {
  const clients = new Set<ChatClient>();
  let written: Branch | undefined;
  const root = () => (written ??= start());

  const mayAsk = ({ user }: ChatClient, keys: string[]) => !!user && keys[0] === user.dbPointer;

  function send(client: ChatClient, listener: Listener) {
    const value = narrowed(valueAt(root(), listener.keys), listener.query) ?? null;
    const text = JSON.stringify(value);
    if (text === listener.sent) return;
    listener.sent = text;
    client.tell(pathOf(listener.keys), value, listener.tag);
  }

  /** By anybody: the app's own writes go through a client. */
  function write(path: string, value: unknown) {
    const keys = keysOf(path);
    written = withValue(root(), keys, kept(value));
    for (const client of clients)
      for (const listener of client.listeners.values())
        if (isUnder(keys, listener.keys) || isUnder(listener.keys, keys)) send(client, listener);
  }

  const listenerId = (path: string, tag?: number) => `${pathOf(keysOf(path))}|${tag ?? ''}`;

  function join(hear: Pick<ChatClient, 'tell' | 'revoke'>) {
    const client: ChatClient = { ...hear, listeners: new Map(), lastWill: new Map() };
    clients.add(client);
    const allows = (path: string) => mayAsk(client, keysOf(path));

    return {
      get user() {
        return client.user;
      },
      allows,
      /** With nobody, it signs out. Whoever may no longer listen is told so. */
      signIn(user: ChatUser | undefined) {
        client.user = user;
        for (const [id, { keys, query }] of client.listeners) {
          if (mayAsk(client, keys)) continue;
          client.listeners.delete(id);
          client.revoke(pathOf(keys), query);
        }
      },
      listen(path: string, query?: Query, tag?: number) {
        const listener = { keys: keysOf(path), query, tag };
        client.listeners.set(listenerId(path, tag), listener);
        send(client, listener);
      },
      stopListening: (path: string, tag?: number) => void client.listeners.delete(listenerId(path, tag)),
      read: (path: string, query?: Query) => narrowed(valueAt(root(), keysOf(path)), query) ?? null,
      write,
      writeWhenGone: (path: string, value: unknown) => void client.lastWill.set(path, value),
      cancelWhenGone: (path: string) => void client.lastWill.delete(path),
      leave() {
        clients.delete(client);
        client.lastWill.forEach((value, path) => write(path, value));
      },
    };
  }

  return {
    join,
    write,
    /** To see what the app has written: `read('acme/presence/1001')`. */
    read: (path: string) => valueAt(root(), keysOf(path)),
    /** The children of a branch, in the order of their keys. */
    list(path: string) {
      const branch = narrowed(valueAt(root(), keysOf(path)), {});
      return isBranch(branch) ? Object.values(branch) : [];
    },
    /** Who has read or heard a conversation that isn't theirs. */
    outsiders: [] as { userId: number; conversationId: string }[],
  };
}
