import { Platform, type TurboModule, TurboModuleRegistry } from 'react-native';

import { toFileUri } from './fileUri';

/** The document viewer's library brings what neither the file system's nor the database's has. */
interface FileLibrary extends TurboModule {
  excludeFromBackupKey(url: string): Promise<unknown>;
}

/**
 * For a folder whose content can be fetched again, with all that will ever lie in it. It must exist. Android's backups
 * are off for the whole app. Never rejects.
 */
export async function keepOutOfBackups(folder: string) {
  if (Platform.OS !== 'ios') return;
  await TurboModuleRegistry.get<FileLibrary>('ReactNativeBlobUtil')
    ?.excludeFromBackupKey(toFileUri(folder))
    .catch(() => {});
}
