import { useWindowDimensions } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, READING_WIDTH } from '@/components/styles/CommonStyles';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CustomTopTabBar, type TabBarProps } from './CustomTopTabBar';

/** The bar over the pages about one module. */
export function PageTabBar(bar: TabBarProps) {
  const { width } = useWindowDimensions();
  const barWidth = bar.isWide ? width : Math.min(width, READING_WIDTH);
  return (
    <CustomTopTabBar
      {...bar}
      scrollEnabled
      scrollWidth={0}
      // From three on they are as wide as their words, and share what is left.
      style={[
        CommonStyles.bgColor,
        bar.state.routes.length < 3 ? { minWidth: Math.floor(barWidth / 2) } : styles.filling,
      ]}
      tabBarItemInnerStyle={styles.label}
      scrollViewContainerStyle={styles.filling}
      tabBarContainerStyle={CommonStyles.hideShadow}
      activeTintColor={brandOn(Theme.BACKGROUNDCOLOR)}
      inactiveTintColor={Theme.TEXTCOLORTWO}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  filling: { flexGrow: 1 },
  label: { paddingHorizontal: 10 },
});
