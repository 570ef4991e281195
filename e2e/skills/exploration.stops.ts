import type { Step, Stop } from '../stops/Stop';

const route = 'SkillExploreView';
const TICK_TWO: Step[] = [{ press: 'select-skill-19' }, { press: 'select-skill-20' }];

export const stops: Stop[] = [
  { name: 'choosing skills', route, steps: [{ press: 'select-skill-19' }], shows: ['Proceed with 1 Skill'] },
  {
    name: 'choosing levels',
    route,
    steps: [...TICK_TWO, { press: 'Proceed with 2 Skills' }, { press: 'Next' }, { press: 'Advanced' }],
    shows: ['Change Proficiency', '2. Remote Diagnostics'],
  },
  {
    name: 'a skill under consideration',
    route: 'SkillDetailedView',
    params: { skill: { skillId: 15, isFromSkillListing: true } },
    shows: ['Selling in the Field', 'Select this Skill'],
  },
  {
    name: 'a skill without modules',
    route: 'SkillDetailedView',
    params: { skill: { skillId: 19, isSelected: true } },
    shows: ['There is nothing to explore at the moment', 'Deselect this Skill'],
  },
];
