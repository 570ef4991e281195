import { PermissionsAndroid, type Permission } from 'react-native';

import { startUncovered } from '@/platform/app/startCover';

import type { PermissionAnswers } from './permissions';

/** The system's own pickers hand over what somebody chooses. These permissions are for galleries, and not declared. */
const isForGalleries = (name: string) => name.startsWith('android.permission.READ_MEDIA_');

export async function askForPermissions(names: string[]): Promise<PermissionAnswers> {
  const permissions = names.filter((name) => !isForGalleries(name)) as Permission[];
  const areGranted = await Promise.all(permissions.map((name) => PermissionsAndroid.check(name)));
  // Only then is there a question to show.
  if (areGranted.includes(false)) await startUncovered();
  const free = names.filter(isForGalleries).map((name) => [name, 'granted']);
  return { ...Object.fromEntries(free), ...(await PermissionsAndroid.requestMultiple(permissions)) };
}
