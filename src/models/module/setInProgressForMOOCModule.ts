import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';

/** Marks a partner's course as started. Rejects with false unless the server confirms it. */
export async function setInProgressForMOOCModule(moduleId: number | string): Promise<true> {
  const path = `api/myJourney/updateCompletionProgress?moduleId=${encodeURIComponent(moduleId)}`;
  const answer = await requestJson(AppConfig.getApiUrl(path), { isChange: true }).catch(() => false);
  return answer === true || Promise.reject(false);
}
