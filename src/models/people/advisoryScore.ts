import { type JsonObject, objectsIn } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';
import { buildSettings } from '@/core/state/buildSettings';

/** A person's row in the HR service of one client. Its numbers may come as texts. */
export interface AdvisoryScore extends JsonObject {
  AdvisoryScore?: number | string | null;
  LQScore?: number | string | null;
}

/** The service takes the user name in a header, or after this address. */
export const advisoryScoreUrl = () =>
  `${buildSettings.HR_SERVICE_URL ?? ''}advisory_api/GetAdvisoryUploadScore/`;

/** Undefined for a person whom the service doesn't know. */
export async function getAdvisoryScore(userName: string): Promise<AdvisoryScore | undefined> {
  const rows = await requestJson<AdvisoryScore[]>(advisoryScoreUrl(), {
    headers: [{ name: 'EmployeeCode', value: userName }],
    // The service isn't the organisation's server.
    isAnonymous: true,
    suppressEvents: true,
  });
  return objectsIn(rows)[0];
}
