import type { Records } from './makeRecords';
import type { User } from './users';

/** Which of a field's choices a person has, by the field's id. */
const choices: Record<number, (user: User) => number> = {
  3: ({ region }) => region,
  7: ({ employeeBand }) => employeeBand,
};

export const choiceOf = (user: User, fieldId: number) => choices[fieldId]?.(user) ?? 0;

type UserField = Records['userDefinedFields'][number];

const wordOf = (user: User, { fieldId, allowedValues }: UserField) =>
  allowedValues.find(({ listItemId }) => listItemId === choiceOf(user, fieldId))?.listItemValue ?? '';

/** In words, under the field's name with a small first letter: "employee band": "Field Staff". */
export const fieldValuesOf = ({ userDefinedFields }: Records, user: User) =>
  Object.fromEntries(
    userDefinedFields.map((field) => [
      field.fieldName.charAt(0).toLowerCase() + field.fieldName.slice(1),
      wordOf(user, field),
    ]),
  );

/** In words, under the field's id. */
export const fieldValuesById = ({ userDefinedFields }: Records, user: User) =>
  Object.fromEntries(userDefinedFields.map((field) => [field.fieldId, wordOf(user, field)]));
