import type { FilterCategory } from '@/components/filters/FilterCategory';
import { holdsText } from '@/core/base/holdsText';
import type { DiscoverabilityData } from '@/models/module/ModuleJson';
import type { UserDefinedField } from '@/models/people/userDefinedFields';

import type { EnrolableReportee } from './ReporteeEnrolmentApi';

export interface ShownReportee extends EnrolableReportee {
  /** The module is meant for people like them. */
  canEnroll: boolean;
}

/** One of the fields by which the organisation lists people. */
export interface PeopleField {
  key: string;
  name: string;
}

interface AudienceValue {
  fieldId?: number;
  listItemId?: number;
}

const keyOfField = (name: string) => name.charAt(0).toLowerCase() + name.slice(1);
const textOf = (reportee: EnrolableReportee, key: string) => String(reportee[key] ?? '');

/** Whoever has one of the wanted values in every field of the module's audience may be enrolled. */
export function applyUdfMappingToReportees(
  metaFields: readonly UserDefinedField[],
  reportees: readonly EnrolableReportee[],
  { discoverabilityData }: { discoverabilityData?: DiscoverabilityData },
): ShownReportee[] {
  const wanted = new Map<string, string[]>();
  for (const { fieldId, listItemId } of (discoverabilityData?.udfValues ?? []) as AudienceValue[]) {
    // A field that the organisation doesn't have any more keeps nobody out.
    const field = metaFields.find((each) => each.fieldId === fieldId);
    if (!field) continue;
    const key = keyOfField(field.fieldName);
    const value = field.allowedValues?.find((each) => each.listItemId === listItemId)?.listItemValue ?? '';
    wanted.set(key, [...(wanted.get(key) ?? []), value]);
  }
  const isMeant = (reportee: EnrolableReportee) =>
    [...wanted].every(([key, values]) => values.includes(textOf(reportee, key)));
  return reportees.map((reportee) => ({ ...reportee, canEnroll: isMeant(reportee) }));
}

/** By every field that isn't a name: the values that occur, in the order in which they are met. */
export function filterCategoriesOf(reportees: readonly EnrolableReportee[], fields: readonly PeopleField[]) {
  return fields
    .filter(({ key }) => key !== 'userName' && key !== 'userFullName')
    .map(({ key, name }): FilterCategory => {
      const values = new Set(reportees.map((reportee) => textOf(reportee, key)).filter(Boolean));
      return {
        key,
        fieldName: name,
        options: [...values].map((label) => ({
          label,
          value: reportees.findIndex((reportee) => textOf(reportee, key) === label),
          isSelected: false,
        })),
      };
    })
    .filter(({ options }) => options.length > 0);
}

export function reporteesToShow(
  reportees: readonly ShownReportee[],
  searchText: string,
  categories: readonly FilterCategory[],
) {
  const named = reportees.filter((reportee) =>
    [reportee.userName, reportee.userFullName].some((name) => holdsText(name, searchText)),
  );
  return categories.reduce((left, { key = '', options }) => {
    const chosen = options.filter(({ isSelected }) => isSelected);
    return chosen.length === 0
      ? left
      : chosen.flatMap(({ label }) => left.filter((reportee) => textOf(reportee, key) === label));
  }, named);
}

export const isEnrolled = ({ isAlreadyEnrolled }: EnrolableReportee) => isAlreadyEnrolled !== 'False';
