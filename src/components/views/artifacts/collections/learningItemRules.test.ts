import { getLockedStatus, getModuleDuration } from './learningItemRules';

const NOW = '2026-03-10T12:00:00Z';
const PAST = '2026-03-10T11:59:00Z';
const enrolled = { isEnrolled: true, metaData: '{"isDueLockNeeded":true}' };

test.each([
  [{ ...enrolled, dueDate: PAST }, true],
  [{ ...enrolled, dueDate: NOW }, false],
  [{ ...enrolled, dueDate: null }, true],
  [{ ...enrolled, dueDate: 'soon' }, true],
  [{ ...enrolled, moduleDueDate: PAST }, false],
  [{ ...enrolled, metaData: '{', dueDate: PAST }, false],
  [{ ...enrolled, isEnrolled: false, dueDate: PAST, moduleDueDate: PAST }, false],
  [{ metaData: '{"isFixedDueDate":true}', moduleDueDate: PAST }, true],
])('%j is locked: %s', (item, isLocked) => {
  expect(getLockedStatus({ id: 1, ...item }, Date.parse(NOW))).toBe(isLocked);
});

test.each([
  [45, 1, '45 mins'],
  [61, 1, '1 hrs'],
  [63, 1, '2 hrs'],
  [90, 2, '2 mins'],
  [4000, 2, '2 hrs'],
])('a length of %i with entity type %i reads "%s"', (length, entityType, text) => {
  expect(getModuleDuration(length, entityType)).toBe(text);
});
