import { useEffect, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Picture } from '@/components/images/Picture';
import { AppText, TextType } from '@/components/text/AppText';
import { HEADER_HEIGHT } from '@/components/views/activities/chrome/ActivityHeader';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { buildSettings } from '@/core/state/buildSettings';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { type PictureBox, useHintTop } from './usePictureBox';

const MOVE_EVERY_MS = 8000;
const SIZE = 200;
/** The most that it and the hint over the picture take. */
const HEIGHT = 100;
const HINT_HEIGHT = 32;

const anywhereIn = (room: number) => Math.floor(Math.random() * Math.max(0, room - SIZE));

/** The learner's name, wandering over the video, so that a filmed copy tells whose it is. It lets taps through. */
export function VideoWaterMarkVideo({ picture }: { picture: PictureBox }) {
  const [place, setPlace] = useState({ start: 0, top: 0 });
  useEffect(() => {
    const timer = setInterval(() => {
      const { width, height } = Dimensions.get('window');
      setPlace({ start: anywhereIn(width), top: anywhereIn(height) });
    }, MOVE_EVERY_MS);
    return () => clearInterval(timer);
  }, []);

  const hintTop = useHintTop(picture);
  const top = Math.max(place.top, useSafeAreaInsets().top + HEADER_HEIGHT);
  const isOnHint = top + HEIGHT > hintTop && top < hintTop + HINT_HEIGHT;
  const user = AppConfig.getAppUser();
  const name = `${user?.firstName ?? ''} ${user?.lastName ?? ''}-${user?.userName ?? ''}`;
  const logoUrl = ApplicationConfiguration.getWaterMarkImageUrl;

  return (
    <View
      testID="waterMark"
      aria-hidden
      style={[styles.box, { start: place.start, top: isOnHint ? hintTop + HINT_HEIGHT : top }]}
    >
      {!!logoUrl && <Picture source={{ uri: logoUrl }} resizeMode="contain" style={styles.logo} />}
      <AppText type={TextType.SNORMAL} allowFontScaling={false} style={styles.name}>
        {logoUrl ? name : `${buildSettings.APP_NAME} \n ${name}`}
      </AppText>
    </View>
  );
}

const { BLACK, WHITE } = CurrentTheme.Theme;

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    width: SIZE,
    padding: 8,
    borderRadius: 4,
    backgroundColor: addAlphaToColor(BLACK, 0.3),
    pointerEvents: 'none',
  },
  logo: { width: '100%', height: 50 },
  name: { textAlign: 'center', color: WHITE },
});
