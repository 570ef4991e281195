import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';

import { fetchReporteeFilters, type ReporteeFilterCategory, toReporteeFilter } from './reporteeFilters';

const listItem = (listItemId: number, listItemValue: string) => ({ listItemId, listItemValue });

test('the sheet offers the values that occur, and turns what is ticked into a question', async () => {
  const leaderboardFields = [{ fieldId: 7, displayed: true }, { fieldId: 8 }];
  signIn({ settings: { [ApplicationSettingIds.LEADERBOARD_CONFIGURATION]: { leaderboardFields } } });
  const region = {
    fieldId: 7,
    fieldName: 'Region',
    fieldType: 'List',
    allowedValues: [listItem(71, 'North'), listItem(72, 'South'), listItem(73, 'West')],
  };
  stubServer({ getUserDefinedFieldsbyIds: () => [{ ...region, fieldId: 8, fieldType: 'String' }, region] });

  const { categories, preferredFields } = await fetchReporteeFilters([
    { field_Id: 8, filteredValues: [1] },
    { field_Id: 7, filteredValues: [71, 73] },
  ]);
  expect(preferredFields).toEqual(['Region']);
  expect(
    categories.map(({ fieldName, options }) => [fieldName, ...options.map(({ label }) => label)]),
  ).toEqual([
    ['Region', 'North', 'West'],
    ['By KPI', 'Below 7 (Target)', 'Below 5'],
    ['By Coaching priority', 'Scored less than the Target'],
  ]);

  const ticked = (...labels: string[]) =>
    toReporteeFilter(
      categories.map((category): ReporteeFilterCategory => ({
        ...category,
        options: category.options.map((option) => ({
          ...option,
          isSelected: labels.includes(option.label ?? ''),
        })),
      })),
    );
  expect(ticked('North', 'West', 'Below 7 (Target)', 'Below 5')).toEqual({
    udfValues: [{ fieldId: 7, fieldValue: '71, 73' }],
    metrixRange: [0, 7],
    fetchPriorityCoaching: false,
    filterCount: 4,
  });
  expect(ticked('Scored less than the Target')).toMatchObject({
    udfValues: [],
    metrixRange: [null, null],
    fetchPriorityCoaching: true,
  });
});
