import type { PermissionAnswers } from '../../../src/platform/permissions/permissions';

/** The user grants everything until a test says otherwise. */
export const askForPermissions = jest.fn(async (names: string[]): Promise<PermissionAnswers> =>
  Object.fromEntries(names.map((name) => [name, 'granted'])),
);
