import { PermissionsAndroid, type Permission } from 'react-native';

import { startUncovered } from '@/platform/app/startCover';

import type { PermissionAnswers } from './permissions';

export async function askForPermissions(names: string[]): Promise<PermissionAnswers> {
  const permissions = names as Permission[];
  const areGranted = await Promise.all(permissions.map((name) => PermissionsAndroid.check(name)));
  // Only then is there a question to show.
  if (areGranted.includes(false)) await startUncovered();
  return PermissionsAndroid.requestMultiple(permissions);
}
