import type { Stop } from '../stops/Stop';

const route = 'MySkillAddListView';

export const stops: Stop[] = [
  {
    name: 'picking skills to add',
    route,
    steps: [{ press: 'pick-skill-19' }],
    shows: ['Proceed (1)', 'View Enrolled Skills'],
  },
  {
    name: 'looking over the picks',
    route,
    steps: [{ press: 'pick-skill-19' }, { press: 'pick-skill-20' }, { press: 'Proceed (2)' }],
    shows: ['Confirm'],
  },
  {
    name: 'a skill under consideration',
    route,
    steps: [{ press: 'View Details' }],
    shows: ['Select this Skill'],
  },
];
