import { useEffect, useRef, useState } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import type { MySkill } from '@/components/views/skills/mySkills/MySkill';
import { AssessmentSubmittedSheet } from '@/components/views/skills/rating/AssessmentSubmittedSheet';
import { SelfRatingSheet } from '@/components/views/skills/rating/SelfRatingSheet';
import { useSkillAssessment } from '@/components/views/skills/rating/useSkillAssessment';
import { showSkillWarning } from '@/components/views/skills/showSkillWarning';
import { emptyFn } from '@/core/base/emptyFn';
import type { ScreenNavigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';

/** `rate(skill)` opens the rating sheet, and the one that confirms a saved rating follows. Draw `sheets`. */
export function useSelfRating(navigation: ScreenNavigator, onSaved: () => unknown) {
  const { competencyLevels, onGetCompetencyLevels } = useSkillAssessment();
  const [skill, setSkill] = useState<MySkill>();
  const ratingSheet = useRef<ModalHandle>(null);
  const successSheet = useRef<ModalHandle>(null);
  const isAsking = useRef(false);
  const { mySkills, common, module } = texts();

  useEffect(() => void onGetCompetencyLevels().catch(emptyFn), [onGetCompetencyLevels]);

  async function rate(chosen: MySkill) {
    if (isAsking.current) return;
    if (competencyLevels.length === 0) {
      isAsking.current = true;
      const levels = await onGetCompetencyLevels().catch(() => []);
      isAsking.current = false;
      if (!navigation.isFocused()) return;
      if (levels.length === 0) return showSkillWarning();
    }
    setSkill(chosen);
    ratingSheet.current?.open();
  }

  const sheets = (
    <>
      <SelfRatingSheet
        ref={ratingSheet}
        isSelfRating
        skill={skill}
        competencyLevels={competencyLevels}
        headingText={mySkills.selfRating}
        primaryButtonText={`${common.yesText}, ${common.submit}`}
        secondaryButtonText={mySkills.skipForNow}
        onPressSecondaryButton={() => ratingSheet.current?.close()}
        onSaveSelfRating={() => {
          successSheet.current?.open();
          onSaved();
        }}
      />
      <AssessmentSubmittedSheet
        ref={successSheet}
        info={mySkills.assessmentCompleted}
        text={mySkills.youHaveCompletedAssessment}
        buttonTitle={module.goBack}
        onPress={() => successSheet.current?.close()}
      />
    </>
  );
  return { rate, sheets };
}
