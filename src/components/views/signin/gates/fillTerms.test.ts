import { fillTerms } from './fillTerms';

const ASHA = {
  firstName: 'Asha',
  lastName: 'Rao',
  userId: 7,
  email: '',
  refreshToken: 'secret',
  contexts: [1],
};

test.each([
  ['Welcome %firstName%, read on', 'Welcome *Asha, *read on '],
  ['%firstName%-%lastName% %userId%', '*Asha-Rao 7 *'],
  ['a %email% b %nickname%', 'a *  *b *  *'],
  ['a %refreshToken% b %contexts% c %constructor%', 'a *  *b *  *c *  *'],
  ['50% or\n60 %', '50% or\n60 % '],
  ['', ''],
])('%j reads %j', (terms, shown) => {
  const runs = fillTerms(terms, ASHA);
  expect(runs.map(({ text, isFilled }) => (isFilled ? `*${text}*` : text)).join('')).toBe(shown);
});
