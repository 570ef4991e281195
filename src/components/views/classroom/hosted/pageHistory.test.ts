import { stepBack, type Visited, withPage } from './pageHistory';

const COURSE = 'https://partner.test/course/7/#/start';

const visit = (...urls: string[]) =>
  urls.reduce<Visited[]>((history, url) => withPage(history, { url, canGoBack: true }, COURSE), []);

test("the course's own pages, a sign-on and a reload leave no trace", () => {
  const pages = [
    'https://partner.test/course/7/#/b',
    'https://sso.test/ACS.do',
    'https://a.test',
    'https://a.test',
  ];
  expect(visit(...pages).map(({ url }) => url)).toEqual(['https://a.test']);
});

test('after three links, back steps through them, and then leaves', () => {
  let history = visit('https://a.test', 'https://b.test', 'https://c.test');
  const presses = [1, 2, 3].map(() => {
    const step = stepBack(history);
    history = step.history;
    return step.isInside;
  });
  expect(presses).toEqual([true, true, false]);
});
