import { View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { READING_WIDTH } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** In the player's place, where the network doesn't let YouTube through. */
export function VideoPlaybackUnavailableView() {
  const { videoPlayBackUnAvailable, videoPlayBackUnAvailableInfo } = texts().video;
  return (
    <View role="alert" style={styles.column}>
      <SvgImage source={IllustrationNames.youtubeUnavailable} width={130} height={140} />
      <AppText type={TextType.BOLD} style={styles.title}>
        {videoPlayBackUnAvailable}
      </AppText>
      <AppText type={TextType.SSEMIBOLD} style={styles.advice}>
        {videoPlayBackUnAvailableInfo}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  column: { flexGrow: 1, width: '100%', alignItems: 'center', justifyContent: 'center' },
  title: { marginBottom: 5, textAlign: 'center', color: visibleAnywhere(Theme.COREGREY1) },
  advice: {
    width: '80%',
    maxWidth: READING_WIDTH,
    textAlign: 'center',
    color: visibleAnywhere(Theme.LIGHTGREY3),
  },
});
