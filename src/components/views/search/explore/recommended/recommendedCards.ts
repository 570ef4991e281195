import type { ModulesToExplore } from '@/components/views/search/explore/RecommendationApi';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { shuffled } from '@/core/base/shuffled';
import { Artifact } from '@/models/artifact/Artifact';
import { LearnerModule } from '@/models/module/LearnerModule';

/** The modules in a new order each time, with the artifacts between them where the organisation has any. */
export function recommendedCards({ modules, artefacts }: ModulesToExplore): LearnerModule[] {
  return getCombineRecommendedWithArtifactModules(
    shuffled(modules).map((record) => new LearnerModule(record)),
    ApplicationConfiguration.isArtifactModuleConfigEnable ? artefacts.map((each) => new Artifact(each)) : [],
  );
}

/** One module, two artifacts, one module, and so on. When one kind runs out, the other goes on alone. */
export function getCombineRecommendedWithArtifactModules<Card>(modules: Card[], artefacts: Card[]) {
  return [
    ...modules.flatMap((module, index) => [module, ...artefacts.slice(2 * index, 2 * index + 2)]),
    ...artefacts.slice(2 * modules.length),
  ];
}
