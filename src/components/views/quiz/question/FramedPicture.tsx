import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  url: string;
  alt?: string;
  /** An option's picture is lower, and cut to fill its frame. */
  isInOption?: boolean;
  borderColor?: string;
  onShowFullScreen: (address: string) => void;
}

/** Its height is fixed, so that the options don't move under the finger when it arrives. */
export function FramedPicture({
  url,
  alt,
  isInOption,
  borderColor = Theme.BORDER2,
  onShowFullScreen,
}: Props) {
  return (
    <View style={[styles.frame, { height: isInOption ? 130 : 200, borderColor }]}>
      <Picture
        source={url}
        resizeMode={isInOption ? 'cover' : 'contain'}
        accessibilityLabel={alt}
        style={CommonStyles.flex}
      />
      <AppTouchable
        touchableNeutral
        aria-label={texts().activity.fullScreen}
        style={styles.button}
        onPress={() => onShowFullScreen(url)}
      >
        <View style={styles.sign}>
          <Glyph name={AppImages.fullScreenSVG} size={17} color={Theme.WHITE} />
        </View>
      </AppTouchable>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  frame: { overflow: 'hidden', borderWidth: 1, borderRadius: 8, backgroundColor: Theme.WHITE_3 },
  button: { position: 'absolute', bottom: 0, end: 0, padding: 10 },
  sign: {
    width: 25,
    height: 25,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: Theme.SCAN_BACKGROUND,
  },
});
