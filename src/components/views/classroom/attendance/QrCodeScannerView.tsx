import { View } from 'react-native';

import { BarcodeScannerCamera } from '@/components/camera/BarcodeScannerCamera';
import { CloseButton } from '@/components/dialogs/CloseButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { showSomethingWentWrong } from '@/models/module/moduleAlerts';
import { useBack } from '@/platform/back/useBack';
import type { Barcode } from '@/platform/camera/CameraProps';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  onBarCodeRead: (text: string) => void;
  onBarCodeClose: () => void;
}

export function QrCodeScannerView({ onBarCodeRead, onBarCodeClose }: Props) {
  useBack(() => {
    onBarCodeClose();
    return true;
  });

  function read({ type, data }: Barcode) {
    if (PlatformUtils.isiOS() || type === 'qr') onBarCodeRead(data);
  }

  return (
    <View style={CommonStyles.flex}>
      <BarcodeScannerCamera
        isBarcodeScanEnabled
        onBarcodeRead={read}
        onClose={onBarCodeClose}
        onMountError={() => {
          onBarCodeClose();
          showSomethingWentWrong();
        }}
      />
      <CloseButton size={20} color={CurrentTheme.Theme.WHITE} style={styles.close} onPress={onBarCodeClose} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  close: { position: 'absolute', top: 8, end: 8 },
});
