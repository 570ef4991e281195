import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

import { HeaderBackButton, HeaderToneContext } from './headers/HeaderButton';

/** A screen without a stack header, while it waits or has failed: there is still a way back. */
export function BarePage({ onBack, children }: { onBack: () => void; children: ReactNode }) {
  return (
    <SafeAreaView style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <AppStatusBar translucent barStyle={BarStyle.DARK} />
      <View style={styles.row}>
        <HeaderToneContext value="light">
          <HeaderBackButton onPress={onBack} />
        </HeaderToneContext>
      </View>
      {children}
    </SafeAreaView>
  );
}

const styles = AppStyleSheet.create({
  row: { height: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
});
