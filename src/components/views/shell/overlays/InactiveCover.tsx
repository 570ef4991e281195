import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { SplashPicture } from '@/components/images/SplashPicture';
import { getAppState, onAppStateChange } from '@/platform/app/appState';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** iOS keeps a picture of the app for its switcher: this is what it gets to see. */
export function InactiveCover() {
  const appState = useSyncExternalStore(onAppStateChange, getAppState);
  if (appState === 'active') return null;
  return (
    <View style={styles.cover} testID="inactive-cover">
      <SplashPicture />
    </View>
  );
}

const styles = StyleSheet.create({
  // It covers even while its picture is still loading.
  cover: { ...StyleSheet.absoluteFill, backgroundColor: CurrentTheme.Theme.WHITE },
});
