import { useRef, useState } from 'react';

import { showSkillWarning } from '@/components/views/skills/showSkillWarning';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { ifInFront, navigateTo } from '@/core/navigateTo';
import type { ScreenProps } from '@/navigation/slots';

import { type ReporteeAssessmentRequest, ReporteeSkillAssessments } from './ReporteeSkillAssessments';

/** Opens a request with its skills. Only the last one that was pressed counts, whichever answer comes first. */
export function useRequestOpening(navigation: ScreenProps<'SkillAssessmentRequestView'>['navigation']) {
  const [openingId, setOpeningId] = useState<ReporteeAssessmentRequest['id']>();
  const lastPress = useRef<AbortController>(undefined);

  const open = useLatestCallback(async (request: ReporteeAssessmentRequest) => {
    const { id, skillAssessmentGroupId, reporteeDisplayName } = request;
    lastPress.current?.abort();
    const press = (lastPress.current = new AbortController());
    setOpeningId(id);
    const skills = await ReporteeSkillAssessments.getManagerRatingForReportee(
      skillAssessmentGroupId,
      press.signal,
    ).catch(() => undefined);
    if (press.signal.aborted) return;

    setOpeningId(undefined);
    if (!skills) return showSkillWarning();
    if (skills.length === 0) return;
    navigateTo(ifInFront(navigation), 'SkillRatingListView', {
      allAssessmentSkills: skills,
      isManagerView: true,
      headerTitle: reporteeDisplayName ?? '',
      skillAssessmentGroupId,
    });
  });

  return { openingId, open };
}
