import { playerParams } from '../activities/playerParams';
import type { Records } from '../../sandbox/records/makeRecords';
import type { Stop } from '../stops/Stop';

const scamMessage: Pick<Stop, 'route' | 'params'> = {
  route: 'RevampActivityView',
  params: (records: Records) => playerParams(records, 1151),
};

const withoutPlayer: Stop['arrange'] = ({ orders }) =>
  orders.fail('youtube/iframe_api', 404, { times: Infinity });

export const stops: Stop[] = [
  {
    name: 'a YouTube video',
    ...scamMessage,
    steps: [{ pageSays: { type: 'stateChange', state: 1 } }],
    shows: ['How a Scam Message Is Built'],
  },
  { name: 'its thumbnail', ...scamMessage, arrange: withoutPlayer, shows: ['youtubeThumbnail'] },
  {
    name: 'YouTube out of reach',
    ...scamMessage,
    arrange: withoutPlayer,
    steps: [{ wait: 15_000 }],
    shows: ['Video Playback Unavailable'],
  },
];
