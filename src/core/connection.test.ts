import { setConnected } from '@test/platform/network/network';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { isAnswered } from '@/core/offline/isServerThere';
import { services } from '@/core/services';

import { distrustNetwork, isConnected, onConnectionChange, trustNetwork } from './connection';

const noAnswer = () => new Promise(() => {});
const refusal = () => status(401);
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

beforeEach(() => {
  jest.useFakeTimers();
  signIn();
  jest.spyOn(services, 'renewSession').mockResolvedValue(false);
  setConnected(true);
});
afterEach(() => {
  trustNetwork();
  jest.useRealTimers();
});

test.each<[string, () => unknown, boolean]>([
  ['a receipt', () => true, true],
  ['a refusal', refusal, true],
  ['a fault of the server', () => status(500), true],
  ['a server that is away', () => status(503), false],
  ["a Wi-Fi's page", () => new Response('<html>'), false],
  ['silence', noAnswer, false],
])('%s counts as an answer: %#', async (_, answer, expected) => {
  stubServer({ '': answer });
  const asked = isAnswered();
  await pass(16);
  expect(await asked).toBe(expected);
});

test('on a dead Wi-Fi the app is offline until the server answers, and again when it no longer does', async () => {
  const told: boolean[] = [];
  const stop = onConnectionChange((isOnline) => told.push(isOnline));
  stubServer({ '': noAnswer });
  distrustNetwork();
  await pass(60);
  expect([told, await isConnected()]).toEqual([[false], false]);

  // The Wi-Fi gives way to another that is as dead, and that one to a live network.
  setConnected(false);
  setConnected(true);
  await pass(5);
  expect(told).toEqual([false]);
  stubServer({ '': refusal });
  setConnected(false);
  setConnected(true);
  await pass(1);
  expect([told, await isConnected()]).toEqual([[false, true], true]);
  // The question to the dead one fails only now.
  await pass(16);
  expect(told).toEqual([false, true]);

  stubServer({ '': noAnswer });
  await pass(46);
  expect(told).toEqual([false, true, false]);
  stubServer({ '': refusal });
  await pass(46);
  expect(told).toEqual([false, true, false, true]);

  trustNetwork();
  const sent = stubServer({ '': noAnswer });
  await pass(120);
  expect([sent, await isConnected()]).toEqual([[], true]);
  stop();
});
