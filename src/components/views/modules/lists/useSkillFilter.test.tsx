import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { COMPLETED_LIST } from './moduleLists';
import { useModuleList } from './useModuleList';
import { useSkillFilter } from './useSkillFilter';

const RECORDS = [
  { moduleId: 1, skillId: 5, skillName: 'Safety' },
  { moduleId: 2, skillId: 5, skillName: 'Safety', completedOn: '2026-01-05T10:00:00' },
  { moduleId: 3, completedOn: '2026-03-05T10:00:00' },
  { moduleId: 3, skillId: null, completedOn: '2026-02-05T10:00:00' },
];

test('each skill is offered once, also "none", and a reload ends the filter', async () => {
  signIn();
  stubServer({ getCompletedModulesDetail: () => RECORDS });
  const { result } = renderHook(() => {
    const list = useModuleList(COMPLETED_LIST);
    return { ...useSkillFilter(list.items), reload: list.reload };
  });
  const shown = () => result.current.rows.map(({ module }) => module.moduleId);
  await waitFor(() => expect(shown()).toEqual([3, 3, 2, 1]));

  const category = result.current.filterCategories[0]!;
  expect(category.options).toHaveLength(2);
  const options = category.options.map((option) => ({ ...option, isSelected: option.label === 'Safety' }));
  act(() => result.current.apply([{ ...category, options }]));
  expect(shown()).toEqual([2, 1]);

  await act(() => result.current.reload());
  expect(shown()).toEqual([3, 3, 2, 1]);
  expect(result.current.skillIds).toEqual([]);
});
