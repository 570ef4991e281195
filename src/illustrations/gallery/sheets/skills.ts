import type { Sample } from '@/illustrations/gallery/Sample';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { Theme } = CurrentTheme;

const ROLES = [
  'marketing',
  'sales',
  'developer',
  'pManager',
  'consultant',
  'manager',
  'hr',
  'designer',
  'engineer',
] as const;
const STEPS = ['roleIcon', 'skillIcon', 'avatarIcon'] as const;

export const skills: Sample[] = [
  { source: 'noAssessment' },
  { source: 'subtract', width: 190, height: 190, ground: Theme.ACCENTCOLOR },
  { source: 'mySkillLocation', width: 20, height: 20 },
  { source: 'flag', width: 20, height: 20 },
  { source: 'assesmentScore' },
  { source: 'agilityScore' },
  { source: 'completedEnrolled' },
  { source: 'targetHours' },
  ...ROLES.map((source) => ({ source, stroke: Theme.BLACK })),

  // No screen asks for these.
  ...STEPS.flatMap((source): Sample[] => [
    { source },
    { source, fill: 'none', note: 'no fill' },
    { source: `${source}Active` },
  ]),
  { source: 'helloHandView' },
  { source: 'skipLanding', ground: Theme.PRIMARYCOLOR },
  { source: 'bulb' },
  { source: 'sparkle' },
  { source: 'lxpIntroAvatar' },
  { source: 'information' },
  { source: 'scoreMeter' },
  { source: 'myskillsBg' },
];
