import { signIn } from '@test/signIn';

import { RouteNames } from '@/core/tables/routeNames';

import { listForScreenshots } from './listForScreenshots';

const login = ['LoginView'];
const others = Object.values(RouteNames).filter((route) => route !== 'LoginView');

test.each([
  [
    { unlocked: login, locked: login },
    { unlocked: login, locked: others },
  ],
  [
    { unlocked: [], locked: login },
    { unlocked: others, locked: login },
  ],
  [{ unlocked: null }, { unlocked: [], locked: [] }],
])('every screen that %j does not name goes on the other list', (stored, expected) => {
  signIn({ appEntitlements: { listForScreenshots: stored } });
  expect(listForScreenshots()).toEqual(expected);
});
