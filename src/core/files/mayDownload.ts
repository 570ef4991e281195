import { Permissions } from '@/platform/permissions/permissions';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

/** Asks for Android's permission to store a download. iOS needs none. */
export const mayDownload = () =>
  new Promise<boolean>((resolve) =>
    Permissions.requestPermissionForFileDownload((answers) =>
      resolve(PlatformUtils.isiOS() || !Permissions.isPermissionsDenied(answers)),
    ),
  );
