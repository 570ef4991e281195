import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { exploreVersionHeight } from '@/components/skeletons/outlines';
import { DeviceUtils } from '@/platform/device/DeviceUtils';

const MODULE_ITEM_VIEW_HEIGHT = 345;
export const ITEM_HEIGHT = DeviceUtils.isTablet() ? 320 : 280;
const ITEM_HORIZONTAL_MARGIN = 13;
const ITEM_VERTICAL_MARGIN = 13;

const STRIP_WIDTH = 220;
const TABLET_HEIGHT = 40;

export const exploreColumns = () => (DeviceUtils.isTablet() ? 3 : 2);

interface Card {
  isInStrip: boolean;
  hasActivityName?: boolean;
  hasSkillName?: boolean;
  windowWidth: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The outer style of an explore card. Its height is the least it takes: it grows with a large font. */
export function exploreCardSize(card: Card): ViewStyle {
  const { height: wanted, ...given } = StyleSheet.flatten(card.containerStyle) ?? {};
  const forVersion = exploreVersionHeight();
  const own: ViewStyle = card.isInStrip
    ? {
        width: STRIP_WIDTH,
        minHeight: MODULE_ITEM_VIEW_HEIGHT,
        marginHorizontal: ITEM_HORIZONTAL_MARGIN / 2,
        marginVertical: ITEM_VERTICAL_MARGIN,
      }
    : {
        width: card.windowWidth / exploreColumns() - ITEM_HORIZONTAL_MARGIN,
        minHeight: gridHeight(card) + forVersion,
        margin: ITEM_HORIZONTAL_MARGIN / 2,
        alignSelf: 'center',
      };
  if (wanted !== undefined) own.minHeight = typeof wanted === 'number' ? wanted + forVersion : wanted;
  return { ...own, ...given };
}

function gridHeight({ hasActivityName, hasSkillName }: Card) {
  const onPhone = hasActivityName && hasSkillName ? 330 : hasActivityName || hasSkillName ? 280 : 240;
  return onPhone + (DeviceUtils.isTablet() ? TABLET_HEIGHT : 0);
}
