import { type StyleProp, type TextStyle, useWindowDimensions } from 'react-native';

import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { FontFamily } from '@/theme/fonts';
import { IllustrationNames } from '@/theme/IllustrationNames';

const DRAWING_SIZE = 250;

interface Props {
  textStyle?: StyleProp<TextStyle>;
  onPress: () => void;
}

/** Asks for no provider around it: those may be what has failed. */
export function ErrorScreen({ textStyle, onPress }: Props) {
  // A phone on its side needs room for the message too.
  const size = Math.min(DRAWING_SIZE, useWindowDimensions().height / 2);
  return (
    <AppTouchable testID="errorScreen" style={styles.screen} onPress={onPress}>
      <AppStatusBar />
      <SvgImage source={IllustrationNames.pugVIEW} width={size} height={size} />
      <AppText type={TextType.LNORMAL} role="alert" style={[styles.message, textStyle]}>
        {texts().common.emptyView.weSeemToBeLost}
      </AppText>
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: CurrentTheme.Theme.BACKGROUNDCOLOR,
  },
  message: {
    marginTop: 40,
    textAlign: 'center',
    fontFamily: FontFamily.SEMIBOLD,
    color: CurrentTheme.Theme.BLACK,
  },
});
