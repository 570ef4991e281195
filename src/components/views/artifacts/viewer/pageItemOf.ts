import { AppConfig } from '@/core/AppConfig';
import { moment } from '@/core/base/dates';
import type { Artifact } from '@/models/artifact/Artifact';

/** What the article page draws. */
export function pageItemOf(artifact: Artifact) {
  const published = moment(artifact.publishedOn ?? null);
  return {
    ...artifact.toJSON(),
    moduleData: artifact.moduleData,
    title: artifact.name,
    publishedOn: published.isValid() ? published.format('MMM Do, YYYY') : '',
    // The page's name for it: these are words.
    durationInSeconds: AppConfig.getSecondsInHrsFormat(artifact.getArtifactDurationInSeconds()),
  };
}
