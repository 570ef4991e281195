const listField = (fieldId: number, fieldName: string, choices: Record<number, string>) => ({
  fieldId,
  fieldName,
  fieldType: 'List',
  allowedValues: Object.entries(choices).map(([id, listItemValue]) => ({
    listItemId: Number(id),
    listItemValue,
  })),
  values: Object.values(choices),
});

/** What the organisation records about its people, beyond name and role. */
export const makeUserDefinedFields = () => [
  listField(3, 'Region', { 1: 'North', 2: 'West', 3: 'South' }),
  listField(7, 'Employee band', { 12: 'Field Staff', 13: 'Managers and Trainers' }),
];
