import type { ScreenNavigator } from '@/core/navigateTo';
import { memo } from 'react';

import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import type { PathState } from '@/components/views/journeys/path/PathMark';
import type { DateValue } from '@/core/base/dates';
import { getModuleStatus, type ItemProgress } from '@/models/journey/getModuleStatus';
import type { Journey } from '@/models/journey/Journey';
import type { JourneyLearningItem } from '@/models/journey/JourneyLearningItem';
import type { JourneyModule } from '@/models/journey/JourneyModule';

import { JourneyLearningItemCard } from './JourneyLearningItemCard';
import { PathRow } from './PathRow';

export interface JourneyLearningItemRowProps {
  item: JourneyModule | JourneyLearningItem;
  navigation: ScreenNavigator;
  isFirst?: boolean;
  /** The standard journey around the item; none for an adaptive one, whose cards look and open differently. */
  journey?: Journey;
  isLocked?: boolean;
  /** In a journey by date: when the item opens. */
  launchDate?: DateValue;
}

/** A module, an artifact or a training on a journey's path. */
export const JourneyLearningItemRow = memo(function JourneyLearningItemRow({
  isFirst,
  launchDate,
  ...card
}: JourneyLearningItemRowProps) {
  return (
    <PathRow
      state={pathStateOf(getModuleStatus(card.item, !!card.journey))}
      isFirst={isFirst}
      launchDate={launchDate}
      headHeight={
        card.journey ? Layout.STANDARD_JOURNEY_MODULE_FIRST_ROW_HEIGHT : Layout.MODULE_FIRST_ROW_HEIGHT
      }
    >
      <JourneyLearningItemCard {...card} />
    </PathRow>
  );
});

export function pathStateOf({
  isCompleted,
  isInProgress,
}: Pick<ItemProgress, 'isCompleted' | 'isInProgress'>) {
  if (isCompleted) return 'completed';
  return (isInProgress ? 'inProgress' : 'notStarted') satisfies PathState;
}
