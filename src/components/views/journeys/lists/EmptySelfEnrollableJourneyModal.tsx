import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { modalShadow } from '@/components/dialogs/modalShadow';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** Says that there is no journey to join at present. */
export function EmptySelfEnrollableJourneyModal({ ref }: { ref: ModalRef }) {
  const message = texts().journey.noSelfEnrollableJourneysMessage;
  return (
    <ModalBox
      ref={ref}
      swipeToClose
      backdropColor={CurrentTheme.Theme.BLACK}
      accessibilityLabel={message}
      style={styles.box}
    >
      <SvgImage source={IllustrationNames.emptySelfEnrollableJourneyVIEW} width={250} height={160} />
      <AppText style={styles.text}>{message}</AppText>
      <CloseButton
        size={20}
        color={CurrentTheme.Theme.BLACK}
        style={styles.close}
        onPress={() => ref.current?.close()}
      />
    </ModalBox>
  );
}

const styles = AppStyleSheet.create({
  box: {
    ...modalShadow(),
    width: '90%',
    maxWidth: 400,
    minHeight: 300,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    borderRadius: 6,
    backgroundColor: CurrentTheme.Theme.WHITE,
  },
  text: { textAlign: 'center', color: CurrentTheme.Theme.TEXTCOLOR },
  close: { position: 'absolute', top: 8, end: 8 },
});
