// Small one-colour pictures, from the same set as the icon font. Screens tint most of them.
import { AMBER, box, disc, faint, icon, line, NAVY, ring, SLATE, STEEL, CLOUD, WHITE } from './shapes.mjs';

/**
 * 32 units make 96 pixels at the usual density of 3.
 */
const square = (...shapes) => ({ size: [32, 32], shapes });
/**
 * The icon is 34 units on a canvas of 32, so its grid hangs over by 1 on each side. That is about
 * the 8 of 256 units which the set leaves free at its edges (8 * 34 / 256 = 1.06), so the drawing
 * fills the canvas uncut.
 */
const symbol = (name, fill = SLATE) => square(icon(name, 16, 16, 34, fill));
/**
 * Only the disc is inside `faint`, so the icon on it stays fully opaque.
 */
const playerButton = (name) => ({
  size: [64, 64],
  shapes: [faint(0.55, disc(32, 32, 32, NAVY)), icon(name, 32, 32, 28, WHITE)],
});

/**
 * Keys are output paths, as in spots. In the loader, the arc runs from (24, 4) to (44, 24) with
 * radius 20: a quarter of the faint ring's own circle, so it lies exactly on it.
 */
export const symbols = {
  'images/loginIcon.png': symbol('sign-in', WHITE),
  'images/dash.png': symbol('minus'),
  'images/singleTick.png': symbol('check'),
  'images/doubleTick.png': symbol('checks'),
  'images/checks.png': symbol('checks', WHITE),
  'images/calendarView.png': symbol('list-dashes'),
  'images/calendarSubscriptionView.png': symbol('calendar-plus'),
  'images/leftArrowWhite.png': symbol('arrow-left', WHITE),
  'images/arrowDownBold.png': symbol('caret-down-bold'),
  'images/simpleClose.png': symbol('x'),
  'images/errorIcon.png': symbol('warning-circle-fill', '#ED1C24'),
  'images/questionMark.png': symbol('question'),
  'images/checkBoxIndeterminate.png': symbol('minus-square-fill'),
  'images/radioUnSelected.png': symbol('circle'),
  'images/radioSelected.png': square(icon('circle', 16, 16, 34, SLATE), disc(16, 16, 7.4, SLATE)),
  'images/artifactSvg.png': symbol('article', WHITE),
  'images/star.png': symbol('star-fill', AMBER),
  'images/shield.png': symbol('shield-check', NAVY),
  'images/medalRibbonStar.png': symbol('medal', NAVY),
  'images/moreFeatures.png': symbol('squares-four', NAVY),
  'images/playButtonSmall.png': symbol('play-fill'),
  'images/stop.png': symbol('stop-fill'),
  'images/playVideo.png': playerButton('play-fill'),
  'images/pauseVideo.png': playerButton('pause-fill'),
  'images/loaderIcon.png': {
    size: [48, 48],
    shapes: [faint(0.25, ring(24, 24, 20, WHITE, 4)), line('M24 4a20 20 0 0 1 20 20', WHITE, 4)],
  },
  'images/typing.png': {
    size: [48, 28],
    shapes: [
      box(0, 0, 48, 28, 14, CLOUD),
      disc(14, 14, 3, SLATE),
      disc(24, 14, 3, SLATE),
      disc(34, 14, 3, STEEL),
    ],
  },
};
