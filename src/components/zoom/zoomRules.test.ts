import { isOnContent, keptInside, zoomedAbout } from './zoomRules';

const BOX = { width: 300, height: 600 };
const SLIDE = { width: 300, height: 200 };

test('what is under the fingers stays there, in and out again', () => {
  const start = { scale: 1, x: 0, y: 200 };
  const zoomed = zoomedAbout({ x: 100, y: 250 }, start, 4);
  expect(zoomed).toEqual({ scale: 4, x: -300, y: 50 });
  expect(zoomedAbout({ x: 100, y: 250 }, zoomed, 1)).toEqual(start);
});

test.each([
  [
    { scale: 2, x: 50, y: -900 },
    { scale: 2, x: 0, y: 100 },
  ],
  [
    { scale: 4, x: -5000, y: -5000 },
    { scale: 4, x: -900, y: -200 },
  ],
  [
    { scale: 4, x: -20, y: -30 },
    { scale: 4, x: -20, y: -30 },
  ],
])('a picture is never dragged out of its box: %j', (wanted, kept) => {
  expect(keptInside(wanted, SLIDE, BOX)).toEqual(kept);
});

test('a tap above a slide is beside it, until the slide is enlarged', () => {
  expect(isOnContent({ x: 150, y: 150 }, { scale: 1, x: 0, y: 200 }, SLIDE)).toBe(false);
  expect(isOnContent({ x: 150, y: 150 }, { scale: 2, x: -150, y: 100 }, SLIDE)).toBe(true);
});
