import { placeTooltip } from './placeTooltip';

const area = { width: 360, height: 640 };
const bubble = { width: 200, height: 40 };

test.each([
  ['centred below', 170, 300, 'bottom', { side: 'bottom', start: 80, top: 330, arrowAt: 100 }],
  ['centred above', 170, 300, 'top', { side: 'top', top: 250 }],
  ['inside the end edge, still pointing at it', 320, 300, 'bottom', { start: 152, arrowAt: 178 }],
  ['inside the start edge, the arrow off the corner', 0, 300, 'bottom', { start: 8, arrowAt: 14 }],
  ['above where there is no room below', 170, 600, 'bottom', { side: 'top', top: 550 }],
  ['below where there is no room above', 170, 20, 'top', { side: 'bottom', top: 50 }],
] as const)('the bubble stands %s', (_, start, top, wanted, place) => {
  expect(placeTooltip({ start, top, width: 20, height: 20 }, bubble, area, wanted)).toMatchObject(place);
});
