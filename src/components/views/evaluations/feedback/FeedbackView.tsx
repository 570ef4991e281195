import { useState } from 'react';

import { EmptyView } from '@/components/lists/EmptyView';
import { StatusTabs } from '@/components/views/evaluations/StatusTabs';
import { EvaluationTypes } from '@/models/codes/evaluationCodes';
import { AssessmentState } from '@/models/codes/skillCodes';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';
import type { ScreenProps } from '@/navigation/slots';

import { FeedbackListTab } from './FeedbackListTab';

const nameOf = (category: number | null | undefined) => `FeedbackListTab_${category}`;

/** The 360-degree feedback that the user gives, with a tab for each side that has something pending. */
export function FeedbackView({ navigation, route }: ScreenProps<'FeedbackView'>) {
  const { evaluation, evaluationGroups = [] } = route.params ?? {};
  const [status, setStatus] = useState<number>(AssessmentState.PENDING);
  const tabs = evaluationGroups
    .filter(({ evaluationType }) => evaluationType === EvaluationTypes.FEEDBACK_360_DEGREE)
    .map(({ evaluationType, evaluationCategory }) => ({
      name: nameOf(evaluationCategory),
      title: EvaluationHelper.getEvaluationCategoryText(evaluationCategory, evaluationType),
      content: () => (
        <FeedbackListTab navigation={navigation} category={evaluationCategory ?? 0} status={status} />
      ),
    }));

  if (tabs.length === 0) return <EmptyView />;
  return (
    <StatusTabs
      tabs={tabs}
      firstTab={nameOf(evaluation?.evaluationCategory)}
      statuses={EvaluationHelper.evaluationStatusDropDownOptions()}
      statusId={status}
      onChooseStatus={({ id }) => setStatus(id)}
    />
  );
}
