import { useEffect, useRef, useState } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { NO_FILTER_CATEGORIES } from '@/components/filters/FilterCategory';
import { showFailure } from '@/components/lists/showFailure';
import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';
import type { UserFieldFilter } from '@/models/people/UserSearchApi';

import { fetchUserFieldCategories, toUserFieldFilters, type UserFieldCategory } from './userFieldFilters';

const NO_FILTERS: UserFieldFilter[] = [];

/** The filter sheet of a list of people. Its categories are asked for when it is first opened. */
export function useUserFieldFilter() {
  const sheet = useRef<ModalHandle>(null);
  const [categories, setCategories] = useState<readonly UserFieldCategory[]>(NO_FILTER_CATEGORIES);
  const [filters, setFilters] = useState(NO_FILTERS);
  const [isLoading, setIsLoading] = useState(false);
  const hasCategories = categories.length > 0;

  // The sheet exists only from its first categories on.
  useEffect(() => {
    if (hasCategories) sheet.current?.open();
  }, [hasCategories]);

  async function open() {
    if (hasCategories) return sheet.current?.open();
    if (isLoading) return;
    setIsLoading(true);
    try {
      const offered = await fetchUserFieldCategories();
      if (offered.length === 0) showNotice({ text: texts().common.emptyView.noDataFound });
      setCategories(offered);
    } catch (error) {
      void showFailure(error, () => void open());
    } finally {
      setIsLoading(false);
    }
  }

  function apply(chosen: UserFieldCategory[]) {
    sheet.current?.close();
    setCategories(chosen);
    setFilters(toUserFieldFilters(chosen));
  }

  return { sheet, categories, filters, isLoading, open, apply };
}
