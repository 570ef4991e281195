import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { underline } from './underline';
import { useFocusedTabInView } from './useFocusedTabInView';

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

  const indices = tabs.map((tab) => tab.index);
  const activePlace = indices.indexOf(viewState);
  const { stripProps, measureTab } = useFocusedTabInView(indices, activePlace);

  function choose(index: number) {
    setViewState(index);
    report(index);
  }

  return (
    <View style={CommonStyles.flex}>
      <View role="tablist">
        <ScrollView {...stripProps} contentContainerStyle={[styles.strip, tabsAlignCenter && styles.centred]}>
          {tabs.map(({ index, text }) => {
            const isActive = index === viewState;
            return (
              <AppTouchable
                key={index}
                role="tab"
                aria-selected={isActive}
                style={styles.tab}
                onPress={() => choose(index)}
                onLayout={measureTab(index)}
              >
                <AppText
                  type={isActive ? TextType.BOLD : TextType.SNORMAL}
                  numberOfLines={1}
                  style={[styles.label, isActive && styles.activeLabel]}
                >
                  {text}
                </AppText>
                <View style={[styles.underline, isActive && styles.activeUnderline]} />
              </AppTouchable>
            );
          })}
        </ScrollView>
      </View>
      {/* The key keeps two tabs of the same kind from sharing their state. */}
      <View key={viewState} style={CommonStyles.flex}>
        {tabs[activePlace]?.toRender}
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const activeColor = visibleOn(Theme.BACKGROUNDCOLOR, Theme.PRIMARYCOLOR);

const styles = AppStyleSheet.create({
  strip: { flexGrow: 1, minHeight: 50, paddingHorizontal: 4 },
  centred: { justifyContent: 'center' },
  tab: { justifyContent: 'flex-end' },
  label: { paddingHorizontal: 12, paddingVertical: 4, color: Theme.TEXTCOLORTWO },
  activeLabel: { color: activeColor },
  underline,
  activeUnderline: { backgroundColor: activeColor },
});
