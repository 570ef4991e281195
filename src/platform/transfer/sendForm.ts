import { Platform } from 'react-native';

import { appendFile } from './appendFile';
import type { FormAnswer, FormRequest } from './Form';

/**
 * Posts a multipart form, and rejects when no answer arrives. Not through `fetch`, which reports no sent
 * bytes, and on phones holds every file in memory.
 */
export async function sendForm({ url, headers, parts, onProgress, signal }: FormRequest) {
  const form = new FormData();
  for (const part of parts) {
    if ('file' in part) await appendFile(form, part.name, part.file);
    else form.append(part.name, part.data);
  }

  return new Promise<FormAnswer>((resolve, reject) => {
    const fail = () => reject(new Error('The form got no answer.'));
    if (signal.aborted) return fail();

    const request = new XMLHttpRequest();
    request.open('POST', url);
    for (const [name, value] of Object.entries(headers)) {
      if (maySet(name)) request.setRequestHeader(name, value);
    }
    request.upload.onprogress = ({ loaded, total }) => onProgress(loaded, total);
    request.onload = () => resolve({ status: request.status, responseText: request.responseText });
    request.onerror = request.onabort = request.ontimeout = fail;
    signal.addEventListener('abort', () => request.abort());
    request.send(form);
  });
}

/** The content type must hold the form's boundary; and a browser logs an error for a user agent. */
const maySet = (header: string) =>
  !/^content-type$/i.test(header) && !(Platform.OS === 'web' && /^user-agent$/i.test(header));
