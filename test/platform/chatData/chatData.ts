import { makeChatDatabase } from '../../../sandbox/chat/makeChatDatabase';
import { pushKey } from '../../../sandbox/chat/pushKey';
import type { Value } from '../../../sandbox/chat/tree';
import type { ChatDatabase, Newest } from '../../../src/platform/chatData/ChatDatabase';

/** All in memory, and as quick as the real one with its own writes. A test writes to it as the others do. */
export let database = makeChatDatabase(() => ({}));

let client: ReturnType<typeof database.join> | undefined;
let lastTag = 0;
let lastKey = 0;
const watches = new Map<number, (value: Value | null) => void>();

export function eraseChats() {
  database = makeChatDatabase(() => ({}));
  client = undefined;
  watches.clear();
}

const queryOf = (newest?: Newest) =>
  newest && { l: newest.last, vf: 'r' as const, i: '.key', ep: newest.upTo };
const newKey = () => pushKey(Date.now(), ++lastKey);

export const chatData: ChatDatabase = {
  /** The token is the user's id. */
  async signIn(_, token) {
    await chatData.signOut();
    client = database.join({ tell: (_path, value, tag) => watches.get(tag!)?.(value), revoke: () => {} });
    client.signIn({ userId: Number(token), dbPointer: 'acme' });
  },
  async signOut() {
    watches.clear();
    client?.leave();
    client = undefined;
  },

  async read<Node>(path: string, newest?: Newest) {
    if (!client) throw new Error('Nobody is signed in.');
    return (client.read(path, queryOf(newest)) ?? undefined) as Node | undefined;
  },
  watch<Node>(
    path: string,
    onValue: (value: Node | undefined) => void,
    { newest }: { newest?: Newest } = {},
  ) {
    const tag = ++lastTag;
    const own = client;
    watches.set(tag, (value) => onValue((value ?? undefined) as Node | undefined));
    own?.listen(path, queryOf(newest), tag);
    return () => {
      watches.delete(tag);
      own?.stopListening(path, tag);
    };
  },
  watchChildren<Child>(path: string, onChild: (value: Child, key: string) => void) {
    const known = new Map<string, string>();
    return chatData.watch<Record<string, Child>>(path, (children = {}) => {
      for (const [key, child] of Object.entries(children)) {
        const text = JSON.stringify(child);
        if (known.get(key) === text) continue;
        known.set(key, text);
        onChild(child, key);
      }
    });
  },

  async write(path, value = null) {
    client?.write(path, value);
    return !!client;
  },
  async update(path, members) {
    for (const [key, member] of Object.entries(members)) client?.write(`${path}/${key}`, member);
    return !!client;
  },
  add(path, value) {
    const key = client ? newKey() : '';
    client?.write(`${path}/${key}`, value);
    return { key, isTaken: Promise.resolve(!!client) };
  },
  keepPresence: (path) => client?.write(path, true),
};
