import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';

export function ErrorLine({ message }: { message?: string }) {
  if (!message) return null;
  return (
    <AppText
      role="alert"
      aria-live="assertive"
      type={TextType.SEMIBOLD}
      style={[CommonStyles.alertColor, styles.line]}
    >
      {message}
    </AppText>
  );
}

const styles = AppStyleSheet.create({
  line: { marginBottom: 8, textAlign: 'center' },
});
