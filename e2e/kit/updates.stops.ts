import type { Stop } from '../stops/Stop';

// The offer itself needs the update service, which the sandbox plays only for the browser.
export const stops: Stop[] = [
  {
    name: 'The forms of an update',
    user: null,
    route: 'Gallery',
    params: { page: 'Updates' },
    shows: ['30% Progress'],
  },
];
