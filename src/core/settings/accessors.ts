import { asGetters } from '@/core/base/asGetters';

import { entitlementAccessors } from './entitlementAccessors';
import { organisationAccessors } from './organisationAccessors';

export const accessors = { ...entitlementAccessors, ...organisationAccessors };

/** The plain settings, for `core` and `language`. Screens find the same names on `ApplicationConfiguration`. */
export const settings = asGetters(accessors);
