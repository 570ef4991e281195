import { useRef } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { FilePickerHandle } from '@/components/views/media/picker/FilePicker';
import { PhotoPicker } from '@/components/views/media/picker/PhotoPicker';
import { canEditProfilePicture } from '@/components/views/profile/record/editRules';
import type { ProfileRecord } from '@/components/views/profile/record/ProfileRecord';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { pickedPhotoData } from '@/core/files/photoData';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import type { PickedMedia } from '@/platform/pickers/DevicePickers';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The camera's own limit. A photo from the gallery would be ten times as large, and travels with each save. */
const LARGEST_SIDE = 1000;

interface Props {
  navigation: Navigator;
  record: ProfileRecord;
  /** What the organisation knows of the user, which they can have as a document. */
  savedRecord: ProfileRecord;
  isEditing: boolean;
  onChange: (photo: string) => void;
}

/** The user's picture. A new one reaches the server with the next save. */
export function ProfilePhoto({ navigation, record, savedRecord, isEditing, onChange }: Props) {
  const picker = useRef<FilePickerHandle>(null);
  const isEditable = canEditProfilePicture(isEditing);
  const { profile } = texts();

  const take = async (photo: PickedMedia) => onChange(await pickedPhotoData(photo));

  return (
    <View style={styles.block}>
      <AppTouchable
        borderLessRipple
        disabled={!isEditable}
        aria-label={profile.selectProfileImage}
        style={styles.photo}
        onPress={() => picker.current?.openPicker()}
      >
        <ProfileAvatar
          size={100}
          name={`${record.firstName} ${record.lastName}`}
          profileImage={record.userImage}
        />
        {isEditable && (
          <View testID="photoBadge" style={styles.badge}>
            <Glyph name={AppImages.editSVG} size={16} color={Theme.WHITE} />
          </View>
        )}
      </AppTouchable>
      {ApplicationConfiguration.isPrivacyControlEnabled && (
        <AppTouchable
          style={styles.link}
          onPress={() => navigateTo(navigation, 'MyProfileInfoWebView', { profileData: savedRecord })}
        >
          <Glyph name={AppImages.downloadSVG} size={16} color={linkColor} />
          <AppText type={TextType.SEMIBOLD} style={styles.linkText}>
            {profile.PIIDataPdf.DownloadPIICTA}
          </AppText>
        </AppTouchable>
      )}
      <PhotoPicker ref={picker} maxSize={LARGEST_SIDE} onPick={take} />
    </View>
  );
}

const { Theme } = CurrentTheme;
const linkColor = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  block: { alignItems: 'center', gap: 4, paddingTop: 24, paddingBottom: 12 },
  photo: { borderRadius: 50 },
  badge: {
    position: 'absolute',
    bottom: 0,
    end: 0,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 16,
    borderColor: Theme.WHITE,
    backgroundColor: Theme.NEUTRALCOLOR,
  },
  link: { minHeight: TOUCH_TARGET, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8 },
  linkText: { color: linkColor },
});
