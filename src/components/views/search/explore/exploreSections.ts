import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';

interface ExploreSection {
  key: string;
  listHeading: string;
  skillName?: string;
  modules: LearnerModule[];
}

/** The recommendations, even if there are none; what is trending; then the recommendations again, by skill. */
export function exploreSections(recommended: LearnerModule[] | undefined, trending: LearnerModule[] = []) {
  const { explore, terms } = texts();
  const section = (key: string, listHeading: string, modules: LearnerModule[]): ExploreSection => ({
    key,
    listHeading,
    modules,
  });
  const skillNames = new Set(recommended?.map(({ skillName }) => skillName).filter(Boolean));
  const under = (name: string) => recommended?.filter(({ skillName }) => skillName === name) ?? [];
  // One record for a module, so that an enrolment also shows on its cards that are drawn later.
  const trendingNow = trending.map(
    (module) => recommended?.find(({ moduleId }) => moduleId === module.moduleId) ?? module,
  );

  return [
    ...(recommended ? [section('recommendation', explore.recommendedModulesText, recommended)] : []),
    ...(trending.length > 0 ? [section('trending', explore.trendingNowText, trendingNow)] : []),
    ...[...skillNames].map((name) => ({
      ...section(`skill-${name}`, terms.modules, under(name)),
      skillName: name,
    })),
  ];
}
