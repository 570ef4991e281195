import { useState } from 'react';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { showFailure } from '@/components/lists/showFailure';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { FoundUser } from '@/models/people/UserSearchApi';

import type { UserSelectionParams } from './UserSelectionParams';
import { findAllUserIds, type PeopleQuery } from './useUserSearch';

interface Found {
  items: readonly FoundUser[];
  total?: number;
}

/** Who has been ticked. The choice outlives searches and filters; "Select All" holds only for the one it was made in. */
export function useUserChoice(
  { selectedUsers = [], maxCountForUserSelection: maximum = 0 }: UserSelectionParams,
  query: PeopleQuery,
  { items, total = 0 }: Found,
) {
  const [ids, setIds] = useState<ReadonlySet<number>>(() => new Set(selectedUsers));
  const queryKey = JSON.stringify([query.searchString, query.userFieldFilters]);
  const [allOf, setAllOf] = useState<string>();
  const [asking, setAsking] = useState<string>();

  const toggle = useLatestCallback(({ userId }: FoundUser) => {
    const changed = new Set(ids);
    if (!changed.delete(userId)) changed.add(userId);
    setIds(changed);
    setAllOf(undefined);
  });

  /** An answer to an earlier search is dropped. */
  const takeAll = useLatestCallback((all: number[], askedFor: string) => {
    if (askedFor !== queryKey) return;
    setIds(new Set(all));
    setAllOf(all.length > 0 ? askedFor : undefined);
  });

  async function toggleAll() {
    if (allOf === queryKey) {
      setIds(new Set());
      return setAllOf(undefined);
    }
    if (total > maximum) return showMaximum();
    if (total <= items.length)
      return takeAll(
        items.map(({ userId }) => userId),
        queryKey,
      );
    setAsking(queryKey);
    try {
      takeAll(await findAllUserIds(query), queryKey);
    } catch (error) {
      void showFailure(error);
    } finally {
      setAsking(undefined);
    }
  }

  /** The maximum is the caller's: more than that are not handed over. */
  function handOver(take: (ids: number[]) => void) {
    if (ids.size > maximum) showMaximum();
    else take([...ids]);
  }

  function showMaximum() {
    const message = stringTemplateParser(texts().buzz.maxUsersConstrain, { count: maximum });
    AppAlert.show({ message });
  }

  return {
    ids,
    isAllChosen: allOf === queryKey,
    isChoosingAll: asking === queryKey,
    toggle,
    toggleAll,
    handOver,
  };
}
