import { choiceOf } from './fieldValues';
import type { Records } from './makeRecords';
import type { User } from './users';

const EMPLOYEE_BAND = 7;
const EMERGENCY_CONTACT = 9;

/** What the organisation records about a person, in the order of the profile: two choices, a text and a day. */
export const profileFieldsOf = ({ userDefinedFields }: Records, user: User) => [
  ...userDefinedFields.map(({ fieldId, fieldName, fieldType, allowedValues }) => ({
    fieldId,
    fieldName,
    fieldType,
    fieldValue: String(choiceOf(user, fieldId) || ''),
    isMandatory: fieldId === EMPLOYEE_BAND,
    allowedValues,
  })),
  {
    fieldId: EMERGENCY_CONTACT,
    fieldName: 'Emergency Contact',
    fieldType: 'String',
    fieldValue: user.emergencyContact,
    isMandatory: false,
    allowedValues: [],
  },
  {
    fieldId: 10,
    fieldName: 'First day at Acme',
    fieldType: 'Date',
    fieldValue: '2021-08-02',
    isMandatory: true,
    allowedValues: null,
  },
];

type ProfileField = ReturnType<typeof profileFieldsOf>[number];

/** The member of a saved profile that holds the field: "Emergency Contact" is `emergency_Contact`. */
export function profileKeyOf({ fieldName }: ProfileField) {
  const [first = '', ...rest] = fieldName.split(' ');
  return [first.toLowerCase(), ...rest].join('_');
}

/** The first entry of a list, "Select …", has the id -1. A day is for HR to enter. */
export function canHold(field: ProfileField, value: unknown) {
  const { fieldType, fieldValue, allowedValues, isMandatory } = field;
  if (fieldType === 'String') return typeof value === 'string';
  if (fieldType !== 'List') return value === fieldValue;
  return (
    !!allowedValues?.some(({ listItemId }) => String(listItemId) === value) ||
    (!isMandatory && (value === '' || value === '-1'))
  );
}

export const takeProfileFields = (user: User, values: Record<number, string>) =>
  Object.assign(user, {
    region: Number(values[3]),
    employeeBand: Number(values[EMPLOYEE_BAND]),
    emergencyContact: values[EMERGENCY_CONTACT],
  });
