import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';

import { Artifact, type ArtifactJson } from './Artifact';

const LIMIT = 25;

/** The articles, videos and podcasts that the learner has begun. */
export async function retrieveContinueLearningModules(signal?: AbortSignal) {
  const url = AppConfig.getApiUrl(`api/artifacts/inprogress?limit=${LIMIT}&skip=0&getTotalCount=true`);
  const answer = await requestJson<{ results?: ArtifactJson[] } | undefined>(url, { signal });
  return objectsIn(answer?.results)
    .slice(0, LIMIT)
    .map((record) => new Artifact(record));
}
