import { ChunkPool } from '@/models/live/ChunkPool';

import { cutMessage } from './cutMessage';

const CHANNEL = 'tovrinlive.acme7';
const encodedLength = (message: object) =>
  encodeURIComponent(JSON.stringify({ channel: CHANNEL, message })).length;

/** A message whose encoded envelope is so long. */
function messageOf(length: number) {
  const text = 'a'.repeat(length - encodedLength({ text: '' }));
  return { text };
}

test('an envelope of 6000 encoded characters is cut, one of 5999 is not', () => {
  const [short, long] = [messageOf(5999), messageOf(6000)];
  expect(cutMessage(CHANNEL, short, 1)).toEqual([short]);
  expect(cutMessage(CHANNEL, long, 1)).toEqual([
    { channelId: CHANNEL, data: JSON.stringify(long), mi: 1, idx: '1/1' },
  ]);
});

test('the pieces give the message again, also with half a character in it', () => {
  const message = { text: 'ü"'.repeat(5000) + '\ud83d' };
  const pieces = cutMessage(CHANNEL, message, 1);
  expect(pieces).toHaveLength(3);
  const pool = new ChunkPool();
  expect(pieces.map((piece) => pool.add(piece)).at(-1)).toEqual(message);
});
