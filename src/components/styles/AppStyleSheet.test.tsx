import { Platform } from 'react-native';

import { AppStyleSheet } from './AppStyleSheet';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['ios', { both: { color: 'red', margin: 4 }, iosOnly: { padding: 8 } }],
  ['android', { both: { color: 'blue', margin: 4 }, iosOnly: {} }],
  ['web', { both: { color: 'blue', margin: 4 }, iosOnly: {} }],
] as const)('on %s the own member is laid over the common style', (system, expected) => {
  jest.replaceProperty(Platform, 'OS', system);
  const sheet = AppStyleSheet.create({
    both: { android: { color: 'blue' }, color: 'red', margin: 4 },
    iosOnly: { ios: { padding: 8 } },
  });
  expect(sheet).toEqual(expected);
});
