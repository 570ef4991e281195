/** These are also the stored values. */
export const ThemeType = { Light: 'light', Dark: 'dark' } as const;
export type ThemeType = (typeof ThemeType)[keyof typeof ThemeType];

/** The player has colours of its own, the same in every edition. */
export const LightTheme = {
  background: '#ffffff',
  backgroundGradient: ['#E1EFFE', '#C4D6F6'] as readonly [string, string],
  buttonBackground: '#2d3a4f',
  buttonText: '#ffffff',
  textColor: '#384359',
  secondaryTextColor: '#585561',
  iconColor: '#4E5C77',
  shadowColor: '#00000028',
  borderColor: '#ffffff',
  secondaryBorderColor: '#EAEAEA',
  progressColor: '#5BC589',
  bottomSheetBackground: '#CCDDF8',
  backdropColor: '#00000080',
  correctSelectionColor: '#46776C',
  wrongSelectionColor: '#704D5A',
  attemptedColor: '#EBEBEB',
  successColor: '#5BC589',
  errorColor: '#E85D5D',
  scoreCardBackground: '#B9CCEB',
  scoreCardItem: '#ffffff80',
  secondarySuccessColor: '#CCEDDB',
  secondaryErrorColor: '#F5CBCA',
};
export type QuizColors = typeof LightTheme;

export const DarkTheme: QuizColors = {
  ...LightTheme,
  background: '#2d3a4f',
  backgroundGradient: ['#000000d9', '#000000d9'],
  buttonBackground: '#ffffff',
  buttonText: '#585561',
  textColor: '#ffffff',
  secondaryTextColor: '#ffffffA6',
  iconColor: '#FFFFFF',
  shadowColor: '#00000051',
  secondaryBorderColor: '#ffffff66',
  bottomSheetBackground: '#232D3D',
  backdropColor: '#000000a3',
  attemptedColor: '#4F5A6B',
  scoreCardBackground: '#0000001f',
  scoreCardItem: '#ffffff14',
};

/** Of words on the colour of a verdict or a score, in both themes. */
export const ON_VERDICT_COLOR = '#ffffff';
/** Of words on `successColor`, which is too pale for white ones. */
export const ON_SUCCESS_COLOR = '#10301F';
