import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { getUserDefinedFieldsByIds, getUserFieldTexts, type UserDefinedField } from './userDefinedFields';

const FIELDS: UserDefinedField[] = [
  {
    fieldId: 3,
    fieldName: 'Employee band',
    fieldType: 'List',
    allowedValues: [{ listItemId: 12, listItemValue: 'Senior' }],
  },
  { fieldId: 7, fieldName: 'Nickname', fieldType: 'String', allowedValues: null },
  { fieldId: 9, fieldName: 'HR Unit', allowedValues: [{ listItemId: 4, listItemValue: 'North' }] },
];

beforeEach(() => signIn());

test('fields are asked for with the bare list of their ids', async () => {
  const sent = stubServer({ 'api/admin/getUserDefinedFieldsbyIds': () => FIELDS });
  expect(await getUserDefinedFieldsByIds([3, 7])).toEqual(FIELDS);
  expect(sent[0]).toMatchObject({ method: 'POST', body: '[3,7]' });
});

test.each([204, 500])('status %i rejects', async (code) => {
  stubServer({ getUserDefinedFieldsbyIds: () => status(code) });
  await expect(getUserDefinedFieldsByIds([3])).rejects.toThrow();
});

test("a user's choices are put into words where a list explains them", () => {
  expect(
    getUserFieldTexts({ employee_band: '12', nickname: 'Ash', hr_Unit: '4', region: '12' }, FIELDS),
  ).toEqual({
    employee_band: 'Senior',
    nickname: '',
    hr_Unit: 'North',
    region: '',
  });
});
