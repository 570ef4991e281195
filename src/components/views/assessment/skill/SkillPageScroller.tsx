import { type ReactNode, useEffect, useRef } from 'react';
import { type ScrollView, View } from 'react-native';

import { useHeaderScroll } from '@/components/collapsingHeader/HeaderScroll';
import { HeaderScroller } from '@/components/collapsingHeader/HeaderScroller';
import { useComponentSize } from '@/components/screen/useComponentSize';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { SimpleTabStrip } from '@/components/tabs/SimpleTabStrip';

interface Props {
  /** Above the tabs. */
  intro: ReactNode;
  tabs: { index: number; text: string }[];
  tabIndex: number;
  onChoose: (index: number) => void;
  /** The tab is a list of its own: it gets the room that the collapsed header and the tabs leave. */
  hasOwnList: boolean;
  children: ReactNode;
}

const STRIP_HEIGHT = 50;

/** Everything under a skill's picture: it scrolls up until the tabs reach the collapsed header. */
export function SkillPageScroller({ intro, tabs, tabIndex, onChoose, hasOwnList, children }: Props) {
  const { height, distance } = useHeaderScroll();
  const [size, onLayout] = useComponentSize();
  const scroller = useRef<ScrollView>(null);
  const isListWanted = useRef(false);
  const listHeight = Math.max(300, (size?.height ?? 0) - (height - distance) - STRIP_HEIGHT);

  function choose(index: number) {
    isListWanted.current = true;
    onChoose(index);
  }
  // A list that the learner has asked for fills the screen. One that the page opens with leaves the picture in view.
  useEffect(() => {
    if (isListWanted.current && hasOwnList) scroller.current?.scrollToEnd({ animated: true });
  }, [tabIndex, hasOwnList]);

  return (
    <View style={CommonStyles.flex} onLayout={onLayout}>
      <HeaderScroller ref={scroller}>
        {intro}
        <SimpleTabStrip tabs={tabs} activeIndex={tabIndex} onChoose={choose} />
        <View key={tabIndex} style={hasOwnList ? [styles.list, { height: listHeight }] : undefined}>
          {children}
        </View>
      </HeaderScroller>
    </View>
  );
}

const styles = AppStyleSheet.create({ list: { overflow: 'hidden' } });
