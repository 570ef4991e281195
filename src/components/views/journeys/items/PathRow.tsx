import type { ReactNode } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { JourneyPathConnector } from '@/components/views/journeys/path/JourneyPathConnector';
import type { PathState } from '@/components/views/journeys/path/PathMark';
import type { DateValue } from '@/core/base/dates';

import { JourneyDateMarker } from './JourneyDateMarker';

interface Props {
  state: PathState;
  isFirst?: boolean;
  /** The height of the card's upper part, beside which the row's mark stands. */
  headHeight: number;
  /** In a journey by date: when the item opens. The mark then stands beside it. */
  launchDate?: DateValue;
  children: ReactNode;
}

/** A card beside its piece of the journey's path. */
export function PathRow({ state, isFirst = false, headHeight, launchDate, children }: Props) {
  const gap = isFirst ? Layout.MODULE_ROW_MARGIN_TOP_FIRST_ITEM : Layout.MODULE_ROW_MARGIN_TOP_NOT_FIRST_ITEM;
  return (
    <View style={CommonStyles.flexRow}>
      <JourneyPathConnector
        state={state}
        markAt={gap + (launchDate ? Layout.DATE_ITEM_HEIGHT : headHeight) / 2}
      />
      <View style={[styles.content, { paddingTop: gap }]}>
        {launchDate && <JourneyDateMarker date={launchDate} />}
        {children}
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({ content: { flex: 1, gap: 8 } });
