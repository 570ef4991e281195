import { ScrollView } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppModal } from '@/components/dialogs/AppModal';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  ref: ModalRef;
  /** Its one button was pressed, and it is gone. */
  onClose: () => void;
}

export function QuizTerminatedView({ ref, onClose }: Props) {
  const { common, activity } = texts();
  const { terminateTitle, terminateDescription } = activity.quiz;

  return (
    <AppModal
      ref={ref}
      accessibilityLabel={terminateTitle}
      backdropColor={Theme.BLACK}
      style={styles.box}
      onClose={onClose}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.body}>
        <Glyph name={AppImages.exclamationMarkSVG} size={100} color={Theme.ALERT} />
        <AppText role="heading" type={TextType.LBOLD} style={styles.title}>
          {terminateTitle}
        </AppText>
        <AppText style={styles.description}>{terminateDescription}</AppText>
      </ScrollView>
      <AppButton
        buttonNeutral
        title={common.closeText}
        textType={TextType.BOLD}
        containerStyle={styles.close}
        onPress={() => ref.current?.close()}
      />
    </AppModal>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { width: 300 },
  body: { alignItems: 'center', gap: 8, paddingTop: 24, paddingHorizontal: 16 },
  title: { textAlign: 'center', color: Theme.BLACK2 },
  description: { textAlign: 'center', color: Theme.GREY3 },
  close: { margin: 16, marginTop: 24 },
});
