import { holdsText } from './holdsText';

test.each([
  ['Budgets', 'BUD', true],
  ['Budgets', 'bid', false],
  [null, '', true],
  ['Müşteri ilişkileri', 'İlişki', true],
  ['İletişim', 'iletişim', true],
  ['Isı yalıtımı', 'ısı', true],
])('%s is found by "%s": %s', (text, typed, isFound) => {
  expect(holdsText(text, typed)).toBe(isFound);
});
