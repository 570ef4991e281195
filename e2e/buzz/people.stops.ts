import { CALLBACK } from '../stops/params';
import type { Stop } from '../stops/Stop';

const several = {
  route: 'UserSelectionList',
  params: { multiUserSelection: true, maxCountForUserSelection: 100, getSelectedUsers: CALLBACK },
} as const;

export const stops: Stop[] = [
  {
    name: 'one person',
    ...several,
    params: { title: 'New Chat', onUserSelection: CALLBACK },
    shows: ['Amara Diallo'],
  },
  { name: 'several people', ...several, steps: [{ press: 'Amara Diallo' }], shows: ['Amara Diallo'] },
  { name: 'filters for people', ...several, steps: [{ press: 'Filter' }], shows: ['Region'] },
];
