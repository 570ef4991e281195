import { SafeAreaView } from 'react-native-safe-area-context';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { VideoPlayerView } from '@/components/video/VideoPlayerView';
import type { ScreenProps } from '@/navigation/slots';
import { CurrentTheme } from '@/theme/CurrentTheme';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    FullScreenVideoView: { url?: string } | undefined;
  }
}

/** One video on black, which the user starts. */
export function FullScreenVideoView({ route }: ScreenProps<'FullScreenVideoView'>) {
  const url = route.params?.url;
  return (
    <SafeAreaView edges={['bottom', 'left', 'right']} style={styles.screen}>
      {url ? <VideoPlayerView url={url} /> : null}
    </SafeAreaView>
  );
}

const styles = AppStyleSheet.create({
  screen: { flex: 1, backgroundColor: CurrentTheme.Theme.BLACK },
});
