import { useEffect, useState } from 'react';

import { LoadingState } from '@/components/lists/LoadingState';
import { type PagedItems, usePagedList } from '@/components/lists/usePagedList';
import { AppConfig } from '@/core/AppConfig';
import { pause } from '@/core/base/pause';
import {
  fetchSearchAllUsers,
  fetchSearchUsers,
  type FoundUser,
  type UserFieldFilter,
  type UserSearchQuery,
} from '@/models/people/UserSearchApi';

import type { UserSelectionParams } from './UserSelectionParams';

const PAGE_SIZE = 25;
const PAUSE_MS = 1000;

export interface PeopleQuery extends Pick<UserSelectionParams, 'restrictToMyUsers' | 'customUsersList'> {
  searchString: string;
  userFieldFilters: UserFieldFilter[];
}

/** The organisation's people but the user, page by page. */
export function useUserSearch(query: PeopleQuery): PagedItems<FoundUser> {
  const { searchString, userFieldFilters, customUsersList = {} } = query;
  const { filterUsersList } = customUsersList;

  const list = usePagedList<FoundUser>(
    async ({ pageIndex, limit, signal }) => {
      const body = toSearchBody(query, { pageNumber: pageIndex + 1, pageSize: limit });
      const page = await fetchSearchUsers(body, customUsersList.apiUrl, signal);
      // A filter may need many pages before it shows anybody.
      if (!filterUsersList) await pause(PAUSE_MS, signal);
      return { items: page.userDetails, total: page.totalUserCount };
    },
    {
      pageSize: PAGE_SIZE,
      keyOf: ({ userId }) => userId,
      query: { searchString, userFieldFilters },
    },
  );

  return useFiltered(list, filterUsersList && ((users) => filterUsersList(users, customUsersList)));
}

/** More rows than a screen shows. */
const SCREENFUL = 15;

/** The caller may show only some of the users: pages are read until those fill the screen, or to the end. */
function useFiltered(
  list: PagedItems<FoundUser>,
  filter: ((users: readonly FoundUser[]) => readonly FoundUser[]) | undefined,
): PagedItems<FoundUser> {
  const { nextPage, loadMore, hasMore } = list;
  const [wantedRows, setWantedRows] = useState(SCREENFUL);
  const items = filter ? filter(list.items) : list.items;
  const isShort = !!filter && hasMore && items.length < wantedRows;
  useEffect(() => {
    if (isShort && !nextPage) loadMore();
  }, [isShort, nextPage, loadMore]);

  if (!filter) return list;
  const filtered = {
    ...list,
    items,
    loadMore() {
      setWantedRows(items.length + SCREENFUL);
      loadMore();
    },
  };
  if (items.length > 0 || list.items.length === 0) return filtered;
  if (nextPage && nextPage !== 'loading')
    return { ...filtered, loadingState: LoadingState.FAILED, failure: nextPage };
  const { FETCHING, FETCHED_BUT_EMPTY } = LoadingState;
  return { ...filtered, loadingState: hasMore ? FETCHING : FETCHED_BUT_EMPTY };
}

/** The ids of everybody whom the query finds, on all pages. */
export const findAllUserIds = (query: PeopleQuery) =>
  fetchSearchAllUsers({
    ...toSearchBody(query, { pageNumber: 0, pageSize: PAGE_SIZE }),
    fetchAllUsers: true,
  });

function toSearchBody(
  { searchString, userFieldFilters, restrictToMyUsers = false, customUsersList }: PeopleQuery,
  pagingInfo: UserSearchQuery['pagingInfo'],
): UserSearchQuery {
  const userId = AppConfig.getAppUser()?.userId;
  return {
    excludeSelectedUsers: true,
    fetchAllUsers: false,
    fetchOnlyActiveUsers: true,
    fetchUserWithValidEmailIds: false,
    includeSkillScore: true,
    restrictToMyUsers,
    ...customUsersList?.apiParams,
    pagingInfo,
    userIdsToExclude: userId ? [userId] : [],
    userFieldFilters,
    searchString,
  };
}
