import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppModal } from '@/components/dialogs/AppModal';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { noFocusRing } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { BlobPaths } from '@/core/config/assetStore';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { BACKDROP_COLOR } from './popUpStyles';

interface Props {
  ref: ModalRef;
  onClose?: () => void;
}

const OVERLAY = `${BlobPaths.appContentPath}/images/overlay.png`;
/** The picture leaves this much room for a status bar by itself. */
const DRAWN_STATUS_BAR = 20;

/** Points at the header's QR button, once on each device. The picture carries the arrow and the words. */
export function QrScannerCoachMark({ ref, onClose }: Props) {
  const { width, height } = useWindowDimensions();
  const marginTop = Math.max(0, useSafeAreaInsets().top - DRAWN_STATUS_BAR);

  function dismiss() {
    void LocalStorage.setItem(LocalStorage.keys.keyQrCoachMark, true);
    onClose?.();
  }

  return (
    <AppModal
      ref={ref}
      position="fullScreen"
      accessibilityLabel={texts().module.scanQRCode}
      backdropColor={BACKDROP_COLOR}
      backdropOpacity={0.7}
      style={styles.box}
    >
      <AppTouchable
        noFeedback
        testID="qr-coach-mark"
        aria-label={texts().common.closeText}
        style={styles.screen}
        onPress={dismiss}
      >
        <Picture
          source={OVERLAY}
          resizeMode="stretch"
          style={[styles.picture, { width, height, marginTop }]}
          // Home would only be dim, without a word why. The next start tries again.
          onError={onClose}
        />
      </AppTouchable>
    </AppModal>
  );
}

const styles = AppStyleSheet.create({
  box: {
    paddingTop: 0,
    paddingBottom: 0,
    paddingHorizontal: 0,
    backgroundColor: CurrentTheme.Theme.TRANSPARENT,
  },
  screen: { flex: 1, overflow: 'hidden', ...noFocusRing },
  // The picture doesn't turn in a right-to-left language, so neither does its shift.
  picture: { position: 'absolute', start: 0, transform: [{ translateX: -10 }] },
});
