import { ActivityIndicator } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { FeatureType, PageName, useAutomationIdGenerator } from '@/components/touch/automationIds';
import { accentOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { MenuEntry } from './MenuEntry';

/** Where the menu's texts begin. */
export const MENU_INDENT = 35;

export function MenuRow({
  label,
  onPress,
  glyph = 'forward_1',
  uniqueId,
  isBusy = false,
}: Omit<MenuEntry, 'key'> & { isBusy?: boolean }) {
  const generateAutomationId = useAutomationIdGenerator(FeatureType.DASHBOARD, PageName.DRAWER_HOME_ITEM);
  return (
    <AppTouchable
      highlight
      disabled={isBusy}
      onPress={onPress}
      style={styles.row}
      uniqueId={uniqueId}
      generateAutomationId={uniqueId ? generateAutomationId : undefined}
    >
      <AppText type={TextType.MEDIUM} numberOfLines={2} style={styles.label}>
        {label}
      </AppText>
      {isBusy ? (
        <ActivityIndicator color={accentOn(CurrentTheme.Theme.WHITE)} aria-hidden />
      ) : (
        <Glyph name={glyph} size={18} directionSense={glyph === 'forward_1' || glyph === 'end_session'} />
      )}
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingVertical: 4,
    paddingStart: MENU_INDENT,
    paddingEnd: 24,
  },
  label: { flex: 1, color: CurrentTheme.Theme.TEXTCOLORFIVE },
});
