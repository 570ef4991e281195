import { choiceOf } from './fieldValues';
import type { Records } from './makeRecords';
import type { User } from './users';

const EMPLOYEE_BAND = 7;
const EMERGENCY_CONTACT = 9;

/** What the organisation records about a person, in the order of the profile: two choices and a text. */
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
];

type ProfileField = ReturnType<typeof profileFieldsOf>[number];

/** The member of a saved profile that holds the field: "Emergency Contact" is `emergency_Contact`. */
export function profileKeyOf({ fieldName }: ProfileField) {
  const [first = '', ...rest] = fieldName.split(' ');
  return [first.toLowerCase(), ...rest].join('_');
}

/** The first entry of a list, "Select …", has the id -1. */
export const canHold = ({ fieldType, allowedValues, isMandatory }: ProfileField, value: unknown) =>
  fieldType === 'List'
    ? allowedValues.some(({ listItemId }) => String(listItemId) === value) ||
      (!isMandatory && (value === '' || value === '-1'))
    : typeof value === 'string';

export const takeProfileFields = (user: User, values: Record<number, string>) =>
  Object.assign(user, {
    region: Number(values[3]),
    employeeBand: Number(values[EMPLOYEE_BAND]),
    emergencyContact: values[EMERGENCY_CONTACT],
  });
