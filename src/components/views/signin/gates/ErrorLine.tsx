import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

export function ErrorLine({ message }: { message?: string }) {
  if (!message) return null;
  return (
    <AppText role="alert" aria-live="assertive" type={TextType.SEMIBOLD} style={styles.line}>
      {message}
    </AppText>
  );
}

const styles = AppStyleSheet.create({
  line: {
    marginBottom: 8,
    textAlign: 'center',
    color: visibleOn(CurrentTheme.Theme.BACKGROUNDCOLOR, CurrentTheme.Theme.ALERT),
  },
});
