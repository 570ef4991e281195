import type { LiveClassMessageChunk } from '@/models/live/ChunkPool';

/** The service takes no longer address, and publishes by address. */
const LIMIT = 6000;

/** The message as it is, or in pieces when it is too long to be sent whole. */
export function cutMessage(
  sessionChannel: string,
  message: object,
  now: number,
): (object | LiveClassMessageChunk)[] {
  const envelope = JSON.stringify({ channel: sessionChannel, message });
  if (percentEncoded(envelope).length < LIMIT) return [message];

  const text = JSON.stringify(message);
  const count = Math.ceil(text.length / LIMIT);
  return Array.from({ length: count }, (_, index) => ({
    channelId: sessionChannel,
    data: text.slice(index * LIMIT, (index + 1) * LIMIT),
    mi: now,
    idx: `${index + 1}/${count}`,
  }));
}

/** Half a character, as a keyboard's suggestion can leave it, has no encoding. */
const percentEncoded = (text: string) => encodeURIComponent(text.replace(/[\ud800-\udfff]/gu, '\ufffd'));
