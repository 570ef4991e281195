import { securedAddress } from './securedAddress';

test.each([
  ['http://files.example/old.mp3?a=http://b', 'https://files.example/old.mp3?a=http://b'],
  ['HTTP://files.example', 'https://files.example'],
  ['https://files.example/new.mp3', 'https://files.example/new.mp3'],
  ['http://localhost:4000/a.mp3', 'http://localhost:4000/a.mp3'],
  ['http://acme.learn.localhost:4000/a.mp3', 'http://acme.learn.localhost:4000/a.mp3'],
  ['http://192.168.1.20:4000/a.mp3', 'http://192.168.1.20:4000/a.mp3'],
  ['file:///documents/a.mp3', 'file:///documents/a.mp3'],
])('%s is asked for as %s', (address, asked) => {
  expect(securedAddress(address)).toBe(asked);
});
