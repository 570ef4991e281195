import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Where the paid form of a free skill is bought; empty where it isn't offered. */
export const enrollNowUrl = (skillId: number) =>
  (PlatformUtils.isiOS() && !AppConfig.IsIosInReview && AppConfig.getAppUser()?.getSPOCURL(skillId)) || '';

export function EnrollNowButton({ onPress }: { onPress: () => void }) {
  return (
    <AppTouchable hitSlop={2} style={styles.box} onPress={onPress}>
      <AppText type={TextType.XSBOLD} numberOfLines={2} allowFontScaling={false} style={styles.text}>
        {texts().module.enrollNow}
      </AppText>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: {
    minWidth: 50,
    maxWidth: 64,
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: 2,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.WARNING,
    backgroundColor: Theme.WHITE,
  },
  text: { color: Theme.WARNING, textAlign: 'center', textTransform: 'uppercase' },
});
