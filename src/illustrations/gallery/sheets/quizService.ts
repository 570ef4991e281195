import type { Sample } from '@/illustrations/gallery/Sample';

// The quiz player has a light and a dark theme of its own.
const LIGHT = { ground: '#E1EFFE', fill: '#4E5C77' };
const DARK = { ground: '#2d3a4f', fill: '#FFFFFF' };

export const quizService: Sample[] = [
  { source: 'moon', width: 40, height: 40, fill: '#DA3832', note: 'asked larger, in red' },
  { source: 'sun', ground: DARK.ground },
  { source: 'checked', fill: DARK.ground },
  { source: 'checked', ...DARK, note: 'dark' },
  { source: 'leftArrow', ...LIGHT },
  { source: 'leftArrow', ...DARK, note: 'dark' },
  { source: 'info', ...LIGHT },
  { source: 'cancel', ...LIGHT },
  { source: 'notes', ...DARK },
  { source: 'leftStarGroup', ground: DARK.ground },
  { source: 'rightStarGroup', ground: DARK.ground },

  { source: 'quizTimed' },
  { source: 'quizFocus' },
  { source: 'quizSection' },
  { source: 'internetConnection' },
  { source: 'customInstruction' },

  { source: 'warning', fill: '#EA8701' },
  { source: 'warning', fill: '#DA3832', ground: DARK.ground, note: 'error' },
  { source: 'warning', fill: '#5BC589', note: 'success' },
  { source: 'warning', note: 'no fill' },
  { source: 'questionConfirmation', fill: '#EA8701' },

  { source: 'scoreCardLeftElementLight' },
  { source: 'scoreCardCircleBorderLight' },
  { source: 'scoreCardCircleLight' },
  { source: 'scoreCardRightElementLight' },
  { source: 'scorecardLeftElementDark', ground: DARK.ground },
  { source: 'scoreCardCircleBorderDark', ground: DARK.ground },
  { source: 'scoreCardCircleDark', ground: DARK.ground },
  { source: 'scoreCardRightElementDark', ground: DARK.ground },
  { source: 'scoreCardFailLeftElement', ground: DARK.ground },
  { source: 'scoreCardFailCircleBorder', ground: DARK.ground },
  { source: 'scoreCardFailCircle', ground: DARK.ground },
  { source: 'scoreCardFailRightElement', ground: DARK.ground },
  { source: 'scoreCardTick', ground: '#02AAB0' },

  { source: 'infoBanner' },
  { source: 'exclamation', ground: '#EFEFEF' },
  { source: 'attendanceSuccess', width: 150, height: 150 },
  { source: 'attendanceSuccess', ground: DARK.ground, note: 'the ground shows' },
  { source: 'attendanceFail', width: 150, height: 150 },
];
