import type { PageMessage } from '@/components/webpage/pageMessages';
import { objectsIn, readObject } from '@/core/base/json';
import { SkillAssessmentTypes as Types, SkillOriginTypes } from '@/models/codes/skillCodes';
import type { SkillJson } from '@/models/skill/Skill';

type AssessmentType = SkillJson['assessmentType'];

const OUTSIDE_PROVIDERS: AssessmentType[] = [
  Types.IMOCHA,
  Types.MERCER_METTL,
  Types.HACKEREARTH,
  Types.CODERBYTE,
];
const ASKED_ON_A_PAGE: AssessmentType[] = [Types.ADAPTIVE_ASSESSMENT, Types.EVALUATION, Types.QUIZ];

/** False for the providers whose assessments can only be taken on the web. */
export const checkEvaluationAvailability = (type: AssessmentType) => !OUTSIDE_PROVIDERS.includes(type);

export type GrowthAssessment = 'page' | 'pendingList' | 'selfRating' | 'notAvailable';

/** Where the growth edition's link leads; for a skill that came in another way, nowhere. */
export function growthAssessmentOf({
  assessmentType,
  enrollmentType,
}: SkillJson): GrowthAssessment | undefined {
  if (ASKED_ON_A_PAGE.includes(assessmentType)) return 'page';
  if (enrollmentType === SkillOriginTypes.ROLE_BASED_SKILL) return 'pendingList';
  if (enrollmentType !== SkillOriginTypes.INTEREST_BASED_SKILL) return undefined;
  return checkEvaluationAvailability(assessmentType) ? 'selfRating' : 'notAvailable';
}

/** What is booked for the adaptive page's message. A skill that it doesn't list counts as 0. */
export function adaptiveResult(message: PageMessage, tovrinSkillId: SkillJson['tovrinSkillId']) {
  if (message.isErrorOccurred === true) return {};
  const scores = objectsIn(readObject(message.data)?.assessmentScores as SkillScoreEntry[] | undefined);
  // The page has the id from its address, and may hand it back as a text.
  const entry = scores.find((each) => String(each.tovrinSkillId) === String(tovrinSkillId));
  return { score: Number(entry?.skillScore) || 0 };
}

interface SkillScoreEntry {
  tovrinSkillId?: unknown;
  skillScore?: unknown;
}
