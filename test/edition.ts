// Unit tests run as the sandbox edition, whichever edition was built last.
jest.mock('@/generated/edition.json', () =>
  require('node:util').parseEnv(require('node:fs').readFileSync('editions/sandbox.env', 'utf8')),
);
