import type { Ref } from 'react';

import { InfoPopup, type InfoPopupHandle } from '@/components/dialogs/InfoPopup';
import { AppConfig } from '@/core/AppConfig';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** For an assessment that an outside provider holds on the web. */
export function AssessmentNotAvailablePopup({ ref }: { ref: Ref<InfoPopupHandle> }) {
  const { mySkills, common } = texts();
  const userName = AppConfig.getAppUser()?.userName ?? '';
  return (
    <InfoPopup
      ref={ref}
      textHeading={stringTemplateParser(mySkills.titleAssessmentNotAvailable, { userName })}
      svg={IllustrationNames.noAssessment}
      textTitle1={mySkills.textAssessmentNotAvailable}
      textTitle2={mySkills.loginOnWeb}
      buttonTitle={common.okayText}
    />
  );
}
