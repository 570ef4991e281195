import type { Sandbox } from '../../sandbox/makeSandbox';
import { SettingIds } from '../../sandbox/records/settings';
import type { Stop } from '../stops/Stop';

const TO_DO = { route: 'MaxedSingleWidgetView', params: { key: 2, title: 'My Modules' } } as const;

/** Brings these cards to the top, by taking the learner out of all other modules. */
const withOnly =
  (...moduleIds: number[]) =>
  ({ records }: Sandbox) => {
    records.enrolments = records.enrolments.filter(({ moduleId }) => moduleIds.includes(moduleId));
  };

const OPTIONS = { ...TO_DO, arrange: withOnly(125, 134) };
const unEnrol = [{ press: 'module-options-125' }, { press: 'Un-Enroll' }];

function withVersionsAndPrices({ orders }: Sandbox) {
  const selfpacedModuleConfig = { versionConfig: { isVersionEnabled: true } };
  orders.changeSetting(SettingIds.MODULES_CONFIGURATION, { selfpacedModuleConfig });
  orders.changeSetting(SettingIds.LEARNING_WALLET_CONFIGURATION, { enabled: true });
}

export const stops: Stop[] = [
  {
    name: 'cards: due today, locked, a long name',
    ...TO_DO,
    arrange: withOnly(101, 102, 103, 112, 134),
    shows: ['module-card-103'],
  },
  {
    name: 'cards: why it is locked',
    ...TO_DO,
    arrange: withOnly(112),
    steps: [{ press: 'module-card-112' }],
  },
  {
    name: 'cards: a prerequisite',
    ...TO_DO,
    arrange: withOnly(119, 120),
    steps: [{ press: 'module-card-120' }],
    shows: ['Pre-requisite'],
  },
  { name: 'cards: options', ...OPTIONS, steps: unEnrol.slice(0, 1), shows: ['Un-Enroll'] },
  { name: 'cards: un-enrol?', ...OPTIONS, steps: unEnrol, shows: ['Yes'] },
  {
    name: 'cards: un-enrolled',
    ...OPTIONS,
    steps: [...unEnrol, { press: 'Yes' }],
    shows: ['module-card-134'],
  },
  { name: 'cards: classrooms', ...TO_DO, arrange: withOnly(105, 138, 139), shows: ['Waitlisted'] },
  {
    name: 'cards: a session in progress',
    arrange(sandbox) {
      withOnly(101, 104, 132)(sandbox);
      sandbox.orders.startLiveSession(132);
    },
    steps: [
      { wait: 3000 },
      { press: 'Cancel' },
      { open: 'MaxedSingleWidgetView', params: { key: 16, title: 'Enrolled Modules' } },
    ],
    shows: ['module-card-132'],
  },
  {
    name: 'cards: every kind, with versions',
    route: 'Gallery',
    params: { page: 'ModuleCards' },
    arrange: withVersionsAndPrices,
    shows: ['Version 3.0'],
  },
  {
    name: 'cards: on offer, one selected',
    route: 'Gallery',
    params: { page: 'ExploreCards' },
    arrange: withVersionsAndPrices,
    steps: [{ press: 'Select' }],
    shows: ['Unselect'],
  },
];
