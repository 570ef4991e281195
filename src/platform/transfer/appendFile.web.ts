import { blobOf } from '@/platform/files/files.web';

import type { AppendFile } from './Form';

export const appendFile: AppendFile = async (form, name, { uri, fileName, type }) =>
  form.append(name, new Blob([await blobOf(uri)], { type }), fileName);
