import { type Ref, useEffect, useRef, useState } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppTwoLevelFilters } from '@/components/filters/AppTwoLevelFilters';
import { useDelayedCall } from '@/components/timers/useDelayedCall';
import { services } from '@/core/services';
import { texts } from '@/language/texts';

import { getSelectedFacetsFromFilters, type SearchCategory, type SelectedFacet } from './facets';

interface SearchFilterSheetProps {
  /** The host opens the sheet, and closes it in `onCancel` and `onApply`. */
  ref: Ref<ModalHandle>;
  /** Keep the list in state. */
  filterCategories: readonly SearchCategory[];
  filterCount: number;
  onCancel: () => void;
  onApply: (categories: SearchCategory[]) => void;
  /** Asks for the categories, with their counts, that these filters would leave. */
  onTriggerOfDebounce: (updatedFacets: SelectedFacet[], signal: AbortSignal) => Promise<SearchCategory[]>;
}

const QUIET_MS = 500;

/** The filter sheet whose counts follow what the learner ticks. */
export function SearchFilterSheet({ ref, ...props }: SearchFilterSheetProps) {
  const fromHost = { categories: props.filterCategories, filterCount: props.filterCount };
  // From the first tick on the sheet goes its own way: a page that arrives behind it would wipe the ticks.
  const [own, setOwn] = useState<typeof fromHost>();
  const [isLoading, setIsLoading] = useState(false);
  const request = useRef<AbortController>(undefined);
  useEffect(() => () => request.current?.abort(), []);

  const refresh = useDelayedCall(async (ticked: SearchCategory[]) => {
    const { signal } = (request.current = new AbortController());
    setIsLoading(true);
    const categories = await props
      .onTriggerOfDebounce(getSelectedFacetsFromFilters(ticked), signal)
      .catch(() => undefined);
    if (signal.aborted) return;
    setIsLoading(false);
    if (!categories) services.showNotice({ text: texts().filter.updatingFiltersFailed, color: 'ALERT' });
    // Without any category the sheet would vanish, with the tick that emptied it.
    else if (categories.length > 0)
      setOwn({ categories, filterCount: getSelectedFacetsFromFilters(categories).length });
  }, QUIET_MS);

  function leave() {
    refresh.cancel();
    request.current?.abort();
    setIsLoading(false);
    setOwn(undefined);
  }

  return (
    <AppTwoLevelFilters
      {...(own ?? fromHost)}
      ref={ref}
      isClearAllEnabled={false}
      useMultilineForCheckbox
      canShowLoadingMask={isLoading}
      onToggleCheckBox={(_option, ticked) => {
        setOwn(own ?? fromHost);
        refresh.schedule(ticked);
      }}
      onScrollOfCategoryValuesList={(_event, ticked) => {
        if (refresh.isWaiting()) refresh.schedule(ticked);
      }}
      onCancel={() => {
        leave();
        props.onCancel();
      }}
      onApply={(categories) => {
        leave();
        props.onApply(categories);
      }}
    />
  );
}
