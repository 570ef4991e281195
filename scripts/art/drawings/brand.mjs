import { area, at, box, BRAND, disc, ground, line, NAVY, ripples, WHITE } from './shapes.mjs';

/** The mark, about 200 units wide around its origin: two pages open into a T that ends like a bookmark. */
function mark(first, second) {
  const page = 'M-10 59V-22C-10-58-32-80-67-80H-96V-43H-70C-52-43-40-32-40-13V80Z';
  return `${area(page, first, 6)}<g transform="scale(-1 1)">${area(page, second, 6)}</g>`;
}

/** The name, about 300 units wide around its origin, in one rounded stroke. */
const wordmark = (letters, dot) =>
  at(
    -148.5,
    34,
    {},
    line('M0-68H52M26-68V0', letters, 14),
    line('M54-23.5a24 24 0 1 0 48 0a24 24 0 1 0-48 0', letters, 14),
    line('M120-47L140 0L160-47', letters, 14),
    line('M182 0V-47M182-24C182-39 191-47 206-47', letters, 14),
    line('M228-47V0', letters, 14),
    line('M255 0V-47M255-26C255-40 264-47.5 276-47.5S297-40 297-26V0', letters, 14),
    disc(228, -71, 9.5, dot),
  );

/** The mark above the name, about 220 units each way around its origin. */
const logo =
  at(0, -38, { scale: 0.76 }, mark(BRAND, NAVY)) + at(0, 82, { scale: 0.62 }, wordmark(NAVY, BRAND));

const whiteMark = mark(WHITE, '#f6c6df');

export const brand = {
  // The watermark over videos.
  '../sandbox/assets/brevantaassetspublic/logo/Tovrin-logo.png': {
    size: [160, 44],
    shapes: [at(80, 24, { scale: 0.45 }, wordmark(WHITE, '#f6c6df'))],
  },
  'icon.png': {
    size: [256, 256],
    density: 4,
    shapes: [ground(BRAND), at(128, 133, { scale: 0.76 }, whiteMark)],
  },
  // Android shows only the middle two thirds, cut to the launcher's own shape.
  'adaptive-icon.png': {
    size: [256, 256],
    density: 4,
    shapes: [ground(BRAND), at(128, 134, { scale: 0.5 }, whiteMark)],
  },
  // Android keeps only its outline.
  'notification-icon.png': {
    size: [24, 24],
    density: 4,
    shapes: [at(12, 12, { scale: 0.105 }, mark(WHITE, WHITE))],
  },
  'favicon.png': {
    size: [32, 32],
    density: 2,
    shapes: [box(0, 0, 32, 32, 7, BRAND), at(16, 16.5, { scale: 0.115 }, whiteMark)],
  },
  'splash-icon.png': { size: [160, 160], density: 4, shapes: [at(80, 80, { scale: 0.62 }, logo)] },
  // Square, so that it covers any screen; on a phone its logo stands where the native splash had it.
  'images/loginsplashanimated.png': {
    size: [840, 840],
    density: 2,
    shapes: [
      ground(WHITE),
      ripples(640, 880, [150, 230, 310], BRAND, 0.04),
      ripples(200, -40, [120, 200], NAVY, 0.025),
      at(420, 420, { scale: 0.62 }, logo),
    ],
  },
  // It brings its own white: one sign-in page shows it on a dark picture, the other in a white circle.
  'images/loginlogo.png': {
    size: [180, 180],
    shapes: [disc(90, 90, 90, WHITE), at(90, 88, { scale: 0.54 }, logo)],
  },
  'images/topheader.png': {
    size: [80, 44],
    density: 4,
    shapes: [
      at(11, 22, { scale: 0.095 }, mark(WHITE, WHITE)),
      at(52, 22, { scale: 0.17 }, wordmark(WHITE, WHITE)),
    ],
  },
};
