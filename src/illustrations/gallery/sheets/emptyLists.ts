import type { Sample } from '@/illustrations/gallery/Sample';

export const emptyLists: Sample[] = [
  { source: 'emptySearchView', width: 150, height: 150 },
  { source: 'emptyIltBatches', width: 150, height: 150 },
  { source: 'moduleempty', width: 60, height: 60 },
  { source: 'module', width: 60, height: 60 },
  { source: 'team', width: 60, height: 60 },
  { source: 'search', width: 60, height: 60 },
  { source: 'notificationempty', width: 60, height: 60 },
  { source: 'program', width: 60, height: 60 },
  { source: 'usersempty', width: 60, height: 60 },
];
