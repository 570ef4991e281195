import { useEffect, useRef } from 'react';
import { Keyboard, Platform, type TextInput, View } from 'react-native';

import { type FormScrollHandle, FormScrollView } from '@/components/keyboard/FormScrollView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { FaceRegistration } from '@/components/views/profile/face/FaceRegistration';
import { getEditStateForInputFields } from '@/components/views/profile/record/editRules';
import type { ProfileRecord } from '@/components/views/profile/record/ProfileRecord';
import {
  FACE_ROW_ID,
  getModifiedProfileDataForInput,
  InputType,
  type ProfileRow,
  withFaceRow,
} from '@/components/views/profile/record/profileRows';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { ScreenProps } from '@/navigation/slots';

import { ProfileInputRow } from './ProfileInputRow';
import { ProfilePhoto } from './ProfilePhoto';
import type { Refusal } from './useProfile';

interface Props extends Pick<ScreenProps<'MyProfileView'>, 'navigation'> {
  record: ProfileRecord;
  /** As the server has it. */
  savedRecord: ProfileRecord;
  isEditing: boolean;
  refusal: Refusal | undefined;
  showsFaceStatus: boolean;
  wantsFaceCapture: boolean;
  onChange: (rowId: string, value: string) => void;
  onChangePassword: () => void;
}

const NAMES = ['firstName', 'lastName'];

export function ProfileForm({ record, isEditing, refusal, onChange, ...props }: Props) {
  const { navigation, savedRecord, showsFaceStatus, wantsFaceCapture, onChangePassword } = props;
  const form = useRef<FormScrollHandle>(null);
  const places = useRef(new Map<string, View | null>());
  const inputs = useRef(new Map<string, TextInput | null>());

  useEffect(() => {
    if (refusal) form.current?.reveal(places.current.get(refusal.rowId) ?? null);
  }, [refusal]);

  const ownRows = getModifiedProfileDataForInput(record);
  const hasFaceRow = showsFaceStatus && ApplicationConfiguration.isProctoredAssessmentEnabled;
  const rows = (hasFaceRow ? withFaceRow(ownRows) : ownRows).filter(({ hidden }) => !hidden);

  /** A list is opened by hand: before it the keyboard goes. */
  function goToRowAfter(row: ProfileRow) {
    const next = rows
      .slice(rows.indexOf(row) + 1)
      .find(({ id, type }) => type === InputType.DROPDOWN || inputs.current.get(id));
    const input = next && inputs.current.get(next.id);
    if (input) input.focus();
    else Keyboard.dismiss();
  }

  const draw = (row: ProfileRow) => (
    <View
      key={row.id}
      ref={(place) => void places.current.set(row.id, place)}
      style={NAMES.includes(row.id) && CommonStyles.flex}
    >
      {row.id === FACE_ROW_ID ? (
        <FaceRegistration config={row} navigation={navigation} wantsCapture={wantsFaceCapture} />
      ) : (
        <ProfileInputRow
          config={row}
          editState={getEditStateForInputFields(row.id, isEditing)}
          refusal={refusal?.rowId === row.id ? refusal : undefined}
          inputRef={(input) => void inputs.current.set(row.id, input)}
          onChangeText={(value) => onChange(row.id, value)}
          onSubmit={() => goToRowAfter(row)}
          onChangePassword={onChangePassword}
        />
      )}
    </View>
  );

  return (
    <FormScrollView
      ref={form}
      keyboardDismissMode={Platform.OS === 'ios' ? 'on-drag' : 'none'}
      contentContainerStyle={styles.form}
    >
      <ProfilePhoto
        navigation={navigation}
        record={record}
        savedRecord={savedRecord}
        isEditing={isEditing}
        onChange={(photo) => onChange('userImage', photo)}
      />
      <View style={styles.names}>{rows.filter(({ id }) => NAMES.includes(id)).map(draw)}</View>
      {rows.filter(({ id }) => !NAMES.includes(id)).map(draw)}
    </FormScrollView>
  );
}

const styles = AppStyleSheet.create({
  form: { ...CommonStyles.readingColumn, paddingHorizontal: 16, paddingBottom: 24 },
  names: { flexDirection: 'row', gap: 16 },
});
