import { OWN_ADDRESS } from '../../sandbox/server/ownAddress';
import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [
  {
    name: 'full-screen video',
    route: 'FullScreenVideoView',
    params: { url: `${OWN_ADDRESS}/video/practice.mp4` },
    shows: ['Play'],
  },
];
