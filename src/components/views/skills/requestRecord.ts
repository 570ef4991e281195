import { type JsonRequestOptions, RequestError, requestJson } from '@/core/http/requestJson';

/** An answer that must be a record. Any other rejects, as a failed request does. */
export async function requestRecord<Answer extends object>(url: string, options?: JsonRequestOptions) {
  const answer = await requestJson<Answer | null | undefined>(url, options);
  if (!answer || typeof answer !== 'object') throw new RequestError('unreadable');
  return answer;
}
