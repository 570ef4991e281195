import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Under the header of the main stack, clear of the device's own bars. */
export const StackPage = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <SafeAreaView edges={['bottom', 'left', 'right']} style={[styles.screen, style]}>
    <AppStatusBar />
    {children}
  </SafeAreaView>
);

const styles = AppStyleSheet.create({
  screen: { flex: 1, backgroundColor: CurrentTheme.Theme.BACKGROUNDCOLOR },
});
