import { ModuleFilterHelper } from '@/components/filters/ModuleFilterHelper';
import { objectsIn } from '@/core/base/json';
import { Artifact } from '@/models/artifact/Artifact';

import { filterKeys } from './artifactFacets';
import { type ArtifactSearchAnswer, getEnrolledArtifacts } from './SearchApi';

/** All artifacts of a skill that the learner is enrolled in, with facets that are built from them. */
export async function fetchArtefactForSkill(
  skillId: number | string,
  signal?: AbortSignal,
): Promise<ArtifactSearchAnswer> {
  const answer = await getEnrolledArtifacts(skillId, signal);
  const artifacts = objectsIn(answer.results).map((record) => new Artifact(record));
  const filterFacets = ModuleFilterHelper.getFilterOptionsFromModules(artifacts, filterKeys).map(
    (category) => ({ ...category, fieldName: category.key ?? '' }),
  );
  return { ...answer, filterFacets };
}
