import { type ModalRef, ModalBox } from '@/components/dialogs/ModalBox';
import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

interface Props {
  ref: ModalRef;
  allowedFileTypes: readonly string[];
}

/** The text is never cut: the formats stand at its end. */
export function FormatNotSupportedModal({ ref, allowedFileTypes }: Props) {
  const { common, fileUpload } = texts();
  const supportedFormats = [...new Set(allowedFileTypes)].map((type) => `.${type}`).join(', ');
  return (
    <ModalBox ref={ref} accessibilityLabel={fileUpload.unsupportedFile} style={styles.box}>
      <AppText testID="formatNotSupported" type={TextType.SEMIBOLD} style={styles.text}>
        {stringTemplateParser(fileUpload.formatNotSupported, { supportedFormats })}
      </AppText>
      <AppButton
        buttonNeutral
        title={common.closeText}
        textType={TextType.SEMIBOLD}
        containerStyle={styles.button}
        onPress={() => ref.current?.close()}
      />
    </ModalBox>
  );
}

const styles = AppStyleSheet.create({
  box: {
    minHeight: 190,
    maxWidth: 500,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 24,
  },
  text: { textAlign: 'center' },
  button: { minWidth: 120 },
});
