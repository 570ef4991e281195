import { moduleFor } from '../../sandbox/records/moduleAnswers';
import { CALLBACK } from '../stops/params';
import type { Stop } from '../stops/Stop';

const picker = {
  user: 'mateo',
  route: 'moduleSelectionScreen',
  params: { modulesList: [], setModulesList: CALLBACK, isNewSearchEnabled: false },
} satisfies Partial<Stop>;

export const stops: Stop[] = [
  {
    name: 'choosing modules',
    ...picker,
    steps: [{ press: 'Select' }],
    shows: ['Unselect'],
  },
  {
    name: 'by the search service',
    ...picker,
    arrange: ({ orders }) => orders.switchSearch('service'),
    params: { ...picker.params, isNewSearchEnabled: true, canShowSortIcon: true },
    steps: [{ press: 'Fire Safety Basics' }, { press: 'preview' }],
    shows: ['preview'],
  },
  {
    name: 'the chosen ones',
    user: 'mateo',
    route: 'ViewOrAddSelectedModulesView',
    params: (records) => ({
      modules: [101, 107, 134].map((id) => moduleFor(records, id)),
      headerTitle: 'Add Module',
      canAdd: true,
      canEdit: true,
      setModules: CALLBACK,
    }),
    shows: ['Fire Safety Basics', 'Unselect'],
  },
];
