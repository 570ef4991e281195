import { providerAddress } from './providerAddress';

test.each([
  ['https://id.example/start?where=', 'https://id.example/start?where=https://acme.example'],
  ['https://id.example/start?where=x', 'https://id.example/start?where=x'],
  ['http://localhost:4000/sso?where=', 'http://localhost:4000/sso?where=https://acme.example&q=mobile'],
  ['https://localhost.evil.example/?a=1', 'https://localhost.evil.example/?a=1'],
])('%s opens as %s', (url, expected) => {
  expect(providerAddress(url, 'https://acme.example')).toBe(expected);
});
