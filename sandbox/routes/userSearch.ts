/*
 * Searches the organisation's users for two routes that share one request body and one set of
 * filters. search checks the body, keeps the users who pass every filter and sorts them by the
 * name shown. One route then cuts out a page and shapes the users for display, while the other
 * returns the ids of all. The fetchAllUsers flag in the body has to agree with the route, or the
 * body is refused.
 */
import type { Context } from 'hono';

import { isInProgram } from '../buzz/audience';
import type { Records } from '../records/makeRecords';
import { UserStatus, type User } from '../records/users';
import { checkedBody, is } from '../server/checkedBody';
import { reporteesOf } from '../server/lookUps';
import { isPaging } from '../server/paging';
import { membersOf } from '../server/parsed';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';

/**
 * An empty list passes, since every holds for no elements.
 */
const isIdList = (value: unknown): value is number[] => Array.isArray(value) && value.every(is.whole);

interface FieldFilter {
  fieldId: number;
  listItemIds: number[];
}

/**
 * A filter without items would match nobody, so it is refused here. fieldType is checked too,
 * though FieldFilter leaves it out because the search doesn't read it.
 */
const isFieldFilter = (value: unknown): value is FieldFilter => {
  const { fieldId, listItemIds, fieldType } = membersOf(value);
  return is.whole(fieldId) && isIdList(listItemIds) && listItemIds.length > 0 && fieldType === 'List';
};

const isFieldFilters = (value: unknown): value is FieldFilter[] =>
  Array.isArray(value) && value.every(isFieldFilter);

interface ProgramFilter {
  userIdsToExclude: number[];
  programId: number;
}

const isProgramFilter = (value: unknown): value is ProgramFilter => {
  const { userIdsToExclude, programId } = membersOf(value);
  return isIdList(userIdsToExclude) && is.whole(programId);
};

const isWords = (value: unknown): value is string => typeof value === 'string';

/** What the organisation records about everybody, by the field's id. */
const FIELDS: Record<number, (user: User) => number> = {
  3: ({ region }) => region,
  7: ({ employeeBand }) => employeeBand,
};

/**
 * The parts are joined by spaces, so "ana ruiz" finds a first and last name together.
 */
const namesOf = ({ firstName, lastName, userName }: User) =>
  `${firstName} ${lastName} ${userName}`.toLowerCase();

async function search(c: Context<SandboxEnv>, fetchAllUsers: boolean) {
  const { records } = c.var;
  const query = await checkedBody(c, {
    excludeSelectedUsers: is.flag,
    fetchAllUsers: is.exactly(fetchAllUsers),
    fetchOnlyActiveUsers: is.flag,
    fetchUserWithValidEmailIds: is.flag,
    includeSkillScore: is.flag,
    pagingInfo: isPaging,
    restrictToMyUsers: is.flag,
    userIdsToExclude: isIdList,
    userFieldFilters: is.optional(isFieldFilters),
    searchString: is.optional(isWords),
    programLevelFilterInfo: is.optional(isProgramFilter),
  });
  const { programLevelFilterInfo: program } = query;
  const userFieldFilters = query.userFieldFilters ?? [];
  const excluded = [...query.userIdsToExclude, ...(program?.userIdsToExclude ?? [])];
  const words = (query.searchString ?? '').trim().toLowerCase();
  // Either false for no restriction or the list of reportees. An empty list is truthy, so somebody
  // without reportees finds nobody rather than everybody.
  const own = query.restrictToMyUsers && reporteesOf(c);

  // All field filters must hold, each through any of its items: region 1 or 2 and band 4, for
  // example. A field that FIELDS doesn't know counts as 0 and matches only where 0 is among the
  // items. Empty search words are part of every name and exclude nobody.
  const found = records.users.filter(
    (user) =>
      !excluded.includes(user.userId) &&
      (!own || own.includes(user)) &&
      (!query.fetchOnlyActiveUsers || user.userStatus === UserStatus.ACTIVE) &&
      (!program || isInProgram(records, user, program.programId)) &&
      userFieldFilters.every(({ fieldId, listItemIds }) =>
        listItemIds.includes(FIELDS[fieldId]?.(user) ?? 0),
      ) &&
      namesOf(user).includes(words),
  );
  return { found: byName(found), paging: query.pagingInfo };
}

const shownName = ({ firstName, userName }: User) => firstName || userName;

/**
 * Sorts a copy and leaves the given array as it was. The fixed 'en' keeps the order independent of
 * the machine's language.
 */
const byName = (users: Records['users']) =>
  [...users].sort((a, b) => shownName(a).localeCompare(shownName(b), 'en'));

export const userSearch = routeGroup();

userSearch.post('/api/user/searchUsers', async (c) => {
  const { found, paging } = await search(c, false);
  // Pages count from 1: page 3 with 20 to a page starts at 40 and stops before 60. Page 0 gives
  // the first page as well.
  const start = Math.max(0, paging.pageNumber - 1) * paging.pageSize;
  // Empty names go out as null and the status as text. The total is that of all pages.
  return c.json({
    userDetails: found
      .slice(start, start + paging.pageSize)
      .map(({ userId, firstName, lastName, userName, userImage, userStatus }) => ({
        userId,
        userFirstName: firstName || null,
        userLastName: lastName || null,
        userName,
        profilePic: userImage,
        status: String(userStatus),
      })),
    totalUserCount: found.length,
  });
});

/** Only the ids, whatever page is asked for. */
userSearch.post('/api/user/searchAllUsers', async (c) => {
  // The body must still bring valid pagingInfo, because search demands it for both routes.
  const { found } = await search(c, true);
  return c.json(found.map(({ userId }) => userId));
});
