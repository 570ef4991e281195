import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Stop } from '../stops/Stop';

const list = (key: number, title: string) =>
  ({ route: 'MaxedSingleWidgetView', params: { key, title } }) as const;
const COMPLETED = list(6, 'Completed Modules');
const MISSED = list(9, 'Missed Modules');
const CERTIFICATE = { route: 'ModuleCertificateView', params: { moduleData: { moduleId: 106 } } } as const;

const arrange = ({ orders }: Sandbox) => orders.makeNewLearner();

export const stops: Stop[] = [
  { name: 'lists: completed', ...COMPLETED, shows: ['module-card-114', 'Filter'] },
  { name: 'lists: skill filter', ...COMPLETED, steps: [{ press: 'Filter' }], shows: ['Apply'] },
  { name: 'lists: none completed', ...COMPLETED, arrange, shows: ['You have not completed any Modules yet'] },
  {
    name: "lists: pupil's tab",
    user: 'leo',
    route: 'CompletedModuleTabItem',
    steps: [{ wait: 1200 }],
    shows: ['completed-list'],
  },
  { name: 'lists: missed', ...MISSED, shows: ['module-card-133'] },
  { name: 'lists: none missed', ...MISSED, arrange, shows: ['You have not missed any Modules'] },
  { name: 'lists: enrolled', ...list(16, 'Enrolled Modules'), shows: ['enrolled-list'] },
  { name: 'lists: certificate', ...CERTIFICATE, shows: ['Download Certificate'] },
  {
    name: 'lists: certificate refused',
    route: 'ModuleCertificateView',
    params: { moduleData: { moduleId: 101 } },
    steps: [{ press: 'Download Certificate' }],
    shows: ['Download Certificate'],
  },
];
