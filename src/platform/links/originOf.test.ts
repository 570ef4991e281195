import { originOf, originsOf } from './originOf';

test.each([
  'https://pages.example',
  'https://pages.example/a/b?c=d#e',
  'https://pages.example?next=https://evil.example',
  'HTTPS://Pages.Example/Path',
  ' https://pages.example:443/',
  'https://pages.example:0443/',
  'https://pages.example:/',
  'https://pages.example:80/',
  'http://pages.example:80/',
  'http://pages.example:443/',
  'http://localhost:4000/pages/',
  'http://[::1]:4000/',
  'https://user:secret@pages.example/',
  'https://pages.example@evil.example/',
  'https://pages.example:443@evil.example/',
  'https://a@pages.example@evil.example/',
  'https://evil.example/@pages.example',
  'https://evil.example#@pages.example',
  'https://evil.example?@pages.example',
  'https://pages.example.evil.example/',
])('%s has the origin that a browser gives it', (address) => {
  expect(originOf(address)).toBe(new URL(address).origin);
});

test.each([
  '',
  'null',
  'about:blank',
  'pages.example',
  'file:///data/index.html',
  'javascript://pages.example/%0aalert(1)',
  'data:text/html,https://pages.example',
  'https://evil.example\\@pages.example/',
  'https://pages.example\n.evil.example/',
  'https://pages.example%2eevil.example/',
  'https://pages.example:443.evil.example/',
])('%j has none', (address) => {
  expect(originOf(address)).toBeUndefined();
});

test('an origin that is named twice is posted to once, and an unset address trusts nobody', () => {
  expect(originsOf(['https://a.example/x', '', 'https://A.example:443'])).toEqual(['https://a.example']);
});
