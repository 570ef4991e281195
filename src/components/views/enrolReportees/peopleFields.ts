import { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import { texts } from '@/language/texts';

import type { PeopleField } from './reporteeRules';

/** What the organisation shows of each person. Where it says nothing, a card would have no name on it. */
export function peopleFields(): PeopleField[] {
  const fields = (AuthenticatedUser.getUserSearchWidgetConfig() ?? []) as Partial<PeopleField>[];
  const known = fields.flatMap(({ key, name }) => (key ? { key, name: name ?? key } : []));
  const { userId, userName } = texts().peopleAnalytics;
  return known.length > 0
    ? known
    : [
        { key: 'userFullName', name: userName },
        { key: 'userName', name: userId },
      ];
}
