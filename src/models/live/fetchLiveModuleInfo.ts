import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson } from '@/core/http/requestJson';

interface LiveModuleInfo {
  moduleMeta?: { surveyId?: unknown; isRecordingAvailable?: boolean } | null;
  isSurveyAnswered?: boolean;
}

/**
 * What the screen of a live module must know before it opens. A school's class is entered by its lesson, so there a
 * server that has no such module keeps nobody out: only the survey at the end is missing.
 */
export async function fetchLiveModuleInfo(moduleId: number): Promise<LiveModuleInfo> {
  const path = `api/module/getTovrinLiveV2BasicModuleInfo?moduleId=${moduleId}&forTrainer=false`;
  try {
    const info = await requestJson<LiveModuleInfo | null>(AppConfig.getApiUrl(path));
    if (!info) throw new RequestError('unreadable', { status: 200 });
    return info;
  } catch (error) {
    const isAnswered = error instanceof RequestError && error.status > 0;
    if (isAnswered && AppConfig.getAppUser()?.isK12Segment()) return {};
    throw error;
  }
}
