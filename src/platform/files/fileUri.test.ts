import { toFileUri, toPath } from './fileUri';

test.each(['/documents/My File #1?.pdf', '/documents/%2e%2e/100%'])(
  '%p is the same place as an address',
  (path) => {
    expect(toPath(new URL(toFileUri(path)).href)).toBe(path);
  },
);
