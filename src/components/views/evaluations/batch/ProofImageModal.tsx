import { View } from 'react-native';

import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { ZoomableImage } from '@/components/views/media/photo/ZoomableImage';
import { texts } from '@/language/texts';

interface Props {
  /** The picture on view. */
  fileUrl?: string;
  onClose: () => void;
}

/** A proof to look at closely. Only its cross closes it: a finger that zooms would else do so. */
export function ProofImageModal({ fileUrl, onClose }: Props) {
  return (
    <ModalBox
      isOpen={!!fileUrl}
      accessibilityLabel={texts().common.cameraText}
      backButtonClose={false}
      backdropPressToClose={false}
      style={styles.box}
    >
      <CloseButton size={20} style={styles.close} onPress={onClose} />
      <View style={CommonStyles.flex}>{!!fileUrl && <ZoomableImage source={fileUrl} maxZoom={10} />}</View>
    </ModalBox>
  );
}

const styles = AppStyleSheet.create({
  box: { width: '90%', height: '80%', maxHeight: '90%', padding: 8 },
  close: { alignSelf: 'flex-end' },
});
