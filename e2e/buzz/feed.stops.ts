import type { Stop } from '../stops/Stop';

const feed = { route: 'BuzzTabTrigger' } as const;

export const stops: Stop[] = [
  { name: 'the feed', ...feed, shows: ['Safety week is here', 'Create Buzz'] },
  { name: 'posts of one skill', ...feed, steps: [{ press: 'Working Safely' }], shows: ['Clear Filter'] },
  { name: 'its filters', ...feed, steps: [{ press: 'Filter' }], shows: ['Posted On'] },
  {
    name: 'a tab for each type',
    route: 'MultiTypeBuzzTabTrigger',
    arrange: ({ orders }) => orders.changeEntitlements({ buzzEnabled: false, multiTypeBuzzEnabled: true }),
    shows: ['BlogBuzz', 'Create Buzz'],
  },
  {
    name: 'in a skill',
    route: 'SkillScreen',
    params: { skillId: 11 },
    steps: [{ press: 'Buzz' }],
    shows: ['Create Buzz'],
  },
  {
    name: 'in a module’s details',
    route: 'ModuleDetailsView',
    params: { moduleData: { moduleId: 101 }, isFromNotification: true },
    steps: [{ press: 'Buzz' }],
    shows: ['Create Buzz'],
  },
  {
    name: 'in a module',
    route: 'ActivitiesView',
    params: { selectedModule: { moduleId: 101, moduleType: 1 } },
    steps: [{ press: 'Buzz' }],
    shows: ['Create Buzz'],
  },
];
