import type { MySkill } from '@/components/views/skills/mySkills/MySkill';
import { showSkillWarning } from '@/components/views/skills/showSkillWarning';
import { type CreatedAssessment, SkillService } from '@/components/views/skills/SkillService';
import type { PageMessage } from '@/components/webpage/pageMessages';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { emptyFn } from '@/core/base/emptyFn';
import { readObject } from '@/core/base/json';
import { goBack, navigateTo, type ScreenNavigator } from '@/core/navigateTo';
import { SkillAssessmentTypes } from '@/models/codes/skillCodes';
import { EvaluationCategory } from '@/models/codes/evaluationCodes';

import { adaptiveResult } from './assessmentRules';

const SELF_EVALUATION = {
  evaluationCategory: EvaluationCategory.SELF,
  showHeader: false,
  postMessageType: 'evaluation-data-response',
} as const;

/** Closes a page that the list has opened, and never the list itself. */
export const backToList = (navigation: ScreenNavigator) => () => {
  if (!navigation.isFocused()) goBack(navigation);
};

/** The growth edition's self-assessment: the level given on the page becomes the learner's. */
export function openGrowthPage(
  navigation: ScreenNavigator,
  { skillId, name }: MySkill,
  onSaved: () => unknown,
) {
  async function save(message: PageMessage) {
    const level = Number(readObject(message.evaluationData)?.currentCompetencyLevel ?? NaN);
    if (Number.isNaN(level)) throw new Error('The page has named no level');
    const answer = await SkillService.completeGrowthAssessment(level, skillId);
    if (answer) SkillService.updateSkillProgress(skillId, level).catch(emptyFn);
    onSaved();
  }

  navigateTo(navigation, 'PeopleEvaluationWebView', {
    ...SELF_EVALUATION,
    isSelfAssessmentForRADOvizuz: true,
    isRadOvizuzClient: ApplicationConfiguration.isRADOvizuzEnabled,
    skill: JSON.stringify({ skillId, skillName: name }),
    onClose: backToList(navigation),
    onEvaluationCompleted: (message) => void save(message).catch(showSkillWarning),
  });
}

/** Runs an assessment that the server has created. Its result is booked on this one, whatever was started since. */
export function openCreatedAssessment(
  navigation: ScreenNavigator,
  { skillId, name, tovrinSkillId, assessmentType }: MySkill,
  { assessmentId, assessmentConfig }: CreatedAssessment,
  onCompleted: (skillId: number, answer: string) => unknown,
) {
  function complete(assessmentResult: { score?: number }) {
    SkillService.completeSkillAssesment({ assessmentResult }, skillId, assessmentId)
      .then((answer) => onCompleted(skillId, answer))
      .catch(showSkillWarning);
  }

  if (assessmentType === SkillAssessmentTypes.ADAPTIVE_ASSESSMENT) {
    navigateTo(navigation, 'AdaptiveAssesmentWebView', {
      showHeader: true,
      headerTitle: name,
      tovrinSkillId,
      onClose: backToList(navigation),
      onAssessmentCompleted: (message) => complete(adaptiveResult(message, tovrinSkillId)),
    });
  } else if (assessmentType === SkillAssessmentTypes.EVALUATION) {
    const config = readObject(assessmentConfig);
    const [evaluationId, evaluationRunId] = [Number(config?.evaluationId), Number(config?.evaluationRunId)];
    if (!evaluationId || !evaluationRunId) return showSkillWarning();
    navigateTo(navigation, 'PeopleEvaluationWebView', {
      ...SELF_EVALUATION,
      evaluationId,
      evaluationRunId,
      onClose: emptyFn,
      onEvaluationCompleted: () => complete({}),
    });
  }
}
