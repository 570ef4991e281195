/*
 * Gives each empty-list key a canvas and a rule for its size, and leaves most of the artwork to
 * components. Several keys share one picture: a scaled group adapts it to another canvas, or a
 * different `size` shows the same canvas smaller. The canvas, the scale and the picture's own
 * units therefore have to be changed together.
 */
import { G, Path } from 'react-native-svg';

import type { Family } from '@/illustrations/Drawing';

import { AroundThePhone } from './emptyLists/AroundThePhone';
import { ChoosingCards } from './emptyLists/ChoosingCards';
import { LookingThroughTelescope } from './emptyLists/LookingThroughTelescope';
import { NobodyAsking } from './emptyLists/NobodyAsking';
import { PuzzledAtFolder } from './emptyLists/PuzzledAtFolder';
import { RedMagnifier } from './emptyLists/RedMagnifier';
import { SadBox } from './emptyLists/SadBox';
import { TeamWithPuzzle } from './emptyLists/TeamWithPuzzle';
import { WorriedMagnifier } from './emptyLists/WorriedMagnifier';
import { WritingOnSheet } from './emptyLists/WritingOnSheet';

/**
 * Joined into one path and drawn as an outline, so each string starts with its own move.
 */
const BOOK = [
  'M1.2 13.5V63a4.5 4.5 0 0 0 4.5 4.5H46a2.7 2.7 0 0 0 2.7-2.7V15.7A2.7 2.7 0 0 0 46 13H7A5.8 5.8 0 0 1 7 1.4H46M1.2 7.2v7',
  'M44.5 1.4q-2.5 5.8 0 11.6M8 7.2H37M9 13V67.5',
  'M30 13V30l5-4l5 4V13',
  'M19 46H39a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H19a2 2 0 0 1-2-2V48a2 2 0 0 1 2-2ZM23 52.5H35',
];

export const emptyLists = {
  ojtEmptyView: {
    canvas: [182, 231],
    size: 'fixed',
    takesStyle: true,
    // The box is drawn for a canvas 150 wide, as in `emptyApprovalList`; 150 times 1.22 is 183,
    // about the width here.
    shapes: () => (
      <G transform="scale(1.22)">
        <SadBox />
      </G>
    ),
  },
  // The box reaches below the canvas, and shows whole because the size is so much taller.
  emptyApprovalList: { canvas: [150, 150], size: [140, 240], takesStyle: true, shapes: () => <SadBox /> },

  emptySelfEnrollableJourneyList: { canvas: [183, 162], size: 'fixed', shapes: () => <PuzzledAtFolder /> },
  noAssessmentRequest: {
    canvas: [166, 147],
    size: 'fixed',
    // Brings the 183 by 162 picture down to this canvas: 183 times .907 is 166, and 162 times .907
    // is 147.
    shapes: () => (
      <G transform="scale(.907)">
        <PuzzledAtFolder />
      </G>
    ),
  },

  emptySearchResultsInTeams: {
    canvas: [255, 263],
    size: 'fitted',
    takesStyle: true,
    shapes: () => <WorriedMagnifier />,
  },
  emptyExplorableSkillView: {
    canvas: [155, 160],
    size: [100, 100],
    // 255 by 263 times .608 gives 155 by 160. The view box then fits that into 100 by 100 with its
    // proportions kept, so it fills the height and is about 97 wide.
    shapes: () => (
      <G transform="scale(.608)">
        <WorriedMagnifier />
      </G>
    ),
  },

  emptySearchRevamp: { canvas: [135, 128], size: 'fixed', shapes: () => <RedMagnifier /> },
  emptyRecommendation: { canvas: [135, 128], size: [80, 81], shapes: () => <RedMagnifier /> },

  emptyUdfRecommendation: {
    canvas: [50, 69],
    size: 'fixed',
    // The root group sets no fill and no stroke colour, so without this stroke the book would be
    // invisible.
    shapes: () => <Path d={BOOK.join('')} stroke="#2f578c" strokeWidth={2.2} />,
  },

  noRequestsReceived: {
    canvas: [263.015, 244.921],
    size: 'fitted',
    takesStyle: true,
    // Fitted without a default size, so it shows nothing unless the caller gives both width and
    // height.
    shapes: () => <NobodyAsking />,
  },
  emptyResultsInTeams: {
    canvas: [348, 271],
    size: 'fitted',
    takesStyle: true,
    shapes: () => <TeamWithPuzzle />,
  },
  emptyBuzzPosts: { canvas: [335, 274], size: 'fitted', takesStyle: true, shapes: () => <AroundThePhone /> },

  recommendedModuleRecentSearchEmptyView: {
    canvas: [78, 139],
    size: 'unscaled',
    takesStyle: true,
    // Unscaled, so the caller's width and height only cut the picture and never shrink it. Less
    // than 78 by 139 would lose part of it.
    shapes: () => <LookingThroughTelescope />,
  },
  recommendedModuleManagerLikesEmptyView: {
    canvas: [123, 119.2],
    size: 'unscaled',
    takesStyle: true,
    shapes: () => <ChoosingCards />,
  },
  recommendedModuleTrendingSkillsEmptyView: {
    canvas: [94, 93],
    size: 'unscaled',
    takesStyle: true,
    shapes: () => <WritingOnSheet />,
  },
} satisfies Family;
