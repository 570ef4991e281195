import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { CloseButton } from '@/components/dialogs/CloseButton';
import { Glyph } from '@/components/images/Glyph';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  title?: string;
  onClose: () => void;
  onOpenRecording: () => void;
}

/** The class is over, and its recording is a matter for the phone's browser. */
export function RecordedClass({ title, onClose, onOpenRecording }: Props) {
  return (
    <SafeAreaView style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <AppStatusBar translucent barStyle={BarStyle.DARK} />
      <View style={styles.bar}>
        <Glyph name={AppImages.modulesSVG} size={20} />
        <AppText type={TextType.BOLD} numberOfLines={1} style={CommonStyles.flex} role="heading">
          {title}
        </AppText>
        <CloseButton onPress={onClose} />
      </View>
      <View style={CommonStyles.centered}>
        <AppTouchable role="link" style={styles.link} onPress={onOpenRecording}>
          <AppText type={TextType.MSEMIBOLD} style={styles.linkText}>
            {texts().activity.clickHereToOpenBrowser}
          </AppText>
        </AppTouchable>
      </View>
    </SafeAreaView>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 56, paddingStart: 16, paddingEnd: 8 },
  link: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: 16 },
  linkText: {
    textAlign: 'center',
    textDecorationLine: 'underline',
    color: visibleOn(Theme.BACKGROUNDCOLOR, Theme.PRIMARYCOLOR),
  },
});
