import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

export function EnrollNowButton({ onPress }: { onPress: () => void }) {
  return (
    <AppTouchable touchableNeutral hitSlop={{ top: 6, bottom: 6 }} style={styles.box} onPress={onPress}>
      <AppText type={TextType.XSSEMIBOLD} numberOfLines={2} allowFontScaling={false} style={styles.text}>
        {texts().module.enrollNow.toUpperCase()}
      </AppText>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: {
    ...CommonStyles.shadowView,
    width: 50,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Theme.PRIMARYCOLOR,
    backgroundColor: Theme.WHITE,
  },
  // Fixed, because the box is: on the densest displays the usual size would break the first word.
  text: {
    fontSize: 10,
    lineHeight: 13,
    textAlign: 'center',
    color: brandOn(Theme.WHITE),
  },
});
