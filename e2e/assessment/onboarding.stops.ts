import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Step, Stop } from '../stops/Stop';

function greetNewcomer({ orders }: Sandbox) {
  orders.openGrowthEdition();
  orders.changeUser('asha', { isUserOnboarded: false });
}

const TO_SKILLS: Step[] = [{ press: 'Sales' }, { press: 'Continue' }];

export const stops: Stop[] = [
  {
    name: "a newcomer's role",
    arrange: greetNewcomer,
    steps: [{ press: 'Sales' }],
    shows: ['Hi Asha,', 'Service Engineering'],
  },
  {
    name: "a newcomer's skills",
    arrange: greetNewcomer,
    steps: TO_SKILLS,
    shows: ['Selling in the Field', 'Explore more Skills'],
  },
  {
    name: "a newcomer's picture",
    arrange: greetNewcomer,
    steps: [...TO_SKILLS, { press: 'Continue' }, { press: 'Avatar Setup 3' }],
    shows: ['One Final Touch', 'Finish'],
  },
  {
    name: 'leaving the onboarding',
    arrange: greetNewcomer,
    steps: [{ press: 'Skip & Go to Landing Page' }],
    shows: ['Are you sure you want to skip?'],
  },
];
