import { View } from 'react-native';

import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { failureText, type LoadFailure } from './loadFailure';

interface Props {
  nextPage: 'loading' | LoadFailure;
  /** Beside the spinner. */
  loadingText?: string;
  onRetry?: () => void;
}

/** The foot of a list whose next page is on its way, or didn't come. */
export function NextPageFooter({ nextPage, loadingText, onRetry }: Props) {
  if (nextPage === 'loading') {
    return <AppLoader size="small" animate={false} text={loadingText} style={[styles.band, styles.loader]} />;
  }
  return (
    <View style={styles.band}>
      <AppText role="alert" type={TextType.SNORMAL} style={styles.text}>
        {failureText(nextPage)}
      </AppText>
      <AppTouchable style={styles.retry} onPress={() => onRetry?.()}>
        <AppText type={TextType.BOLD} style={styles.retryText}>
          {texts().common.tryAgainText}
        </AppText>
      </AppTouchable>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  band: { minHeight: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  loader: { backgroundColor: Theme.TRANSPARENT },
  text: { flex: 1, color: visibleAnywhere(Theme.NEUTRALCOLOR) },
  retry: {
    minHeight: TOUCH_TARGET,
    justifyContent: 'center',
    paddingHorizontal: 8,
    marginStart: 8,
    marginEnd: -8,
  },
  retryText: { color: visibleAnywhere(Theme.PRIMARYCOLOR) },
});
