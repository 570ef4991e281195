import { useState } from 'react';

import { CardRow, useCardRow } from '@/components/widgets/CardRow';
import { useWidgetData } from '@/components/widgets/useWidgetData';
import { hasNothingToShow, WidgetBody } from '@/components/widgets/WidgetBody';
import { WidgetFrame } from '@/components/widgets/WidgetFrame';
import type { DashboardWidgetProps } from '@/navigation/slots';

import { ALL_COLLECTIONS, CollectionFilter, getFilteredLearningList } from './CollectionFilter';
import { type CourseCollection, fetchHodalexLearningList, userCollectionsUrl } from './collectionService';
import { CourseCollectionItem } from './CourseCollectionItem';

export function CourseCollectionWidget(widget: DashboardWidgetProps) {
  const fetched = useWidgetData(fetchHodalexLearningList, {
    logInfo: widget.logInfo,
    serviceUrl: userCollectionsUrl(),
  });
  const [filter, setFilter] = useState(ALL_COLLECTIONS);
  const { row, scrollToStart } = useCardRow<CourseCollection>();
  if (hasNothingToShow(fetched)) return null;

  const collections = fetched.data ?? [];
  return (
    <WidgetFrame widget={widget} onTitlePress={scrollToStart}>
      <WidgetBody widgetKey={widget.widgetKey} status={fetched}>
        <CollectionFilter
          collections={collections}
          filter={filter}
          onFilterChange={(chosen) => {
            setFilter(chosen);
            scrollToStart();
          }}
        />
        <CardRow
          ref={row}
          data={getFilteredLearningList(collections, filter)}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <CourseCollectionItem learner={item} navigation={widget.navigation} />}
        />
      </WidgetBody>
    </WidgetFrame>
  );
}
