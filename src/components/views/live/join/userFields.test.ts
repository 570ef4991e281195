import { fieldsByName } from './userFields';

test('fields are known by their camelised names, of two alike the later', () => {
  const fields = ['Employee Code', 'first name', 'BU Head', 'on-site', 'employee code'];
  expect(fieldsByName(fields.map((fieldName, fieldValue) => ({ fieldName, fieldValue })))).toEqual({
    employeeCode: 4,
    firstName: 1,
    bUHead: 2,
    'on-Site': 3,
  });
});
