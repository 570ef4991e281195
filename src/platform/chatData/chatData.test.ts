import { setTimeout as sleep } from 'node:timers/promises';

import { setConnected } from '@test/platform/network/network';

import { issueChatToken } from '../../../sandbox/chat/chatTokens';
import { edition } from '../../../sandbox/edition';
import { startSandbox, type RunningSandbox } from '../../../sandbox/startSandbox';
import { chatData } from './chatData';

const ASHA = 1001;
const MATEO = 1002;
const TARA = 1003;
const CHAT = 'acme/conversation/conv_private_1001_1002/messageDetails';
const MESSAGES = `${CHAT}/messages`;

let sandbox: RunningSandbox;
const database = () => sandbox.records.chatDatabase;

beforeAll(async () => (sandbox = await startSandbox()));
afterAll(async () => {
  await chatData.signOut();
  await sandbox.stop();
});

const signIn = (userId: number, token = issueChatToken(sandbox.records, 'custom', userId)) =>
  chatData.signIn(
    {
      apiKey: edition.CHAT_API_KEY,
      databaseURL: `http://localhost:${sandbox.port}?ns=tovrin-sandbox`,
      sandboxUrl: `http://localhost:${sandbox.port}`,
      authDomain: '',
      projectId: 'tovrin-sandbox',
      storageBucket: '',
      messagingSenderId: '',
    },
    token,
  );

async function until(condition: () => unknown) {
  for (let tries = 0; tries < 250 && !condition(); tries++) await sleep(20);
  expect(condition()).toBeTruthy();
}

type Messages = Record<string, { messageText: string }>;
const textsOf = (messages: Messages = {}) => Object.values(messages).map(({ messageText }) => messageText);

test('the newest are watched, older ones read up to a key, and both sides hear of a new one', async () => {
  await signIn(ASHA);
  const heard: Messages[] = [];
  chatData.watch<Messages>(MESSAGES, (value) => heard.push(value!), { newest: { last: 2 } });
  await until(() => heard.length);
  expect(textsOf(heard[0])).toEqual(['Worth every phone call', 'See you on Thursday!']);

  const [oldest] = Object.keys(heard[0]!);
  const page = await chatData.read<Messages>(MESSAGES, { last: 3, upTo: oldest });
  expect(textsOf(page)).toHaveLength(3);
  expect(Object.keys(page!).at(-1)).toBe(oldest);

  const { key, isTaken } = chatData.add(MESSAGES, { messageText: 'Hello', readBy: [] });
  expect(await isTaken).toBe(true);
  expect(database().read(`${MESSAGES}/${key}`)).toEqual({ messageText: 'Hello' });
  database().write(`${MESSAGES}/${key}/status`, 'D');
  await until(() => heard.at(-1)?.[key] && 'status' in heard.at(-1)![key]!);
  expect(textsOf(heard.at(-1))).toEqual(['See you on Thursday!', 'Hello']);
  const [unchanged] = Object.keys(heard.at(-1)!);
  expect(heard.at(-1)![unchanged!]).toBe(heard[0]![unchanged!]);
});

test('members without a value are left out, as of a shared module that has no link yet', async () => {
  await signIn(ASHA);
  const metaData = { actionUrl: undefined, contextMeta: { title: 'Fire Safety Basics' } };
  const { key, isTaken } = chatData.add(MESSAGES, { messageText: 'Look', metaData });
  expect(await isTaken).toBe(true);
  expect(database().read(`${MESSAGES}/${key}/metaData`)).toEqual({ contextMeta: metaData.contextMeta });
  expect(await chatData.update(`${MESSAGES}/${key}`, { imageUrl: undefined })).toBe(true);
});

test('signing out leaves the time, and the next user hears nothing of the last one', async () => {
  await signIn(ASHA);
  const heard: unknown[] = [];
  const typing = `${CHAT}/typyingInfo/1002`;
  chatData.keepPresence(`acme/presence/${ASHA}`);
  chatData.watch(typing, (value) => heard.push(value));
  await until(() => database().read(`acme/presence/${ASHA}`) === true && heard.length);

  await chatData.signOut();
  await until(() => Number(database().read(`acme/presence/${ASHA}`)) > Date.now() - 5000);
  expect(await chatData.write(typing, true)).toBe(false);

  await signIn(TARA);
  database().write(typing, true);
  const own: unknown[] = [];
  chatData.watchChildren(`acme/users/${TARA}/conversations`, (id) => own.push(id));
  await until(() => own.length === 2);
  expect(heard).toEqual([undefined]);
  expect(database().read(`acme/presence/${ASHA}`)).not.toBe(true);
});

test('on another network it connects anew, and the user is online again', async () => {
  await signIn(ASHA);
  const presence = `acme/presence/${ASHA}`;
  const states: unknown[] = [];
  chatData.watch('.info/connected', (isConnected) => states.push(isConnected));
  chatData.keepPresence(presence);
  await until(() => database().read(presence) === true);

  [false, true].forEach(setConnected);
  await until(() => states.length >= 4 && database().read(presence) === true);
  expect(states).toEqual([false, true, false, true]);
});

test('what still waits when its writer signs out does not go out as the next user’s', async () => {
  await signIn(ASHA);
  const { key } = chatData.add(MESSAGES, { messageText: 'Not yet sent' });
  await chatData.signOut();
  await signIn(MATEO);
  const next = chatData.add(MESSAGES, { messageText: 'His own' });
  expect(await next.isTaken).toBe(true);
  expect(database().read(`${MESSAGES}/${key}`)).toBeUndefined();
});

test('other organisations are closed, and so is the database to a wrong token or a late sign-in', async () => {
  await signIn(ASHA);
  const onRefused = jest.fn();
  chatData.watch('other/users', () => {}, { onRefused });
  await until(() => onRefused.mock.calls.length);
  expect(await chatData.write('other/users/1', 'x')).toBe(false);

  await expect(signIn(ASHA, 'made-up')).rejects.toThrow();
  const late = signIn(ASHA);
  await chatData.signOut();
  await expect(late).rejects.toThrow('came first');
});
