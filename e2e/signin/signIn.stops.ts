import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [{ name: 'the form', user: null, shows: ['sign-in-form'] }];
