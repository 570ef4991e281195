// Symbols for headers and rows, each at a size of its own.
import { Circle, LinearGradient, Path, Stop } from 'react-native-svg';

import { commonHeaderTintColor } from '@/components/styles/CommonStyles';
import type { Drawing, Family } from '@/illustrations/Drawing';
import { disc } from '@/illustrations/outlines';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { roundedBox } from './roundedBox';

const TRANSLATE =
  'M2 5H16M9 3V5M13 5c-1 5-4 9.5-9 13M5.5 8.5c1.5 3 3.5 5.5 6 7.5M13 21l4.5-10L22 21M14.5 18h6';
/**
 * The screen is a hole, which needs the even-odd fill given where the path is used. The box runs
 * from 1.7 to 18.3 and the hole from 2.9 to 17.1, which leaves a frame 1.2 wide at the sides. The
 * base starts at y 12, where the box ends, so the two don't overlap and cut each other out.
 */
const LAPTOP = `${roundedBox(1.7, 0.3, 16.6, 11.7, 1.4)}M2.9 1.6H17.1V10.75H2.9ZM0 12H20v.83H0Z`;
const PHONE = `${roundedBox(0.2, 0.8, 11.6, 18.4, 1.7)}M1 3.3H11V16.7H1Z`;
const UP_ARROW = 'M7.4 1q.55-.6 1.1 0l6.6 7.8q.6.9-.5.9H11.9V16q0 1-1 1H4.9q-1 0-1-1V9.7H1.3q-1.1 0-.5-.9Z';
/**
 * Pole and cloth are one outline, and the gradient of flagView tells them apart. It runs from x
 * 0.1 to 15.6, so the brown holds until about 1.5 and the theme colour is reached at about 3.5,
 * just past the pole, which is 2 wide.
 */
const FLAG = 'M0 1a1 1 0 0 1 2 0H14a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2H2v7a1 1 0 0 1-2 0Z';
/**
 * A closed outline and not a stroked line, because surveyStatus adds it to a disc and fills both
 * by the even-odd rule, which leaves the tick open to the ground behind.
 */
const TICK =
  'M3.9 9.7l2.7 2.7a.9.9 0 0 0 1.3 0l6.2-6.2a.9.9 0 0 0-1.3-1.3L7.2 10.5L5.2 8.4a.9.9 0 0 0-1.3 1.3Z';
/**
 * The first piece goes round both pages, comes back to (12, 6.5) and then draws the spine down
 * from there.
 */
const OPEN_BOOK = [
  'M12 6.5C9.5 4.3 6 3.8 2 4.5v14c4-.7 7.5-.2 10 2c2.5-2.2 6-2.7 10-2v-14c-4-.7-7.5-.2-10 2v14',
  'M5.3 9q1.9 0 3.5.7M5.3 13q1.9 0 3.5.7M18.7 9q-1.9 0-3.5.7M18.7 13q-1.9 0-3.5.7',
];

const symbol = (canvas: Drawing['canvas'], shapes: Drawing['shapes']): Drawing => ({
  canvas,
  size: 'fixed',
  shapes,
});

/**
 * Shapes that use the fill they are handed follow the caller's colour; the others bring their own.
 * In flagView the name given to id and to url has to be the same, or the path won't find its
 * gradient.
 */
export const fixedSymbols = {
  translateView: symbol([24, 24], ({ fill }) => <Path d={TRANSLATE} stroke={fill} strokeWidth={1.8} />),
  webView: symbol([20, 13], () => <Path d={LAPTOP} fill="#000" fillRule="evenodd" />),
  appView: symbol([12, 20], () => <Path d={PHONE} fill="#000" fillRule="evenodd" />),
  upArrowView: symbol([16, 18], () => <Path d={UP_ARROW} stroke={CurrentTheme.Theme.WHITE} />),
  // It points left: it is the tip of the bubble on its right.
  rightArrowView: symbol([8, 16], ({ fill }) => <Path d="M8 0V16L0 8Z" fill={fill} />),
  surveyStatus: symbol([18, 18], ({ fill }) => (
    <Path d={disc([9, 9], 9) + TICK} fill={fill} fillRule="evenodd" />
  )),
  ruleBook: symbol([24, 24], () => (
    <Path d={OPEN_BOOK.join('')} stroke={commonHeaderTintColor} strokeWidth={1.6} />
  )),

  flagView: symbol([16, 20], ({ id, url }) => (
    <>
      <LinearGradient id={id('flag')} x1={0.1} y1={0} x2={15.6} y2={0} gradientUnits="userSpaceOnUse">
        <Stop offset={0.09} stopColor="#702C1D" />
        <Stop offset={0.219} stopColor={CurrentTheme.Theme.SUCCESS} />
      </LinearGradient>
      <Path d={FLAG} fill={url('flag')} />
    </>
  )),

  informationSvg: symbol([20, 20], () => (
    <>
      <Path d={`${disc([10, 10], 8.6)}M10 5.8v4.8`} stroke="#699BF7" strokeWidth={1.8} />
      <Circle cx={10} cy={13.9} r={1.15} fill="#699BF7" />
    </>
  )),

  // It brings its own ground, so that it shows on a band of any colour as on a pale chip.
  close: symbol([20, 20], () => (
    <>
      <Circle cx={10} cy={10} r={10} fill="#fff" />
      <Path d="M6.8 6.8l6.4 6.4m0-6.4l-6.4 6.4" stroke="#3a4449" strokeWidth={1.7} />
    </>
  )),
} satisfies Family;
