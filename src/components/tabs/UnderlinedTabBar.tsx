import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { fontScale } from '@/components/text/fontScale';
import { addAlphaToColor, brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { FontFamily } from '@/theme/fonts';

import { CustomTopTabBar, type TabBarProps } from './CustomTopTabBar';

/** Black words on white over a line in the brand's colour: the pages about one person. */
export const UnderlinedTabBar = (bar: TabBarProps) => (
  <CustomTopTabBar
    {...bar}
    scrollEnabled={fontScale() > 1.2}
    scrollWidth={0}
    scrollViewContainerStyle={styles.strip}
    style={styles.tab}
    activeLabelStyle={styles.activeLabel}
    inactiveLabelStyle={styles.label}
    borderStyle={styles.line}
    activeTintColor={Theme.BLACK}
    inactiveTintColor={addAlphaToColor(Theme.BLACK, 0.6)}
  />
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  strip: { flexGrow: 1 },
  tab: { flexGrow: 1, minHeight: 50, backgroundColor: Theme.WHITE },
  activeLabel: { fontFamily: FontFamily.SEMIBOLD },
  label: { fontFamily: FontFamily.MEDIUM },
  line: { backgroundColor: brandOn(Theme.WHITE), borderTopEndRadius: 3 },
});
