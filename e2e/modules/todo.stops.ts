import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Stop } from '../stops/Stop';

const ALL = { route: 'MaxedSingleWidgetView', params: { key: 2, title: 'My Modules' } } as const;
const SEEN = { wait: 1200 };

const withTab = ({ orders }: Sandbox) => orders.changeEntitlements({ myModulesTabEnabled: true });

export const stops: Stop[] = [
  { name: 'to-do: self-paced', ...ALL, shows: ['todo-list', 'Sort'] },
  { name: 'to-do: live', ...ALL, steps: [{ press: 'LIVE_MODULE_TAB' }], shows: ['module-card-104'] },
  { name: 'to-do: partners', ...ALL, steps: [{ press: 'MOOC_MODULE_TAB' }], shows: ['todo-list'] },
  { name: 'to-do: classroom', ...ALL, steps: [{ press: 'CLASSROOM_MODULE_TAB' }], shows: ['todo-list'] },
  {
    name: 'to-do: a class, with its other batches',
    ...ALL,
    arrange: ({ orders }) => orders.changeEnrolment(105, { enrollmentType: 2 }),
    steps: [
      { press: 'CLASSROOM_MODULE_TAB' },
      { wait: 500 },
      { press: 'module-card-105' },
      { wait: 500 },
      { press: 'BatchesTabView' },
    ],
    shows: ['Learn Now', 'Enroll Now'],
  },
  { name: 'to-do: sort box', ...ALL, steps: [{ press: 'Sort' }], shows: ['Recently Accessed'] },
  {
    name: 'to-do: filter sheet',
    ...ALL,
    steps: [{ press: 'Filter' }, { press: 'Due Within' }],
    shows: ['Past Due Date'],
  },
  {
    name: 'to-do: nothing pending',
    ...ALL,
    arrange: ({ orders }) => orders.makeNewLearner(),
    shows: ['You have no pending Modules'],
  },
  { name: 'to-do: bottom tab', arrange: withTab, route: 'MyModulesTabTrigger', shows: ['todo-list'] },
  { name: "to-do: pupil's tab", user: 'leo', route: 'ModuleTabItem', steps: [SEEN], shows: ['todo-list'] },
  {
    name: 'to-do: on home',
    arrange: ({ orders }) => orders.changeEntitlements({ dashboardConfig: { banner: { enabled: false } } }),
    steps: [SEEN],
    shows: ['View All'],
  },
];
