import type { TextInputProps } from 'react-native';

import { AppConfig } from '@/core/AppConfig';
import { buildSettings } from '@/core/state/buildSettings';
import { texts } from '@/language/texts';
import { isListType, type UserDefinedField, UserDefinedFieldType } from '@/models/people/userDefinedFields';

import type { ProfileRecord } from './ProfileRecord';

export const InputType = { NORMAL: 1, DROPDOWN: 2, PASSWORD: 3, CUSTOM: 4 } as const;
export type InputType = (typeof InputType)[keyof typeof InputType];

export interface ProfileRow extends Pick<TextInputProps, 'autoCorrect' | 'autoCapitalize' | 'keyboardType'> {
  id: string;
  label: string;
  /** Of a list, the chosen item's text: empty while none of the items is chosen. */
  value: string;
  type?: InputType;
  /** Must be filled before the profile can be saved. */
  mandatory?: boolean;
  /** Dimmed, and never typed into. */
  disabled?: boolean;
  hidden?: boolean;
  selectedValue?: number;
  dropDownValues?: Choice[];
}

export type Choice = NonNullable<UserDefinedField['allowedValues']>[number];

export const FACE_ROW_ID = 'faceVerification';

const PLAIN = { autoCorrect: false, autoCapitalize: 'none' } as const;

/** The form's rows, in their order. */
export function getModifiedProfileDataForInput(record: ProfileRecord): ProfileRow[] {
  const { profile } = texts();
  const user = AppConfig.getAppUser();
  const isLocked = user?.disableProfileEdit();
  const isPasswordFixed = user?.disablePasswordChange();
  const isPasswordSalted = user?.isPasswordSalted();

  return [
    { id: 'firstName', label: profile.firstName, value: record.firstName, mandatory: true },
    { id: 'lastName', label: profile.lastName, value: record.lastName },
    {
      id: 'email',
      label: profile.emailId,
      value: record.email,
      disabled: isLocked,
      keyboardType: 'email-address',
      ...PLAIN,
    },
    {
      id: 'mobileNumber',
      label: profile.mobileNumber,
      value: record.mobileNumber,
      disabled: isLocked,
      hidden: buildSettings.HIDE_MOBILE_NUMBER === 'true',
      keyboardType: 'phone-pad',
      ...PLAIN,
    },
    { id: 'userName', label: profile.userId, value: record.userName, disabled: true },
    {
      id: 'password',
      label: profile.password,
      value: '',
      type: InputType.PASSWORD,
      disabled: isPasswordFixed || isPasswordSalted,
      hidden: isPasswordFixed && isPasswordSalted,
    },
    ...record.organizationalMetaDataFields.map(rowOf),
  ];
}

function rowOf(field: UserDefinedField): ProfileRow {
  const { fieldId, fieldName, fieldType, fieldValue, allowedValues } = field;
  const row = { id: String(fieldId), label: fieldName, mandatory: !!field.isMandatory };
  const isText = (fieldType || UserDefinedFieldType.STRING).toLowerCase() === 'string';
  if (isText) return { ...row, value: fieldValue ?? '' };

  const dropDownValues = allowedValues ?? [];
  // A list without items, or of a kind that came later, such as a day: nobody is asked for what they can't enter.
  if (dropDownValues.length === 0) {
    const value = isListType(field) ? '' : (fieldValue ?? '');
    return { ...row, value, mandatory: false, disabled: true };
  }
  const chosen = dropDownValues.find(({ listItemId }) => String(listItemId) === String(fieldValue));
  return {
    ...row,
    type: InputType.DROPDOWN,
    value: chosen?.listItemValue ?? '',
    selectedValue: chosen?.listItemId,
    dropDownValues,
  };
}

/** The list with the row of the registered face, which follows the mobile number. */
export function withFaceRow(rows: ProfileRow[]): ProfileRow[] {
  const faceRow = {
    id: FACE_ROW_ID,
    label: texts().profile.faceVerification,
    value: '',
    type: InputType.CUSTOM,
  };
  return [...rows.slice(0, 4), faceRow, ...rows.slice(4)];
}

const isEmpty = ({ type, value, selectedValue }: ProfileRow) =>
  type === InputType.DROPDOWN ? selectedValue === undefined : !value.trim();

/** The first row that keeps the profile from being saved. */
export const checkMandatoryValues = (rows: ProfileRow[]) => rows.find((row) => row.mandatory && isEmpty(row));
