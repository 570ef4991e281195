import { connectPubNub } from './connectPubNub';

const FROM = 1_790_000_000_000;
/** One in each millisecond, as the service keeps them: by time tokens that no number holds exactly. */
const KEPT = Array.from({ length: 250 }, (_, index) => ({
  timetoken: `${FROM + index}0007`,
  message: { index },
}));

/** Gives the newest 100 that are older than `start` and not older than `end`. */
const mockFetch = jest.fn(async ({ start, end, channels }: Record<string, string>) => ({
  channels: {
    [channels![0]!]: KEPT.filter(
      ({ timetoken }) => BigInt(timetoken) < BigInt(start!) && BigInt(timetoken) >= BigInt(end!),
    ).slice(-100),
  },
}));

jest.mock('pubnub', () =>
  jest.fn(() => ({ addListener() {}, fetchMessages: (query: Record<string, string>) => mockFetch(query) })),
);

test('a long history arrives whole, the oldest first, each message once', async () => {
  const settings = { uuid: 'asha', presenceTimeout: 60, subscribeKey: '', publishKey: '' };
  const client = connectPubNub(settings, { onMessage() {}, onLeave() {} });

  expect(await client.storedMessages('class', FROM, FROM + 250)).toEqual(KEPT.map(({ message }) => message));
  expect(await client.storedMessages('class', FROM + 249, FROM + 250)).toEqual([{ index: 249 }]);
  expect(mockFetch).toHaveBeenCalledTimes(4);
});
