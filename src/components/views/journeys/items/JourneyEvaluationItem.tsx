import type { ScreenNavigator } from '@/core/navigateTo';
import { memo } from 'react';

import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import type { DateValue } from '@/core/base/dates';
import { JourneyCompletionStatus } from '@/models/codes/journeyStatus';
import { getEvaluationCompletionStatus } from '@/models/journey/evaluationProgress';
import type { JourneyEvaluation } from '@/models/journey/JourneyJson';

import { JourneyEvaluationCard } from './JourneyEvaluationCard';
import { pathStateOf } from './JourneyLearningItemRow';
import { PathRow } from './PathRow';

interface Props {
  item: JourneyEvaluation;
  navigation: ScreenNavigator;
  isFirst?: boolean;
  isLocked?: boolean;
  /** In a journey by date: when the item opens. */
  launchDate?: DateValue;
}

/** A survey or a 360-degree evaluation on a journey's path. */
export const JourneyEvaluationItem = memo(function JourneyEvaluationItem({
  item,
  navigation,
  isFirst,
  isLocked = false,
  launchDate,
}: Props) {
  const status = getEvaluationCompletionStatus(item.userCompletion);
  const progress = {
    isCompleted: status === JourneyCompletionStatus.COMPLETED,
    isInProgress: status === JourneyCompletionStatus.IN_PROGRESS,
  };
  return (
    <PathRow
      state={pathStateOf(progress)}
      isFirst={isFirst}
      launchDate={launchDate}
      headHeight={Layout.FEEDBACK_FIRST_ROW_HEIGHT}
    >
      <JourneyEvaluationCard item={item} navigation={navigation} isLocked={isLocked} {...progress} />
    </PathRow>
  );
});
