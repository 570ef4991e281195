import { hasBadLanguage } from './hasBadLanguage';

test.each([
  'Thanks to Wang Li, Brian Cox, Dick, Willy, Fanny, Semen Petrov, Lars Kock and Ms Hoare',
  'Randi Lund, Bipul Chutia and Dick’s team closed the deal',
  'Open the drain cock, then the ball cock valve and the butt-welded flange',
  'It was tit for tat until we struck the mother lode',
  'A finger prick test; pain in the rectum, testicle, penis, vagina or breasts; bloody stool',
  'The store-cum-office passed summa cum laude',
])('a post may say: %s', (text) => {
  expect(hasBadLanguage(text)).toBe(false);
});

test.each([
  'What a dick',
  'You dickhead',
  'Fuck this, really',
  'this is SHIT!',
  'son-of-a-bitch',
  'He is a wanker and a cocksucker',
  'tum chutiya ho',
  'woh randi hai',
  'Madarchod',
])('a post is refused for: %s', (text) => {
  expect(hasBadLanguage(text)).toBe(true);
});
