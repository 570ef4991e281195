import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Stop } from '../stops/Stop';

const SKILLS = { route: 'MaxedSingleWidgetView', params: { key: 1, title: 'Skills' } } as const;
const skill = (skillId: number) => ({ route: 'SkillScreen', params: { skillId } }) as const;

const withoutModules = ({ orders }: Sandbox) => orders.addSkills([19]);

export const stops: Stop[] = [
  { name: 'catalogue: skills', ...SKILLS, shows: ['skill-card-12', 'Filter'] },
  { name: 'catalogue: filter', ...SKILLS, steps: [{ press: 'Filter' }], shows: ['Apply'] },
  {
    name: 'catalogue: score',
    ...SKILLS,
    arrange: ({ orders }) => orders.changeEntitlements({ canShowSkillScores: true }),
    params: { key: 1, title: 'Field Essentials', programId: 1, fromProgramWidget: 'fromProgramWidget' },
    steps: [{ press: 'Skill Score' }],
    shows: ['See how your score is calculated'],
  },
  {
    name: 'catalogue: programmes',
    arrange: ({ orders }) => orders.showProgramScores('score'),
    route: 'MaxedSingleWidgetView',
    params: { key: 8, title: 'Programs' },
    shows: ['Field Essentials', 'Program Score'],
  },
  {
    name: 'catalogue: by programme',
    arrange: ({ orders }) =>
      orders.changeEntitlements({
        enableProgramGrouping: true,
        dashboardConfig: {
          banner: { enabled: false },
          learningProgress: { enabled: false },
          todo: { enabled: false },
        },
      }),
    steps: [{ wait: 1200 }],
    shows: ['skill-card-12'],
  },
  { name: 'skill: modules', ...skill(11), shows: ['skill-modules', 'Sort'] },
  {
    name: 'skill: sections',
    ...skill(15),
    arrange: ({ orders }) => orders.changeEntitlements({ enableGroupByModuleForSkill: true }),
    shows: ['skill-modules'],
  },
  {
    name: 'skill: un-enrol?',
    ...skill(18),
    steps: [{ press: 'Un-Enroll from the Skill' }],
    shows: ['Are you sure to un-enroll?'],
  },
  { name: 'skill: explore', ...skill(15), steps: [{ press: 'Explore' }], shows: ['skill-explore'] },
  {
    name: 'skill: search',
    ...skill(11),
    arrange: ({ orders }) => orders.switchSearch('service'),
    steps: [{ press: 'Explore' }],
    shows: ['Working Safely'],
  },
  {
    name: 'skill: no modules',
    ...skill(19),
    arrange: withoutModules,
    steps: [{ press: 'Info' }],
    shows: ['Route Planning'],
  },
];
