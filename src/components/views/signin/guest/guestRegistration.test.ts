import { guestRegistration, validateEmail } from './guestRegistration';

test.each([
  ['a@b.co', true],
  ['Priya.N_air-2@mail.north-wind.museum', true],
  ['a@b.c0m', true],
  ['a@b.c', false],
  ['a@example', false],
  ['a b@example.com', false],
  ['@example.com', false],
  ['a@.example.com', false],
])('"%s" is an e-mail address: %s', (email, expected) => {
  expect(validateEmail(email)).toBe(expected);
});

test.each(['', '%%%', btoa('{"moduleId":'), btoa('null')])('the token "%s" registers nobody', (token) => {
  expect(guestRegistration('Priya', 'priya@example.com', token)).toBeUndefined();
});
