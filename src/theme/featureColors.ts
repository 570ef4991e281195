// The colours of single features, the same in every edition.

export const ModuleTypeColors = {
  LIVE: '#15d9aa',
  MOOC: '#ff900f',
  SELFPACED: '#6066d8',
};

export const SocialColors = {
  TWITTER: '#28aae1',
  LINKEDIN: '#007bb5',
  BUZZ: '#f81c53',
};

export const SearchColors = {
  SEARCHBG: '#EFEFEF',
  SEARCHTRANSPARENT: 'transparent',
  SEARCHTEXT: '#777877',
};

export const LiveClassColors = {
  HEADERCOLOR: '#21ce99',
  HEADERTITLECOLOR: '#102d23',
  AVBORDERCOLOR: '#ffffff',
  AVBOXMESSAGEBG: 'rgba(19, 25, 29, 0.7)',
  AVBOXMESSAGETEXTCOLOR: '#ffffff',
  WHITEBOARDBGCOLOR: '#ffffff',
  WHITEBOARDOUTERBGCOLOR: '#eaedf0',
  PALEGREYTHREE: '#eaedf0',
  PALEGREYFOUR: '#768289',
  WHITEBOARDTEXTCOLOR2: '#57666e',
  WHITEBOARDSHADOW: 'rgba(19, 25, 29, 0.18)',
  WHITEBOARDSHADOW2: 'rgba(19, 25, 29, 0.1)',
  GRADIENT1: '#017c5d',
  GRADIENT2: '#0c6149',
  AVBORDER: '#ccd2d6',
  ENDCLASS: '#ED1C24',
  TOOLBARBUTTONBG: 'grey',
  BUTTONICONCOLOR: '#57666e',
};

export const MySkillColors = {
  MYSKILLTRIANGEUP: '#008C44',
  MYSKILLTRIANGEDOWN: '#ED1C24',
  MYSKILLDIGITALTOOL: '#D8860D',
  MYSKILLFUNCTIONALSKILLBG: 'rgba(48, 159, 219, 0.2)',
  MYSKILLLEADERSHIPSKILLBG: 'rgba(170, 82, 155, 0.2)',
  MYSKILLMINDSETBG: 'rgba(109, 99, 193, 0.2)',
  MYSKILLDIGITALTOOLSBG: 'rgba(216, 134, 13, 0.2)',
  MYSKILLFUNCTIONALSKILLBGALPHA1: 'rgba(48, 159, 219, 1)',
  MYSKILLLEADERSHIPSKILLBGALPHA1: 'rgba(170, 82, 155, 1)',
  MYSKILLMINDSETBGALPHA1: 'rgba(109, 99, 193, 1)',
  MYSKILLDIGITALTOOLSBGALPHA1: 'rgba(216, 134, 13, 1)',
  MYSKILLLEVELBG: '#5f51b3',
  MYSKILLGREY: '#57666e',
  MYSKILLSTATS: '#47555d',
  MYSKILLSTATBUTTON: '#eaedf0',
  MYSKILLMETRICTITLE: '#39444b',
  MYSKILLSELECTBG: '#57666e',
  ADDSKILLTILEBG: '#f1f4f6',
  LIGHTGREYBG: '#d6dcdf',
  LIGHTGREYBG1: '#f1f4f6',
  PINBG: '#eaedf0',
  SKILL_PROGRESS: '#1db4b4',
  SKILL_PROGRESSG2: '#3bb977',
  SKILL_PROGRESSG1: '#399edd',
};

export const OnboardingColors = {
  BGCOLOR: '#f6f6fd',
  TEXT_AVATAR_SELECTION: '#47555d',
  BORDER_AVATAR: '#bbb7e9',
  BG_RECOMMENDATION: '#efeefd',
  BORDER_ROLE_SELECTION: '#ccd2d6',
  ROLE_GRADIENT_BG: '#dcdafb',
  GOLD: 'rgba(234, 135, 1, 0.74)',
  GOLD2: '#EA8701',
  BG_AVATAR: '#e6e5fd',
};

export const AppSwitchColors = {
  APPSWITCHPURPLE1: 'rgba(93, 56, 223, 1)',
  APPSWITCHPURPLE2: 'rgba(145, 87, 189, 1)',
  SECURITY_BG: 'rgba(66, 133, 246, 0.5)',
  EXPERIENCE_BG: 'rgba(234, 135, 1, 0.5)',
  FEATURES_BG: 'rgba(58, 184, 118, 0.5)',
};

/** The gradient behind the state of a career request. */
export const CareerBannerColors = ['#F15555', '#686DFD'] as const;

/** A skill's rating bar, from the lowest level up. Scales of five levels or fewer start at the second. */
export const RatingLevelColors = ['#ECAA88', '#F6F08A', '#EDE672', '#B1C349', '#90BC40', '#4592C2'];
