import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [{ name: 'home', shows: ['home-tab'] }];
