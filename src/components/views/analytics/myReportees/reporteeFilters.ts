import type { FilterCategory, FilterOption } from '@/components/filters/FilterCategory';
import { countSelected, selectedOptions } from '@/components/filters/filterSelection';
import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import type { KpiSummaryPage, UdfValue } from '@/models/people/KpiMetricsService';
import { getUserDefinedFieldsByIds, isListType } from '@/models/people/userDefinedFields';

type Option = FilterOption<number> & { listItemId?: number; maxValue?: number };

export interface ReporteeFilterCategory extends FilterCategory<Option> {
  /** The id of one of the organisation's fields, or one of the two names below. */
  fieldId: number | typeof BY_KPI | typeof BY_PRIORITY;
}

const BY_KPI = 'byKPI';
const BY_PRIORITY = 'coachingPriority';

/** What the server is asked for. */
interface ReporteeFilter {
  udfValues: UdfValue[];
  metrixRange: readonly [number | null, number | null];
  fetchPriorityCoaching: boolean;
  filterCount: number;
}

export const NO_REPORTEE_FILTER: ReporteeFilter = {
  udfValues: [],
  metrixRange: [null, null],
  fetchPriorityCoaching: false,
  filterCount: 0,
};

type AllowedValues = NonNullable<KpiSummaryPage['userDefinedFieldAllowedValues']>;

/**
 * The sheet's categories: the fields with the values that occur among the reportees, then the KPI and the
 * priority. `preferredFields` names the fields that a row shows.
 */
export async function fetchReporteeFilters(allowedValues: AllowedValues) {
  const known = objectsIn(AppConfig.getAppUser()?.getLeaderboardConfiguration()?.leaderboardFields);
  const definitions = (await getUserDefinedFieldsByIds(known.map(({ fieldId }) => fieldId))).filter(
    isListType,
  );

  const fields = allowedValues.flatMap(({ field_Id, filteredValues }) => {
    const definition = definitions.find(({ fieldId }) => fieldId === field_Id);
    if (!definition || !filteredValues) return [];
    const values = objectsIn(definition.allowedValues).filter(({ listItemId }) =>
      filteredValues.includes(listItemId),
    );
    return { ...definition, values };
  });
  const isDisplayed = (id: number) => known.some(({ fieldId, displayed }) => fieldId === id && displayed);

  return {
    categories: [
      ...fields.map(({ fieldId, fieldName, values }, value) => ({
        ...category(value, fieldId, fieldName, `Select ${fieldName}`),
        options: values.map(({ listItemId, listItemValue }, index) => ({
          ...option(index, listItemValue),
          listItemId,
        })),
      })),
      {
        ...category(fields.length, BY_KPI, 'By KPI', 'Select KPI range'),
        options: [
          { ...option(0, 'Below 7 (Target)'), maxValue: 7 },
          { ...option(1, 'Below 5'), maxValue: 5 },
        ],
      },
      {
        ...category(fields.length + 1, BY_PRIORITY, 'By Coaching priority', 'Select Coaching priority'),
        options: [option(0, 'Scored less than the Target')],
      },
    ] satisfies ReporteeFilterCategory[],
    preferredFields: fields.filter(({ fieldId }) => isDisplayed(fieldId)).map(({ fieldName }) => fieldName),
  };
}

const category = (
  value: number,
  fieldId: ReporteeFilterCategory['fieldId'],
  fieldName: string,
  filterGroupTitle: string,
) => ({ fieldId, fieldName, filterGroupTitle, value });

const option = (value: number, label: string): Option => ({ value, label, isSelected: false });

export function toReporteeFilter(categories: ReporteeFilterCategory[]): ReporteeFilter {
  const chosen = categories.map((each) => ({ fieldId: each.fieldId, options: selectedOptions(each) }));
  const optionsOf = (id: string) => chosen.find(({ fieldId }) => fieldId === id)?.options ?? [];
  const limits = optionsOf(BY_KPI).map(({ maxValue = 0 }) => maxValue);

  return {
    udfValues: chosen.flatMap(({ fieldId, options }) =>
      typeof fieldId === 'number' && options.length > 0
        ? { fieldId, fieldValue: options.map(({ listItemId }) => listItemId).join(', ') }
        : [],
    ),
    metrixRange: limits.length > 0 ? [0, Math.max(...limits)] : [null, null],
    fetchPriorityCoaching: optionsOf(BY_PRIORITY).length > 0,
    filterCount: countSelected(categories),
  };
}
