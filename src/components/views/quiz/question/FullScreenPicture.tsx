import { useState } from 'react';
import { View } from 'react-native';

import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox } from '@/components/dialogs/ModalBox';
import { Picture } from '@/components/images/Picture';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { ZoomableImage } from '@/components/views/media/photo/ZoomableImage';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  address: string;
  onClosed: () => void;
}

/** Opens as it is drawn. A tap, a swipe or the cross closes it. */
export function FullScreenPicture({ address, onClosed }: Props) {
  const [isOpen, setIsOpen] = useState(true);
  const [picture, setPicture] = useState<'loading' | 'shown' | 'failed'>('loading');
  const close = () => setIsOpen(false);

  return (
    <ModalBox
      isOpen={isOpen}
      position="fullScreen"
      swipeToClose
      accessibilityLabel={texts().activity.fullScreen}
      style={styles.box}
      onClosed={onClosed}
    >
      <AppStatusBar translucent barStyle={BarStyle.LIGHT} />
      <View style={CommonStyles.flex}>
        {picture !== 'shown' && (
          <View style={styles.waiting}>
            <Picture source={AppImages.pictureFrame} resizeMode="contain" style={styles.placeholder} />
          </View>
        )}
        <ZoomableImage
          source={escapedOnce(address)}
          maxZoom={3}
          onTap={close}
          onError={() => setPicture('failed')}
          onLoadEnd={() => setPicture((state) => (state === 'failed' ? state : 'shown'))}
        />
        <CloseButton size={20} color={Theme.WHITE} style={styles.close} onPress={close} />
      </View>
    </ModalBox>
  );
}

/** What the author has escaped already stays as it is. */
const escapedOnce = (address: string) => encodeURI(address).replace(/%25(?=[\da-f]{2})/gi, '%');

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { backgroundColor: Theme.BLACK1 },
  waiting: { ...CommonStyles.webViewLoaderStyle, alignItems: 'center', justifyContent: 'center' },
  placeholder: { width: 120, height: 120 },
  close: { position: 'absolute', top: 8, end: 8, borderRadius: 22, backgroundColor: Theme.SCAN_BACKGROUND },
});
