import { type BarcodeSettings, type CameraOrientation, CameraView } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { CameraOrientations, type CameraProps } from './CameraProps';
import { prepareScanner } from './prepareScanner';

const { PORTRAIT, PORTRAIT_UPSIDE_DOWN, LANDSCAPE_LEFT, LANDSCAPE_RIGHT } = CameraOrientations;

const orientations: Record<CameraOrientation, number> = {
  portrait: PORTRAIT,
  portraitUpsideDown: PORTRAIT_UPSIDE_DOWN,
  landscapeLeft: LANDSCAPE_LEFT,
  landscapeRight: LANDSCAPE_RIGHT,
};

const CODES: BarcodeSettings = {
  barcodeTypes: [
    'qr',
    'aztec',
    'datamatrix',
    'pdf417',
    'code39',
    'code93',
    'code128',
    'ean8',
    'ean13',
    'upc_e',
  ],
};

/** The live picture. It fills its parent, which needs a size, and takes the permission for granted. */
export function Camera({ ref, playSoundOnCapture, onBarcodeRead, ...settings }: CameraProps) {
  const camera = useRef<CameraView>(null);
  const held = useRef<number>(PORTRAIT);
  const readsCodes = !!onBarcodeRead;

  useEffect(() => {
    if (readsCodes) prepareScanner();
  }, [readsCodes]);

  useImperativeHandle(ref, () => ({
    async takePictureAsync({ quality = 1 } = {}) {
      const picture = await camera.current?.takePictureAsync({
        quality,
        imageType: 'jpg',
        shutterSound: playSoundOnCapture,
        isImageMirror: settings.mirrorImage,
      });
      if (!picture) throw new Error('The camera is not running.');
      // Only iOS tells how it is held. Android turns the picture upright by it, so a wide one means sideways.
      const isSideways = Platform.OS === 'android' && picture.width > picture.height;
      const orientation = isSideways ? LANDSCAPE_LEFT : held.current;
      return { uri: picture.uri, deviceOrientation: orientation, pictureOrientation: orientation };
    },
  }));

  return (
    <CameraView
      ref={camera}
      style={styles.camera}
      facing={settings.type}
      // The library's "on" focuses once; its "off" goes on focusing.
      autofocus={settings.autoFocus ? 'off' : 'on'}
      flash={settings.flashMode}
      mute={!settings.captureAudio}
      mirror={settings.mirrorImage}
      animateShutter={playSoundOnCapture}
      responsiveOrientationWhenOrientationLocked
      barcodeScannerSettings={readsCodes ? CODES : undefined}
      onBarcodeScanned={onBarcodeRead && (({ type, data }) => onBarcodeRead({ type, data }))}
      onResponsiveOrientationChanged={({ orientation }) =>
        (held.current = orientations[orientation] ?? held.current)
      }
      onCameraReady={settings.onCameraReady}
      onMountError={settings.onMountError}
    />
  );
}

const styles = StyleSheet.create({ camera: { flex: 1 } });
