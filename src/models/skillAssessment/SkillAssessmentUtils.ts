import { SkillAssessmentProviderType } from '@/models/codes/skillAssessmentCodes';

import * as ratingRules from './ratingRules';
import * as requestLists from './requestLists';

/** What the screens for self-ratings, managers' ratings and assessment requests share. */
export const SkillAssessmentUtils = {
  SkillAssessmentProviderType,
  ...ratingRules,
  ...requestLists,
};
