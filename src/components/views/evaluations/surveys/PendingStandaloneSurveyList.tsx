import { useMemo } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { outlines } from '@/components/skeletons/outlines';
import { openEvaluation } from '@/components/views/evaluations/openEvaluation';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { EventBus } from '@/core/state/EventBus';
import type { PendingEvaluation } from '@/models/evaluation/myEvaluations';
import type { DeclaredPieces } from '@/navigation/slots';

import { PendingSurveyRow } from './PendingSurveyRow';
import { inFirstOrder, surveyKey } from './surveyRules';

/** The surveys of home's pop-up, which asks for them anew when the learner is back. */
export function PendingStandaloneSurveyList({
  standaloneSurveys,
  navigation,
  isFromModal,
  onPressTakeSurvey,
}: DeclaredPieces['PendingStandaloneSurveyList']) {
  const surveys = useMemo(() => inFirstOrder(standaloneSurveys), [standaloneSurveys]);

  const open = useLatestCallback((survey: PendingEvaluation) => {
    onPressTakeSurvey();
    openEvaluation(navigation, survey, () => EventBus.fire('completedStandaloneSurvey:refresh'));
  });

  return (
    <PagedList
      data={surveys}
      keyOf={surveyKey}
      renderItem={(survey) => <PendingSurveyRow survey={survey} isFromModal={isFromModal} onOpen={open} />}
      contentContainerStyle={outlines.list}
    />
  );
}
