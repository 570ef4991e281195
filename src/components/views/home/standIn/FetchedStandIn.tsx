import { useEffect, useEffectEvent, useRef } from 'react';
import type { FlatList } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import type { Load } from '@/components/lists/Loader';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import type { ProgramListProps } from '@/components/views/home/homeSlots';
import { useWidgetData } from '@/components/widgets/useWidgetData';
import { WidgetBody } from '@/components/widgets/WidgetBody';
import { WidgetMessage } from '@/components/widgets/WidgetMessage';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

import type { StandInItem } from './standInItems';
import { StandInList } from './StandInList';
import type { FirstItems } from './standInService';

const CARDS = 10;

interface Props extends ProgramListProps {
  /** Chooses the skeleton of the cards. */
  widgetKey?: string;
  load: Load<FirstItems>;
}

/** A `StandInList` that loads its items, and reports to its widget or tab as a feature's list does. */
export function FetchedStandIn({ load, horizontal, logInfo, ...props }: Props) {
  const status = useWidgetData(load, { logInfo, isEmpty: ({ items }) => items.length === 0 });
  const { data, loadingState, failure, reload } = status;
  const cards = useRef<FlatList<StandInItem>>(null);

  const report = useEffectEvent(({ count }: FirstItems) => {
    props.onRendered?.({ count, listRef: cards.current });
    props.isEmpty?.(count === 0);
  });
  useEffect(() => data && report(data), [data]);

  const items = data?.items ?? [];
  const text = CurrentLanguage.stringTemplateParser(texts().common.emptyView.noDataFound);
  const drawing = IllustrationNames.moduleCompletedVIEW;

  if (horizontal) {
    return (
      <WidgetBody
        widgetKey={props.widgetKey ?? DashboardWidgetKeys.TODO}
        status={status}
        whenEmpty={<WidgetMessage drawing={drawing} text={text} />}
      >
        <StandInList ref={cards} horizontal items={items.slice(0, CARDS)} />
      </WidgetBody>
    );
  }
  return (
    <DataFetchAndDisplayPattern
      loadingState={loadingState}
      failure={failure}
      onRetry={reload}
      showFetchingMessage={() => (
        <WidgetPlaceholder widgetKey={DashboardWidgetKeys.TODO} horizontal={false} />
      )}
      showEmptyData={() => <EmptyView isSVG icon={drawing} text={text} />}
      showData={() => <StandInList items={items} onRefresh={reload} />}
    />
  );
}
