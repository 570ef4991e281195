import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { useLatestCallback } from '@/core/base/useLatestCallback';

import { SimpleTabStrip } from './SimpleTabStrip';

const EXPLORE_TAB = 2;

export interface SimpleTab {
  /** Names the tab, whatever its place in the row. The view starts on 0. */
  index: number;
  text: string;
  toRender: ReactNode;
}

interface Props {
  tabs: SimpleTab[];
  onChange?: (index: number) => void;
  /** Switches to the tab with the index 2. The owner takes it back in `onChange`. */
  navigateToExplore?: boolean;
  tabsAlignCenter?: boolean;
}

/** Tabs inside a page. Only the active tab's content exists. */
export function SimpleTabView({ tabs, onChange, navigateToExplore, tabsAlignCenter }: Props) {
  const [viewState, setViewState] = useState(0);
  if (navigateToExplore && viewState !== EXPLORE_TAB) setViewState(EXPLORE_TAB);

  const report = useLatestCallback((index: number) => onChange?.(index));
  useEffect(() => {
    if (navigateToExplore) report(EXPLORE_TAB);
  }, [navigateToExplore, report]);

  function choose(index: number) {
    setViewState(index);
    report(index);
  }

  return (
    <View style={CommonStyles.flex}>
      <SimpleTabStrip
        tabs={tabs}
        activeIndex={viewState}
        tabsAlignCenter={tabsAlignCenter}
        onChoose={choose}
      />
      {/* The key keeps two tabs of the same kind from sharing their state. */}
      <View key={viewState} style={CommonStyles.flex}>
        {tabs.find((tab) => tab.index === viewState)?.toRender}
      </View>
    </View>
  );
}
