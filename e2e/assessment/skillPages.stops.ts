import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Stop } from '../stops/Stop';

const page = (skillId: number) =>
  ({ route: 'MySkillsDetailView', params: { skillId, competencyLevel: 3 } }) as const;
const openPro = ({ orders }: Sandbox) => orders.openProEdition();

export const stops: Stop[] = [
  {
    name: 'a skill, with its figures and levels',
    ...page(14),
    arrange: openPro,
    steps: [{ press: 'View Skill Stats' }],
    shows: ['Skill Proficiency', 'Learning Agility Score'],
  },
  {
    name: 'the way through the levels',
    ...page(16),
    arrange: ({ orders }) => orders.openGrowthEdition(),
    shows: ['Skill Progress'],
  },
  {
    name: 'my learning in a skill',
    ...page(12),
    arrange: openPro,
    steps: [{ press: 'My Learning' }, { press: 'Modules' }],
    shows: ['skill-modules', 'Sort'],
  },
  {
    name: 'what else there is in a skill',
    ...page(15),
    steps: [{ press: 'Explore' }],
  },
  {
    name: 'learning for a skill, by the search service',
    route: 'MySkillExperienceView',
    params: { skillId: 14, title: 'Working at Acme' },
    arrange: ({ orders }) => orders.switchSearch('service'),
    steps: [{ press: 'Explore' }],
    shows: ['My Learning', 'Learning Contents'],
  },
];
