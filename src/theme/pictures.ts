import type { ImageRequireSource } from 'react-native';

import { editionPictures } from '@/generated/editionPictures';

const files = {
  // Sign-in and start
  LoginBackground: require('../../assets/images/loginbg.png'),
  LoginLogo: require('../../assets/images/loginlogo.png'),
  LoginSplashAnimated: require('../../assets/images/loginsplashanimated.png'),
  login: require('../../assets/images/loginIcon.png'),
  NivinelLogoDescriptive: require('../../assets/images/logoNivinel2.png'),
  dohefeLogo: require('../../assets/clients/dohefe/dohefeBankLogo.png'),

  // Placeholders and states
  placeholderImage: require('../../assets/images/modulePlaceholder.png'),
  journeyPlaceholderImage: require('../../assets/images/journeyPlaceholder.png'),
  profileImageThumbnail: require('../../assets/images/userthumbnail.png'),
  pictureFrame: require('../../assets/images/pictureframe.png'),
  topHeader: require('../../assets/images/topheader.png'),
  emptyView: require('../../assets/images/sadFace.png'),
  happyFace: require('../../assets/images/happyFace.png'),
  appCrash: require('../../assets/images/appCrash.png'),
  emptyExploreView: require('../../assets/images/emptyExploreView.png'),
  processing: require('../../assets/images/processing.png'),
  versionAlertInfo: require('../../assets/images/versionInfo.png'),
  dash: require('../../assets/images/dash.png'),
  rocket: require('../../assets/images/rocket.png'),

  // Course partners
  bigThink: require('../../assets/images/moocBigThink.png'),
  udemy: require('../../assets/images/moocUdemy.png'),
  rosetta: require('../../assets/images/moocRosettaStone.jpg'),
  hmm: require('../../assets/images/moocHmm.jpg'),
  gamelearn: require('../../assets/images/moocGamelearn.jpg'),
  cultureWizard: require('../../assets/images/moocCultureWizard.jpg'),
  edx: require('../../assets/images/edx.png'),

  // Chat and calendar
  doubleTick: require('../../assets/images/doubleTick.png'),
  tick: require('../../assets/images/singleTick.png'),
  bgChat: require('../../assets/images/bgchat.png'),
  typing: require('../../assets/images/typing.png'),
  calendarListView: require('../../assets/images/calendarView.png'),
  calendarSubscribeView: require('../../assets/images/calendarSubscriptionView.png'),

  // Media and controls
  audioBackground: require('../../assets/images/AudioBanner.jpg'),
  play: require('../../assets/images/playButtonSmall.png'),
  stopButton: require('../../assets/images/stop.png'),
  pauseVideo: require('../../assets/images/pauseVideo.png'),
  playVideo: require('../../assets/images/playVideo.png'),
  bottomVignette: require('../../assets/images/bottomVignette.png'),
  leftArrow: require('../../assets/images/leftArrowWhite.png'),
  loaderIcons: require('../../assets/images/loaderIcon.png'),
  errorIcon: require('../../assets/images/errorIcon.png'),
  questionMark: require('../../assets/images/questionMark.png'),
  checkIndeterminate: require('../../assets/images/checkBoxIndeterminate.png'),
  radioSelected: require('../../assets/images/radioSelected.png'),
  radioUnSelected: require('../../assets/images/radioUnSelected.png'),
  lock: require('../../assets/images/lock.png'),
  arrowDownBold: require('../../assets/images/arrowDownBold.png'),
  simpleClose: require('../../assets/images/simpleClose.png'),
  checks: require('../../assets/images/checks.png'),
  artifact: require('../../assets/images/artifactSvg.png'),

  // Leaderboard, skills and onboarding
  leaderboardTopUserBackgroundColor: require('../../assets/images/confetti.png'),
  competencyLevel: require('../../assets/images/competency_level.png'),
  roleTileBg: require('../../assets/images/role_bg.png'),
  learnerLandingBg: require('../../assets/images/learnerLandingBg.png'),
  roleSelection: require('../../assets/images/roleSelection.png'),
  skillSelection: require('../../assets/images/skillSelection.png'),
  avatarSelection: require('../../assets/images/avatarSelection.png'),
  skillAssessmentBg: require('../../assets/images/skillAssessmentBg.png'),
  star: require('../../assets/images/star.png'),
  newSearch: require('../../assets/images/newSearch.png'),
  medalRibbonStar: require('../../assets/images/medalRibbonStar.png'),
  announcement: require('../../assets/images/announcement.png'),
  shield: require('../../assets/images/shield.png'),
  moreFeatures: require('../../assets/images/moreFeatures.png'),
};

/** The picture files that ship with the app: the edition's own, else those of scripts/art/pictures.mjs. */
export const pictures: Record<keyof typeof files, ImageRequireSource> = { ...files, ...editionPictures };

export const bringsLogoWithoutSplash = !!editionPictures.LoginLogo && !editionPictures.LoginSplashAnimated;
export const bringsLoginBackground = !!editionPictures.LoginBackground;
