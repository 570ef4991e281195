import { openScreen, pass, press } from '@test/artifactRig';
import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';
import { act, renderHook, screen, waitFor } from '@testing-library/react-native';

import { EventBus } from '@/core/state/EventBus';

import { CompletedModuleListView } from './CompletedModuleListView';
import { COMPLETED_LIST } from './moduleLists';
import { useModuleList } from './useModuleList';
import { useSkillFilter } from './useSkillFilter';

const RECORDS = [
  { moduleId: 1, name: 'Ladders', skillId: 5, skillName: 'Safety' },
  { moduleId: 2, skillId: 5, skillName: 'Safety', completedOn: '2026-01-05T10:00:00' },
  { moduleId: 3, name: 'Prices', completedOn: '2026-03-05T10:00:00' },
  { moduleId: 3, skillId: null, completedOn: '2026-02-05T10:00:00' },
];

beforeEach(() => {
  signIn();
  stubServer({ getCompletedModulesDetail: () => RECORDS });
});

test('each skill is offered once, also "none"', async () => {
  const { result } = renderHook(() => useSkillFilter(useModuleList(COMPLETED_LIST).items));
  const shown = () => result.current.rows.map(({ module }) => module.moduleId);
  await waitFor(() => expect(shown()).toEqual([3, 3, 2, 1]));

  const category = result.current.filterCategories[0]!;
  expect(category.options).toHaveLength(2);
  const options = category.options.map((option) => ({ ...option, isSelected: option.label === 'Safety' }));
  act(() => result.current.apply([{ ...category, options }]));
  expect(shown()).toEqual([2, 1]);
});

test('the learner’s own reload ends the filter, unless it was chosen meanwhile, and no other does', async () => {
  jest.useFakeTimers();
  await openScreen({ MaxedSingleWidgetView: CompletedModuleListView }, {});
  await pass(1);
  const late = new Promise((resolve) => setTimeout(() => resolve(RECORDS), 5000));
  stubServer({ getCompletedModulesDetail: () => late });
  const pull = () =>
    act(() => void screen.getByTestId(COMPLETED_LIST.testID).props.refreshControl.props.onRefresh());
  pull();
  await press('Filter');
  await press('Safety', 'checkbox');
  await press('Apply');
  await pass(5);
  const isFiltered = () => !screen.queryByText('Prices');
  expect([screen.queryAllByText('Ladders').length, isFiltered()]).toEqual([1, true]);

  act(() => EventBus.fire('screenReopened', 'MaxedSingleWidgetView'));
  await pass(1);
  act(() => EventBus.fire('refreshCompletedModules'));
  await pass(1);
  expect(isFiltered()).toBe(true);
  pull();
  await pass(1);
  expect(isFiltered()).toBe(false);
  jest.useRealTimers();
});
