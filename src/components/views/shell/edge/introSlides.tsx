import { useState } from 'react';
import { View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { FailedView } from '@/components/lists/FailedView';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { WebPage } from '@/components/webpage/WebPage';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

type SlideState = 'loading' | 'shown' | 'failed';

export function ImageSlide({ address }: { address: string }) {
  const [state, setState] = useState<SlideState>('loading');

  if (state === 'failed') {
    return (
      <View style={CommonStyles.centered}>
        <View style={styles.card}>
          <FailedView onRetry={() => setState('loading')} />
        </View>
      </View>
    );
  }
  return (
    <View style={CommonStyles.flex}>
      <Picture
        source={{ uri: address }}
        resizeMode="contain"
        style={CommonStyles.flex}
        testID="intro-picture"
        onError={() => setState('failed')}
        onLoadEnd={() => setState((now) => (now === 'loading' ? 'shown' : now))}
      />
      {state === 'loading' && <SlideLoader />}
    </View>
  );
}

// The player builds its title bar anew as it plays.
const HIDE_TITLE_BAR = `setInterval(function () {
  var bar = document.getElementsByClassName('ytp-chrome-top')[0];
  if (bar) bar.style.display = 'none';
}, 1000);`;

export function VideoSlide({ address }: { address: string }) {
  const [hasLoaded, setHasLoaded] = useState(false);
  return (
    <View style={CommonStyles.flex}>
      <WebPage
        url={address}
        title={texts().common.videoText}
        trustedOrigins={[]}
        forwardWindowMessages
        script={HIDE_TITLE_BAR}
        // Its own loader, on white, is for the loads after a failure.
        showLoader={hasLoaded}
        style={!hasLoaded && CommonStyles.zeroOpacity}
        onLoad={() => setHasLoaded(true)}
        onLoadFailure={() => setHasLoaded(true)}
      />
      {!hasLoaded && <SlideLoader text={texts().common.fetchingView.loadingText} />}
    </View>
  );
}

function SlideLoader({ text }: { text?: string }) {
  return (
    <AppLoader
      text={text}
      color={Theme.WHITE}
      textStyle={styles.loaderText}
      style={[CommonStyles.webViewLoaderStyle, styles.loader]}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { margin: 16, padding: 16, borderRadius: 8, backgroundColor: Theme.WHITE },
  loader: { backgroundColor: Theme.TRANSPARENT, pointerEvents: 'none' },
  loaderText: { color: Theme.WHITE },
});
