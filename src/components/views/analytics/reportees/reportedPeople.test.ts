import { stubServer } from '@test/server';

import { ANY_TYPE, completionOf, fetchDirectReportees, peopleOf } from './reportedPeople';

test("a person's modules become one entry, with the fields of the last row", () => {
  const row = (userId: number, completionPercentage: number, userName = '') => ({
    userId,
    completionPercentage,
    userName,
  });
  const people = peopleOf([row(9, 100), row(4, 0), row(9, 99.5), row(9, 100, 'asha')]);
  expect(people).toMatchObject([
    { userId: 4, moduleCount: 1, completionCount: 0 },
    { userId: 9, moduleCount: 3, completionCount: 2, userName: 'asha' },
  ]);
  expect([...people, { userId: 1 }].map(completionOf)).toEqual([0, 67, 0]);
});

test.each([
  [1, [4]],
  [ANY_TYPE, [4, 5]],
])('type %i of reporting brings the people %j', async (managerTypeId, people) => {
  const rows = [
    { userId: 4, managerTypeId: 1 },
    { userId: 5, managerTypeId: 2 },
  ];
  stubServer({ getOrganisationReportByUser: () => rows });
  const found = await fetchDirectReportees({ managerId: 3, managerTypeId });
  expect(found.map(({ userId }) => userId)).toEqual(people);
});
