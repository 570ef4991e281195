import type { FilterCategory, FilterOption } from '@/components/filters/FilterCategory';
import { selectedOptions } from '@/components/filters/filterSelection';
import { AppConfig } from '@/core/AppConfig';
import { requestList } from '@/core/http/requestList';
import { texts } from '@/language/texts';
import type { UserDefinedField } from '@/models/people/userDefinedFields';
import type { UserFieldFilter } from '@/models/people/UserSearchApi';

export interface UserFieldCategory extends FilterCategory<FilterOption<number> & { listItemId: number }> {
  fieldId: number;
}

/** The organisation's own profile fields, as far as people can be filtered by them. */
export async function fetchUserFieldCategories(): Promise<UserFieldCategory[]> {
  const url = AppConfig.getApiUrl('api/admin/getLimitedUserDefinedFieldsSummary');
  const fields = await requestList<UserDefinedField>(url);
  return fields.map(({ fieldId, fieldName, allowedValues }, index) => ({
    fieldId,
    fieldName,
    value: index,
    filterGroupTitle: `${texts().common.select} ${fieldName}`,
    options: (allowedValues ?? []).map(({ listItemId, listItemValue }, value) => ({
      listItemId,
      label: listItemValue,
      value,
      isSelected: false,
    })),
  }));
}

export const toUserFieldFilters = (categories: readonly UserFieldCategory[]): UserFieldFilter[] =>
  categories.flatMap((category) => {
    const listItemIds = selectedOptions(category).map(({ listItemId }) => listItemId);
    return listItemIds.length > 0 ? [{ fieldId: category.fieldId, listItemIds, fieldType: 'List' }] : [];
  });
