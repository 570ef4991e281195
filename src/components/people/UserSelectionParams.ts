import type { ReactNode } from 'react';

import type { Navigator } from '@/core/navigateTo';
import type { FoundUser } from '@/models/people/UserSearchApi';

/**
 * A caller's own kind of list. Fields that it adds come back to its functions.
 * Methods, so that they may take the caller's own kind of user and list.
 */
export interface CustomUsersList {
  /** In place of the usual search. "Select All" never uses it. */
  apiUrl?: string;
  /** Laid over the usual fields of the request. */
  apiParams?: object;
  /** What is shown of the users loaded so far. */
  filterUsersList?(users: readonly FoundUser[], list: CustomUsersList): readonly FoundUser[];
  /** Under the user's name. */
  extraInfoRenderer?(user: FoundUser): ReactNode;
  /** The list is only for reading. */
  disableUserOnPress?: boolean;
  hideSecondaryInfo?: boolean;
}

/** The picker never closes itself: its caller does, with the navigation that it gets. */
export interface UserSelectionParams {
  title?: string;
  restrictToMyUsers?: boolean;
  customUsersList?: CustomUsersList;

  // One user
  onUserSelection?: (user: FoundUser, navigation: Navigator) => void;

  // Several
  multiUserSelection?: boolean;
  /** Ids that are chosen already. */
  selectedUsers?: readonly number[];
  maxCountForUserSelection?: number;
  getSelectedUsers?: (userIds: number[], navigation: Navigator, list: CustomUsersList) => void;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    UserSelectionList: UserSelectionParams | undefined;
  }
}
