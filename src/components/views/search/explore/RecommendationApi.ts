import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { isObject, objectsIn } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { requestList } from '@/core/http/requestList';
import type { ArtifactJson } from '@/models/artifact/Artifact';
import { RecommendationCategory as Category } from '@/models/codes/recommendationCategory';
import { LearnerModule, type LearnerModuleJson } from '@/models/module/LearnerModule';
import type { Sent } from '@/models/module/ModuleJson';
import { getAllProviders } from '@/models/partners/getAllProviders';

/** Similar interests have no path: that category is never offered. */
export const RecommendationCategoryApiUrl: Readonly<Record<number, string>> = {
  [Category.BASED_ON_YOUR_SEARCH]: 'api/learner/getRecommendationBasedOnRecentSearch',
  [Category.BASED_ON_YOUR_LIKES]: 'api/learner/getRecommendationBasedOnTopicsLiked',
  [Category.BASED_ON_UDF]: 'api/learner/getRecommendationBasedOnUDFForLearner',
  [Category.BASED_ON_SKILLS]: 'api/learner/getRecommendationBasedOnUserSkills',
  [Category.BASED_ON_NEWLY_ADDED_TO_SKILLS]: 'api/learner/getRecommendationBasedOnNewlyAddedToSkills',
  [Category.BASED_ON_MANAGER_LIKES]: 'api/learner/getRecommendationBasedOnManagerContent',
  [Category.BASED_ON_YOUR_SKILL_GAP]: 'api/learner/recommendations/skill-gap',
};

export interface ModulesToExplore {
  modules: LearnerModuleJson[];
  artefacts: ArtifactJson[];
  /** Only the skill gap says. */
  isSkillAssessmentTaken?: boolean | null;
}

type RecommendationAnswer = Sent<ModulesToExplore & { learningItems: { id: number | string }[] }>;

export type LearningPartner = Sent<{
  partnerId: number;
  imageUrl: string;
  partnerCaption: string;
  moduleCount: number;
  partnerKeyword: string;
}>;

/** An answer may hold more records than it recommends. Its ids are numbers or texts. */
function getModulesToExplore(answer: RecommendationAnswer): ModulesToExplore {
  const recommended = new Set(objectsIn(answer.learningItems).map(({ id }) => String(id)));
  return {
    modules: objectsIn(answer.modules).filter(({ moduleId }) => recommended.has(String(moduleId))),
    artefacts: objectsIn(answer.artefacts).filter(({ id }) => recommended.has(String(id))),
    isSkillAssessmentTaken: answer.isSkillAssessmentTaken,
  };
}

async function requestRecord<Answer extends object>(url: string, signal: AbortSignal) {
  const answer = await requestJson<Answer>(url, { signal });
  if (!isObject(answer)) throw new RequestError('unreadable');
  return answer;
}

export const trendingModulesUrl = () => AppConfig.getApiUrl('api/module/getTrendingModules');

export const RecommendationApi = {
  /** Every category answers in the same form. */
  retrieveRecommendation: (url: string, signal: AbortSignal) =>
    requestRecord<RecommendationAnswer>(url, signal).then(getModulesToExplore),

  /** Whether the learner's manager learns too, and so may have liked something. */
  retrieveRecommendationBasedOnManagerLikes: (signal: AbortSignal) =>
    requestJson(AppConfig.getApiUrl('api/learner/checkIfManagerHasLearnerContext'), { signal }).then(Boolean),

  /** As the server ranks them. Without the partner list their cards only lack a logo. */
  async retrieveTrendingModules(signal: AbortSignal) {
    const records = await requestList<LearnerModuleJson>(trendingModulesUrl(), { signal });
    await getAllProviders().catch(emptyFn);
    return records.map((record) => new LearnerModule(record));
  },

  async retrieveRecommendedModules(signal: AbortSignal) {
    const url = AppConfig.getApiUrl('api/module/getModulesForExploration/-1/20');
    const answer = await requestRecord<{ recommendedModules?: LearnerModuleJson[] }>(url, signal);
    return objectsIn(answer.recommendedModules);
  },

  retrieveLearningPartnersOperation: (signal: AbortSignal) =>
    requestJson<LearningPartner[]>(AppConfig.getApiUrl('api/analytics/getLearningPartners'), { signal }).then(
      objectsIn,
    ),
};
