import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson } from '@/core/http/requestJson';

interface LiveModuleInfo {
  moduleMeta?: { surveyId?: unknown; isRecordingAvailable?: boolean } | null;
  isSurveyAnswered?: boolean;
}

/** What the screen of a live module must know before it opens. */
export async function fetchLiveModuleInfo(moduleId: number) {
  const path = `api/module/getTovrinLiveV2BasicModuleInfo?moduleId=${moduleId}&forTrainer=false`;
  const info = await requestJson<LiveModuleInfo | null>(AppConfig.getApiUrl(path));
  if (!info) throw new RequestError('unreadable');
  return info;
}
