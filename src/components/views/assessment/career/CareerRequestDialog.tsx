import { useWindowDimensions, View } from 'react-native';

import { AppModal } from '@/components/dialogs/AppModal';
import { CloseButton } from '@/components/dialogs/CloseButton';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

interface Props {
  ref: ModalRef;
  onClosed: () => void;
}

/** Says that the manager has the request. No tap beside it closes it by accident: the page goes with it. */
export function CareerRequestDialog({ ref, onClosed }: Props) {
  const { width } = useWindowDimensions();
  const close = () => ref.current?.close();

  const { careerPath, awesome, beginUpskilling } = texts().mySkills;
  return (
    <AppModal
      ref={ref}
      backButtonClose
      swipeToClose={false}
      backdropColor={Theme.BLACK}
      accessibilityLabel={careerPath}
      style={[styles.box, { width: 0.9 * width }]}
      onClose={onClosed}
    >
      <View style={styles.header}>
        <AppText role="heading" type={TextType.MSEMIBOLD} style={styles.heading}>
          {careerPath}
        </AppText>
        <CloseButton size={16} color={Theme.BLACK} onPress={close} />
      </View>
      <View style={styles.content}>
        <IllustrationRenderer
          source={IllustrationNames.careerAdvancemmentRequest}
          width={180}
          height={150}
          containerStyle={styles.drawing}
        />
        <AppText type={TextType.XLBOLD} style={styles.text}>
          {awesome}
        </AppText>
        <AppText style={styles.text}>{beginUpskilling}</AppText>
      </View>
    </AppModal>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { maxWidth: 480, borderRadius: 8, overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 16,
    paddingVertical: 4,
    borderBottomWidth: 1,
    borderBottomColor: Theme.BORDER6,
  },
  heading: { flex: 1 },
  content: { alignItems: 'center', gap: 8, padding: 24 },
  drawing: { marginBottom: 8 },
  text: { textAlign: 'center' },
});
