import { useRef } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { FilePickerHandle } from '@/components/views/media/picker/FilePicker';
import { PhotoPicker } from '@/components/views/media/picker/PhotoPicker';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { certificatePhoto, type CertificatePhoto } from './certificateForm';

interface Props {
  photo?: CertificatePhoto;
  onChange: (photo: CertificatePhoto | undefined) => void;
}

export function PhotoField({ photo, onChange }: Props) {
  const picker = useRef<FilePickerHandle>(null);
  const { common, module } = texts();

  return (
    <>
      {photo ? (
        <View style={[styles.box, styles.filled]}>
          <Picture
            source={photo.uri}
            resizeMode="contain"
            accessibilityLabel={module.certificateImage}
            style={CommonStyles.flex}
          />
          <AppTouchable
            borderLessRipple
            aria-label={`${common.removeText}, ${module.certificateImage}`}
            style={[CommonStyles.topBarButtonContainer, styles.remove]}
            onPress={() => onChange(undefined)}
          >
            <View style={styles.disc}>
              <Glyph name={AppImages.cancelSVG} size={12} color={Theme.WHITE} />
            </View>
          </AppTouchable>
        </View>
      ) : (
        <AppTouchable style={styles.box} onPress={() => picker.current?.openPicker()}>
          <Glyph name={AppImages.attachmentSVG} size={24} />
          <AppText>{module.certificateImage}</AppText>
        </AppTouchable>
      )}
      <PhotoPicker
        ref={picker}
        maxSize={1000}
        onPick={async (picked) => onChange(await certificatePhoto(picked))}
      />
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: {
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 3,
    borderColor: Theme.NEUTRALCOLOR,
    backgroundColor: Theme.WHITE,
  },
  filled: { alignItems: 'stretch', padding: 4 },
  remove: { position: 'absolute', top: 0, end: 0 },
  disc: { padding: 6, borderRadius: 12, backgroundColor: Theme.NEUTRALCOLOR },
});
