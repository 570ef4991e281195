import { type ReactNode, type Ref, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { SimpleTabStrip } from '@/components/tabs/SimpleTabStrip';
import type { SimpleTab } from '@/components/tabs/SimpleTabView';
import { texts } from '@/language/texts';

import { ActivityContainerHeader, FILLED_AT } from './ActivityContainerHeader';
import { useRowInView } from './useRowInView';

const INFO_TAB = 0;

interface Props {
  title: string;
  headerButtons: ReactNode;
  topBox: ReactNode;
  hasPicture: boolean;
  /** The first tab. The row that takes the reference is scrolled into view whenever `rowToShow` changes. */
  renderInfo: (row: Ref<View>) => ReactNode;
  rowToShow: number;
  /** They scroll by themselves, below the top box. */
  otherTabs: SimpleTab[];
  onBackPress: () => void;
  /** The learner has touched the page, anywhere. */
  registerAsClick: () => void;
}

/** The frame of the activity list. The top box scrolls away with the list, under a header that stays. */
export function ActivityContainerCollapsibleView(props: Props) {
  const { title, headerButtons, topBox, renderInfo, rowToShow, otherTabs, onBackPress } = props;
  const [tabIndex, setTabIndex] = useState(INFO_TAB);
  const [scrollOffset] = useState(() => new Animated.Value(0));
  const [isFilled, setIsFilled] = useState(false);
  const { scrollView, page, row, ...inView } = useRowInView(rowToShow);
  const otherTab = otherTabs.find(({ index }) => index === tabIndex);

  function noteOffset(offset: number) {
    inView.noteOffset(offset);
    scrollOffset.setValue(offset);
    setIsFilled(offset > FILLED_AT * 0.75);
  }

  function noteTouch() {
    inView.stopFollowing();
    props.registerAsClick();
    // Whatever lies under the finger still gets the touch.
    return false;
  }

  function chooseTab(index: number) {
    if (index === tabIndex) return;
    noteTouch();
    setTabIndex(index);
    scrollView.current?.scrollTo({ y: 0, animated: false });
    noteOffset(0);
  }

  return (
    <View style={[CommonStyles.flex, CommonStyles.bgColor]} onStartShouldSetResponderCapture={noteTouch}>
      <AppStatusBar hide />
      <ActivityContainerHeader
        title={title}
        scrollOffset={scrollOffset}
        isFilled={isFilled}
        isOverPicture={props.hasPicture}
        onBackPress={onBackPress}
      >
        {headerButtons}
      </ActivityContainerHeader>
      <ScrollView
        ref={scrollView}
        testID="activity-list"
        style={otherTab ? styles.topAlone : CommonStyles.flex}
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={(event: NativeSyntheticEvent<NativeScrollEvent>) =>
          noteOffset(event.nativeEvent.contentOffset.y)
        }
        onScrollBeginDrag={noteTouch}
        onLayout={inView.onLayout}
        onContentSizeChange={inView.follow}
      >
        <View ref={page} collapsable={false}>
          {topBox}
          <SafeAreaView edges={otherTab ? SIDES : ALL_BUT_TOP} style={CommonStyles.readingColumn}>
            <SimpleTabStrip
              tabs={[{ index: INFO_TAB, text: texts().common.infoText }, ...otherTabs]}
              activeIndex={otherTab?.index ?? INFO_TAB}
              onChoose={chooseTab}
            />
            {!otherTab && renderInfo(row)}
          </SafeAreaView>
        </View>
      </ScrollView>
      {otherTab && (
        <SafeAreaView
          key={tabIndex}
          edges={ALL_BUT_TOP}
          style={[CommonStyles.flex, CommonStyles.readingColumn]}
        >
          {otherTab.toRender}
        </SafeAreaView>
      )}
    </View>
  );
}

const SIDES = ['left', 'right'] as const;
const ALL_BUT_TOP = [...SIDES, 'bottom'] as const;

const styles = AppStyleSheet.create({
  // With a large font the top box could else leave the tab no room.
  topAlone: { flexGrow: 0, flexShrink: 0, maxHeight: '65%' },
});
