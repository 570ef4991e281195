import { createContext, type ReactNode, use } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

const IsInsideStackPage = createContext(false);

/** Under the header of the main stack, clear of the device's own bars. Inside another one it takes no more room. */
export const StackPage = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <SafeAreaView
    edges={use(IsInsideStackPage) ? [] : ['bottom', 'left', 'right']}
    style={[styles.screen, style]}
  >
    <AppStatusBar />
    <IsInsideStackPage value>{children}</IsInsideStackPage>
  </SafeAreaView>
);

const styles = AppStyleSheet.create({
  screen: { flex: 1, backgroundColor: CurrentTheme.Theme.BACKGROUNDCOLOR },
});
