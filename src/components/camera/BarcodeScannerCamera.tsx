import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { AppLoader } from '@/components/motion/AppLoader';
import { showNotice } from '@/components/notice/showNotice';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import { openSettings } from '@/platform/app/openSettings';
import { askForCamera } from '@/platform/camera/askForCamera';
import { Camera } from '@/platform/camera/Camera';
import type { CameraProps } from '@/platform/camera/CameraProps';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ScanFrame } from './ScanFrame';

interface Props extends Partial<Omit<CameraProps, 'ref'>> {
  cameraRef?: CameraProps['ref'];
  cameraStyle?: StyleProp<ViewStyle>;
  /** Of the preview. The camera's own, 4:3, is cut to fill the room that there is. */
  ratio?: '4:3' | '1:1';
  /** Reads codes, and marks where to hold them. */
  isBarcodeScanEnabled?: boolean;
  /** The larger frame, for a face. */
  showCameraFrame?: boolean;
  /** The user won't allow the camera: the caller should close what shows it. */
  onClose?: () => void;
}

const FACE_FRAME = 300;
const CODE_FRAME = 260;

/** A camera preview that asks for its own permission. It fills its parent, which needs a size. */
export function BarcodeScannerCamera({
  cameraRef,
  cameraStyle,
  ratio,
  isBarcodeScanEnabled,
  showCameraFrame,
  onBarcodeRead,
  onClose,
  type = 'back',
  autoFocus = true,
  flashMode = 'off',
  captureAudio = false,
  playSoundOnCapture = false,
  mirrorImage = false,
  ...reports
}: Props) {
  const isAllowed = useCameraPermission(() => onClose?.());

  return (
    <View style={[ratio === '1:1' ? styles.square : styles.filling, cameraStyle]}>
      {isAllowed === undefined && <AppLoader size="small" color={Theme.WHITE} style={styles.waiting} />}
      {isAllowed && (
        <>
          <Camera
            ref={cameraRef}
            {...{ type, autoFocus, flashMode, captureAudio, playSoundOnCapture, mirrorImage, ...reports }}
            onBarcodeRead={isBarcodeScanEnabled ? onBarcodeRead : undefined}
          />
          {(showCameraFrame || isBarcodeScanEnabled) && (
            <ScanFrame size={showCameraFrame ? FACE_FRAME : CODE_FRAME} />
          )}
        </>
      )}
    </View>
  );
}

/** Undefined until the user has answered. */
function useCameraPermission(onClose: () => void) {
  const [isAllowed, setIsAllowed] = useState<boolean>();
  const close = useLatestCallback(onClose);

  useEffect(() => {
    let isShown = true;
    void askForCamera().then((answer) => {
      if (!isShown) return;
      setIsAllowed(answer);
      if (!answer) offerSettings(close);
    });
    return () => void (isShown = false);
  }, [close]);

  return isAllowed;
}

function offerSettings(close: () => void) {
  const { common, activity } = texts();
  const explain = () =>
    showNotice({ text: activity.quiz.faceCapture.giveCameraPermissionManually, color: 'WARNING' });
  AppAlert.show({
    title: activity.quiz.cameraPermissionTitle,
    positiveText: common.proceedText,
    onPositive() {
      close();
      openSettings().catch(explain);
    },
    negativeText: common.cancelText,
    onNegative: close,
  });
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  // As dark as the picture begins.
  waiting: { backgroundColor: Theme.BLACK },
  filling: { flex: 1, overflow: 'hidden' },
  square: { width: '100%', aspectRatio: 1, overflow: 'hidden' },
});
