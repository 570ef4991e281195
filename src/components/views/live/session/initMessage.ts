import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';
import { getDeviceId } from '@/platform/device/deviceId';

export interface SessionEntry {
  /** What the server gave for joining. The page knows what it means. */
  pondrelToken: string;
  /** The learner's own fields, for the page. */
  userUdfFields?: unknown;
  moduleId?: number | null;
  surveyId?: number | string | null;
  isSurveyAnswered?: boolean | null;
}

// The class waits for the survey's address, so it can't wait long.
const SURVEY_TIMEOUT_MS = 10_000;

/** The message with which the page begins the session. It goes without the survey when that can't be had. */
export async function initMessage({
  pondrelToken,
  userUdfFields,
  moduleId,
  surveyId,
  isSurveyAnswered,
}: SessionEntry) {
  const type = 'pondrel_init';
  const externalData = userUdfFields ?? null;
  const [deviceId, surveyUrl] = await Promise.all([
    getDeviceId().catch(() => ''),
    moduleId && surveyId ? fetchSurveyUrl(moduleId, surveyId).catch(() => undefined) : undefined,
  ]);
  return surveyUrl
    ? { type, pondrelToken, surveyId, externalData, surveyUrl, isSurveyAnswered, deviceId }
    : { type, pondrelToken, deviceId, externalData };
}

async function fetchSurveyUrl(moduleId: number, surveyId: number | string) {
  const path = `api/module/getZudozozoSurveyTemplate/${moduleId}/${encodeURIComponent(surveyId)}`;
  const templates = await requestJson<{ previewUrl?: string }[] | undefined>(AppConfig.getApiUrl(path), {
    timeout: SURVEY_TIMEOUT_MS,
    suppressEvents: true,
  });
  return templates?.[0]?.previewUrl;
}
