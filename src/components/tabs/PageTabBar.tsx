import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CustomTopTabBar, type TabBarProps } from './CustomTopTabBar';

/** The bar over the pages about one module. */
export const PageTabBar = (bar: TabBarProps) => (
  <CustomTopTabBar
    {...bar}
    scrollEnabled
    scrollWidth={0}
    // Three wide tabs overflow a narrow phone, and nobody would suspect a fourth: from three on they share the bar.
    style={[CommonStyles.bgColor, bar.state.routes.length < 3 ? styles.wideTab : styles.filling]}
    tabBarItemInnerStyle={styles.label}
    scrollViewContainerStyle={styles.filling}
    tabBarContainerStyle={CommonStyles.hideShadow}
    activeTintColor={visibleOn(Theme.BACKGROUNDCOLOR, Theme.PRIMARYCOLOR)}
    inactiveTintColor={Theme.TEXTCOLORTWO}
  />
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  wideTab: { minWidth: 130 },
  filling: { flexGrow: 1 },
  label: { paddingHorizontal: 10 },
});
