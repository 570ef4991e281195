import { readFileSync } from 'node:fs';

import { routeGroup } from '../../server/routeGroup';
import { sendBytes } from '../../server/sendBytes';

const SECONDS = 95;
const FRAME = { bytes: 144, seconds: 0.036 };

export const podcast = routeGroup();

/** The chime over and over. Each of its frames stands alone, so they can be joined and cut anywhere. */
podcast.get('/audio/podcast.mp3', (c) => {
  const length = Math.round(SECONDS / FRAME.seconds) * FRAME.bytes;
  return sendBytes(c, Buffer.alloc(length, readFileSync('sandbox/assets/audio/chime.mp3')), 'podcast.mp3');
});
