import { ScrollView, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppModal } from '@/components/dialogs/AppModal';
import { CloseButton } from '@/components/dialogs/CloseButton';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

interface Props {
  ref: ModalRef;
  /** The cross was pressed. */
  onClose: () => void;
  /** The host closes the dialogue. */
  onBegin?: () => void;
}

/** Tells the learner that a photo must be registered before a proctored quiz. */
export function QuizProctoredNotAvailableView({ ref, onClose, onBegin }: Props) {
  const { common, activity } = texts();
  const { proctoredNotAvailableTitle, verifyTitle, verifyDescription } = activity.quiz;

  function close() {
    ref.current?.close();
    onClose();
  }

  return (
    <AppModal
      ref={ref}
      accessibilityLabel={proctoredNotAvailableTitle}
      backdropColor={Theme.BLACK}
      style={styles.box}
    >
      <View style={styles.header}>
        <AppText role="heading" type={TextType.BOLD} style={styles.heading}>
          {proctoredNotAvailableTitle}
        </AppText>
        <CloseButton size={16} onPress={close} />
      </View>
      <ScrollView bounces={false} contentContainerStyle={styles.body}>
        <SvgImage source={IllustrationNames.proctoredNotAvailable} />
        <AppText type={TextType.BOLD} style={styles.title}>
          {verifyTitle}
        </AppText>
        <AppText style={styles.description}>{verifyDescription}</AppText>
      </ScrollView>
      <AppButton
        buttonNeutral
        title={common.begin}
        textType={TextType.BOLD}
        containerStyle={styles.begin}
        onPress={() => onBegin?.()}
      />
    </AppModal>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { width: 300 },
  header: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 16,
    paddingEnd: 4,
    borderBottomWidth: 1,
    borderColor: Theme.BORDER6,
  },
  heading: { flex: 1, color: Theme.BLACK2 },
  body: { alignItems: 'center', gap: 8, paddingTop: 16, paddingHorizontal: 16 },
  title: { textAlign: 'center', color: Theme.BLACK2 },
  description: { textAlign: 'center', color: Theme.GREY3 },
  begin: { margin: 16, marginTop: 24 },
});
