import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { BarcodeScannerCamera } from '@/components/camera/BarcodeScannerCamera';
import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { Picture } from '@/components/images/Picture';
import { showNotice } from '@/components/notice/showNotice';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { FileUploadProgressView } from '@/components/views/media/upload/FileUploadProgressView';
import { ApprovalStatus } from '@/components/views/quiz/proctoring/ApprovalStatus';
import { ProctoringIdentityService } from '@/components/views/quiz/proctoring/ProctoringIdentityService';
import { AppConfig } from '@/core/AppConfig';
import { unlessDone } from '@/core/http/unlessDone';
import { FileContextTypes } from '@/core/tables/fileContextTypes';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { FaceCaptureControls } from './FaceCaptureControls';
import { FaceCaptureStep, useFaceCapture } from './useFaceCapture';

interface Props {
  ref: ModalRef;
  /** The photo is registered, and waits for an administrator. */
  onUploadComplete: () => void;
}

/** Takes the photo by which proctored quizzes recognise the learner. */
export const FaceCaptureModal = ({ ref, onUploadComplete }: Props) => (
  <ModalBox
    ref={ref}
    position="fullScreen"
    accessibilityLabel={texts().activity.quiz.faceCapture.captureImage}
    style={styles.page}
  >
    <FaceCapture onUploadComplete={onUploadComplete} onClose={() => ref.current?.close()} />
  </ModalBox>
);

interface CaptureProps extends Pick<Props, 'onUploadComplete'> {
  onClose: () => void;
}

/** Exists only while the modal is open, so that each opening starts with the camera. */
function FaceCapture({ onUploadComplete, onClose }: CaptureProps) {
  const capture = useFaceCapture();
  const { width, height } = useWindowDimensions();
  const size = Math.min(width, height - PANEL_HEIGHT - CLOSE_ROW_HEIGHT);
  const { faceCapture } = texts().activity.quiz;

  async function register(address: string | undefined) {
    if (!address) return capture.fail(faceCapture.uploadedImageFailed);
    try {
      await unlessDone(
        ProctoringIdentityService.modifyProctoredIdentityVerificationStatus({
          verificationStatus: ApprovalStatus.PENDING_VERIFICATION,
          imageUrl: address,
        }),
        async (signal) =>
          (await ProctoringIdentityService.getFaceVerificationStatusForProctored(signal)).imageUrl ===
          address,
      );
      onUploadComplete();
      showNotice({ text: faceCapture.sendForAdminApproval, color: 'SUCCESS' });
    } catch {
      showNotice({ text: faceCapture.uploadedImageFailed, color: 'ALERT' });
    }
    onClose();
  }

  return (
    <>
      <AppStatusBar translucent barStyle={BarStyle.LIGHT} />
      <View style={styles.closeRow}>
        <CloseButton
          name={AppImages.cancelSVG}
          size={16}
          color={Theme.ALERT}
          style={styles.close}
          onPress={onClose}
        />
      </View>
      <View style={styles.stage}>
        <View style={{ width: size, height: size }}>
          {capture.photo ? (
            <Picture source={capture.photo} style={CommonStyles.flex} />
          ) : (
            capture.step === FaceCaptureStep.CAPTURING && (
              <BarcodeScannerCamera
                cameraRef={capture.camera}
                type="front"
                mirrorImage
                playSoundOnCapture
                showCameraFrame
                onCameraReady={capture.becomeReady}
                onMountError={capture.failToCapture}
                onClose={onClose}
              />
            )
          )}
        </View>
      </View>
      {capture.step === FaceCaptureStep.UPLOADING && capture.photo ? (
        <View style={styles.uploadPanel}>
          <FaceUpload
            photo={capture.photo}
            onUploadComplete={(address) => void register(address)}
            onUploadCancel={onClose}
          />
        </View>
      ) : (
        <View style={styles.panel}>
          <FaceCaptureControls {...capture} />
        </View>
      )}
    </>
  );
}

interface UploadProps {
  photo: string;
  onUploadComplete: (address: string | undefined) => void;
  onUploadCancel: () => void;
}

function FaceUpload({ photo, onUploadComplete, onUploadCancel }: UploadProps) {
  const [file] = useState(() => {
    const { userId, dbPointer } = AppConfig.getAppUser() ?? {};
    return { fileName: `Proctored_${userId}_${dbPointer}.jpg`, uri: photo };
  });
  return (
    <FileUploadProgressView
      fileResponse={file}
      contextId={0}
      contextType={FileContextTypes.FILE_ATTACHMENT}
      isSuccessSilent
      onUploadComplete={({ url }) => onUploadComplete(url)}
      onUploadCancel={onUploadCancel}
    />
  );
}

const { Theme } = CurrentTheme;
const PANEL_HEIGHT = 190;
const CLOSE_ROW_HEIGHT = 52;

const styles = AppStyleSheet.create({
  page: { backgroundColor: Theme.BLACK },
  closeRow: {
    height: CLOSE_ROW_HEIGHT,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingHorizontal: 12,
  },
  close: { width: 36, height: 36, borderRadius: 18, backgroundColor: Theme.WHITE },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  panel: {
    ...CommonStyles.readingColumn,
    minHeight: PANEL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 16,
  },
  uploadPanel: {
    alignItems: 'center',
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: Theme.WHITE,
  },
});
