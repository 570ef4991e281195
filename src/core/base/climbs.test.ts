import { climbs } from './climbs';

const SERVER = 'https://acme.test/api/teams';

test.each([
  '/../team/9',
  '/..',
  '\\..\\team',
  '/%2e%2E/team',
  '/..%2F..%2fteam',
  '/..%5cteam',
  '/%252e%252e%252Fteam',
  '/%25%32%65%25%32%65%25%32%66team',
  '/.\t./team',
  '/..;/team',
  '/..%3Bx=1/team',
  '/3%2F..%2F9?x=1',
])('%j leaves its folder', (path) => expect(climbs(SERVER + path)).toBe(true));

test.each(['/3', '/a..b/..c/d../...', '/Lead%2FManager', '/50%25/a;b', '/3?file=../a/..%2Fb', '/3#/../a'])(
  '%j stays in it',
  (path) => expect(climbs(SERVER + path)).toBe(false),
);
