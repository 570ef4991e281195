import { use } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { CountBadge } from '@/components/labels/CountBadge';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import {
  ComponentType,
  FeatureType,
  PageName,
  useAutomationIdGenerator,
} from '@/components/touch/automationIds';
import type { BottomTabName } from '@/core/tables/bottomTabs';
import { RouteNames } from '@/core/tables/routeNames';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { addAlphaToColor, visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { GlobalContext } from './GlobalContext';
import { TAB_TABLE } from './tabTable';

/** The tabs don't grow with their words: any larger, even "Home" would be cut on a small phone. */
const LARGEST_LABEL_SCALE = 1.3;

interface Props {
  name: BottomTabName;
  label: string;
  isFocused: boolean;
  isNarrow: boolean;
  onPress: () => void;
}

/** One item of the tab bar. */
export function MainTab({ name, label, isFocused, isNarrow, onPress }: Props) {
  const automationId = useAutomationIdGenerator(FeatureType.DASHBOARD, PageName.HOME_VIEW);
  const { focusedGlyph, glyph, glyphSize = 24, uniqueId } = TAB_TABLE[name];
  const color = isFocused ? activeTint : TEXTCOLORTWO;

  return (
    <AppTouchable
      role="tab"
      aria-selected={isFocused}
      borderLessRipple
      onPress={onPress}
      style={[styles.tab, PlatformUtils.isiPad() && styles.sideBySide]}
    >
      {/* Never flattened away: Android loses the corners of a view that gets its colour later. */}
      <View style={[styles.pill, isFocused && styles.chosenPill]} collapsable={false}>
        <View>
          <Glyph
            name={isFocused ? focusedGlyph : glyph}
            size={glyphSize}
            color={color}
            testID={automationId(uniqueId, ComponentType.ICON)}
          />
          {name === RouteNames.CHAT_TAB_TRIGGER && <UnreadConversations />}
        </View>
      </View>
      <AppText
        type={isNarrow ? TextType.XXSMEDIUM : TextType.XSMEDIUM}
        numberOfLines={1}
        maxFontSizeMultiplier={LARGEST_LABEL_SCALE}
        style={[styles.label, { color }]}
      >
        {label}
      </AppText>
    </AppTouchable>
  );
}

function UnreadConversations() {
  const { unreadConversationCount } = use(GlobalContext);
  if (unreadConversationCount <= 0) return null;
  return <CountBadge count={unreadConversationCount} oddSize containerStyle={styles.badge} />;
}

const { MAIN_BOTTOM_BAR, ACCENTCOLOR, TEXTCOLORTWO, WHITE } = CurrentTheme.Theme;
const activeTint = visibleOn(WHITE, MAIN_BOTTOM_BAR ?? ACCENTCOLOR);

const styles = AppStyleSheet.create({
  tab: {
    flex: 1,
    minWidth: 0,
    minHeight: 56,
    gap: 2,
    // Five tabs share the bar, and on most phones "Leaderboard" needs all of its fifth.
    paddingHorizontal: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sideBySide: { flexDirection: 'row', gap: 10 },
  pill: {
    width: 52,
    maxWidth: '100%',
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosenPill: { backgroundColor: addAlphaToColor(activeTint, 0.1) },
  label: { maxWidth: '100%', flexShrink: 1 },
  badge: { top: -5, end: -4 },
});
