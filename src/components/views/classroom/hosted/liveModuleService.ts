import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { requestJson } from '@/core/http/requestJson';
import type { ModuleDescription } from '@/models/module/moduleRoutes';

/** Counts the learner as present, and asks for the address of the class. It is empty when there is no class to join. */
export async function joinLiveModule({ moduleId, lessonId }: ModuleDescription, signal: AbortSignal) {
  const isSchool = !!AppConfig.getAppUser()?.isK12Segment();
  const id = encodeURIComponent(String(isSchool ? lessonId : moduleId));
  const [attendance, address] = isSchool
    ? [`lessonplanning/joinClass/${id}`, `lessonplanning/getLiveClassJoiningDetails/${id}/false`]
    : [`module/joinLiveModule/${id}`, `module/getJoinUrlByModuleId?moduleId=${id}`];

  requestJson(AppConfig.getApiUrl(`api/${attendance}`)).catch(emptyFn);
  const answer = await requestJson<{ liveClassUrl?: string | null } | null | undefined>(
    AppConfig.getApiUrl(`api/${address}`),
    { signal },
  );
  return answer?.liveClassUrl ?? '';
}
