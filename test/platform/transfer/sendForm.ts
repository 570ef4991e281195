import type { FormAnswer, FormRequest } from '@/platform/transfer/Form';
import { toPath } from '@/platform/files/fileUri';

import { disk } from '../files/files';

/**
 * A form reaches `stubServer` as JSON: each part under its name, in order, and a file as
 * `{ uri, fileName, type, content }` with what lies on the stand-in disk. Half of it is reported as sent.
 */
export const sendForm = jest.fn(async (request: FormRequest): Promise<FormAnswer> => {
  const { url, headers, parts, onProgress, signal } = request;
  const entries = parts.map((part) => [
    part.name,
    'file' in part ? { ...part.file, content: disk.get(toPath(part.file.uri)) } : part.data,
  ]);
  onProgress(50, 100);
  const body = JSON.stringify(Object.fromEntries(entries));
  const response = await fetch(url, { method: 'POST', headers, body, signal });
  return { status: response.status, responseText: await response.text() };
});
