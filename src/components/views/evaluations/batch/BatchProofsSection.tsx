import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { ImageWithAltText } from '@/components/images/ImageWithAltText';
import { LoadingState } from '@/components/lists/LoadingState';
import { NextPageFooter } from '@/components/lists/NextPageFooter';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { ProofAttachment } from '@/components/views/classroom/attendance/BatchApi';
import {
  AttachmentOptionsSheet,
  type AttachmentOptionsSheetHandle,
} from '@/components/views/media/picker/AttachmentOptionsSheet';
import { FilePicker, type FilePickerHandle } from '@/components/views/media/picker/FilePicker';
import {
  FILE_PICKER_OPTIONS_ID,
  type FilePickerResult,
} from '@/components/views/media/picker/FilePickerResult';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import type { MediaSettings } from '@/platform/pickers/DevicePickers';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ProofImageModal } from './ProofImageModal';
import type { BatchProofs } from './useBatchProofs';

const PHOTOS: MediaSettings = { mediaType: 'photo' };
const PICTURE_SIZE = 120;

/** The photos that show that the batch has taken place, to add, to look at and to delete. */
export function BatchProofsSection({ proofs, status, ...changes }: BatchProofs) {
  const sources = useRef<AttachmentOptionsSheetHandle>(null);
  const picker = useRef<FilePickerHandle>(null);
  const confirmation = useRef<ModalHandle>(null);
  const [onView, setOnView] = useState<string>();
  const [unwanted, setUnwanted] = useState<ProofAttachment>();
  const { classroom, common, fileUpload, module } = texts();

  if (!proofs)
    return (
      <NextPageFooter
        nextPage={status.loadingState === LoadingState.FETCHING ? 'loading' : (status.failure ?? 'broken')}
        loadingText={classroom.fetchingProofs}
        onRetry={() => void status.reload()}
      />
    );

  function take(result: FilePickerResult) {
    if (result.error || !result.response.uri) return;
    const isFromCamera = result.id === FILE_PICKER_OPTIONS_ID.CAMERA;
    void (isFromCamera ? changes.sendPhoto : changes.sendIfPicture)(result.response);
  }

  function askToDelete(proof: ProofAttachment) {
    setUnwanted(proof);
    confirmation.current?.open();
  }

  return (
    <View style={styles.section}>
      {proofs.length > 0 && (
        <ScrollView horizontal contentContainerStyle={styles.proofs} style={styles.strip}>
          {proofs.map((proof, index) => (
            <View key={proof.attachmentId}>
              <ImageWithAltText
                disabled={false}
                uri={proof.fileUrl}
                thumbnail={AppImages.pictureFrame}
                size={PICTURE_SIZE}
                containerStyle={styles.picture}
                pictureStyles={styles.picture}
                accessibilityLabel={`${common.cameraText} ${index + 1}`}
                onPress={() => setOnView(proof.fileUrl)}
              />
              <AppTouchable
                aria-label={`${common.deleteText} ${index + 1}`}
                style={styles.delete}
                onPress={() => askToDelete(proof)}
              >
                <Glyph name={AppImages.trash} size={16} />
                <AppText type={TextType.SNORMAL}>{common.deleteText}</AppText>
              </AppTouchable>
            </View>
          ))}
        </ScrollView>
      )}
      <AppTouchable style={styles.add} onPress={() => sources.current?.openModal()}>
        <Glyph name={AppImages.addCamera} size={24} color={ACTION_COLOR} />
        <AppText type={TextType.SEMIBOLD} style={{ color: ACTION_COLOR }}>
          {classroom.addProof}
        </AppText>
      </AppTouchable>

      <AttachmentOptionsSheet
        ref={sources}
        options={[
          {
            name: PlatformUtils.isiOS() ? fileUpload.photos : fileUpload.gallery,
            icon: AppImages.photoThumbnailSVG,
            onPress: () => picker.current?.openPhotosAndVideos(),
          },
          {
            name: common.cameraText,
            icon: AppImages.cameraSVG,
            onPress: () => picker.current?.openCamera(),
          },
        ]}
      />
      <FilePicker ref={picker} photosAndVideosConfig={PHOTOS} onFileStatusChange={take} />
      <ConfirmationModal
        ref={confirmation}
        title={common.alert.deleteConfirmationText}
        message={fileUpload.deleteFileAlertMessage}
        cancelButtonText={module.cancelText}
        submitButtonText={common.deleteText}
        onCancel={() => confirmation.current?.close()}
        onSubmit={() => {
          confirmation.current?.close();
          if (unwanted) void changes.remove(unwanted.attachmentId);
        }}
      />
      <ProofImageModal fileUrl={onView} onClose={() => setOnView(undefined)} />
    </View>
  );
}

const { Theme } = CurrentTheme;
const ACTION_COLOR = brandOn(Theme.BACKGROUNDCOLOR);

const styles = AppStyleSheet.create({
  section: { gap: 8 },
  strip: { marginHorizontal: -16 },
  proofs: { gap: 12, paddingHorizontal: 16 },
  picture: { borderRadius: 5 },
  delete: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  add: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: ACTION_COLOR,
    borderRadius: 5,
  },
});
