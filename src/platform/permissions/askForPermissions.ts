import { PermissionsAndroid, type Permission } from 'react-native';

import type { PermissionAnswers } from './permissions';

export const askForPermissions = async (names: string[]): Promise<PermissionAnswers> =>
  PermissionsAndroid.requestMultiple(names as Permission[]);
