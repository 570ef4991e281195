import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { ZoomableImage } from '@/components/views/media/photo/ZoomableImage';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';

/** The registered photo. */
export function FaceImageModal({ ref, url }: { ref: ModalRef; url: string }) {
  const { width, height } = useWindowDimensions();
  const size = Math.min(width, height);
  return (
    <ModalBox
      ref={ref}
      swipeToClose
      accessibilityLabel={texts().profile.faceVerification}
      style={{ width: size, height: size, borderRadius: 0 }}
    >
      {!!url && <Photo url={url} />}
    </ModalBox>
  );
}

function Photo({ url }: { url: string }) {
  const [isShown, setIsShown] = useState(false);
  return (
    <View style={CommonStyles.flex}>
      {!isShown && (
        <View style={styles.waiting}>
          <Picture source={AppImages.pictureFrame} resizeMode="contain" style={styles.placeholder} />
        </View>
      )}
      <ZoomableImage
        source={url}
        maxZoom={3}
        accessibilityLabel={texts().profile.faceVerification}
        onLoadEnd={() => setIsShown(true)}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  waiting: { ...CommonStyles.webViewLoaderStyle, alignItems: 'center', justifyContent: 'center' },
  placeholder: { width: 120, height: 120 },
});
