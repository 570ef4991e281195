import { toFileUri } from '@/platform/files/fileUri';

import type { AppendFile } from './Form';

/** The native side reads the file as it sends it. Android refuses a part without a type. */
export const appendFile: AppendFile = async (form, name, { uri, fileName, type }) => {
  const part = { uri: toFileUri(uri), name: fileName, type: type || 'application/octet-stream' };
  form.append(name, part as unknown as Blob);
};
