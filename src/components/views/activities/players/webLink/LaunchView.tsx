import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { APP_BUTTON_BORDER_RADIUS, APP_BUTTON_HEIGHT } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const ABOVE_BOTTOM = 100;

/** Stands in the place of content that opens outside the app. All of it can be pressed. */
export function LaunchView({ onPress }: { onPress: () => void }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <AppTouchable noFeedback style={styles.page} onPress={() => onPress()}>
      <Image aria-hidden source={AppImages.rocket} resizeMode="cover" style={styles.picture} />
      <View style={[styles.button, { marginBottom: ABOVE_BOTTOM + bottom }]}>
        <AppText type={TextType.SEMIBOLD} style={styles.text}>
          {texts().activity.clickHereToLaunch}
        </AppText>
      </View>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  button: {
    minHeight: APP_BUTTON_HEIGHT,
    justifyContent: 'center',
    marginHorizontal: 16,
    paddingHorizontal: 24,
    borderRadius: APP_BUTTON_BORDER_RADIUS,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  text: { textAlign: 'center', color: whiteIfVisibleOn(Theme.PRIMARYCOLOR) },
});
