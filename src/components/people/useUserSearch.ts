import { useEffect } from 'react';

import { type PagedItems, usePagedList } from '@/components/lists/usePagedList';
import { LoadingState } from '@/components/lists/LoadingState';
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
      await pause(PAUSE_MS, signal);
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

/** The caller may show only some of the users: pages are read until there is a row, or the end. */
function useFiltered(
  list: PagedItems<FoundUser>,
  filter: ((users: readonly FoundUser[]) => readonly FoundUser[]) | undefined,
): PagedItems<FoundUser> {
  const { nextPage, loadMore } = list;
  const items = filter ? filter(list.items) : list.items;
  const hasNoRow = items.length === 0 && list.items.length > 0;
  useEffect(() => {
    if (hasNoRow && !nextPage) loadMore();
  }, [hasNoRow, nextPage, loadMore]);

  if (!hasNoRow) return { ...list, items };
  if (nextPage && nextPage !== 'loading')
    return { ...list, items, loadingState: LoadingState.FAILED, failure: nextPage };
  const { FETCHING, FETCHED_BUT_EMPTY } = LoadingState;
  return { ...list, items, loadingState: list.hasMore ? FETCHING : FETCHED_BUT_EMPTY };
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
