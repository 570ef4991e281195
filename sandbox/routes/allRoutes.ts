import { account } from './account';
import { assignments } from './activities/assignments';
import { documentPages, documents } from './activities/documents';
import { flashcards } from './activities/flashcards';
import { proctoring } from './activities/proctoring';
import { quizPictures } from './activities/quizPictures';
import { quizService } from './activities/quizService';
import { quizzes } from './activities/quizzes';
import { usageSaves } from './activities/usageSaves';
import { videoFiles, videos } from './activities/videos';
import { webLinks } from './activities/webLinks';
import { artifacts } from './artifacts/artifacts';
import { contentCollections } from './artifacts/contentCollections';
import { podcast } from './artifacts/podcast';
import { assetStore } from './assetStore';
import { comments } from './buzz/comments';
import { feed } from './buzz/feed';
import { writing } from './buzz/writing';
import { calendar } from './calendar';
import { careerPages } from './careerPages';
import { certificateFiles, certificates } from './certificates';
import { chats } from './chat/chats';
import { chatDatabase } from './chat/database';
import { pushDevices } from './chat/pushDevices';
import { attendance } from './classrooms/attendance';
import { batches } from './classrooms/batches';
import { completion } from './classrooms/completion';
import { hosted } from './classrooms/hosted';
import { seats } from './classrooms/seats';
import { coachedLearning } from './coachedLearning';
import { coaching } from './coaching';
import { covers } from './covers';
import { customLists, outsideCustomLists } from './customLists';
import { customPages } from './customPages';
import { enrolmentGates } from './enrolmentGates';
import { evaluations, surveyForms } from './evaluations';
import { attachmentPages, attachments } from './files/attachments';
import { documentParser } from './files/documentParser';
import { uploads } from './files/uploads';
import { grading } from './grading';
import { joining } from './home/joining';
import { learningProgress } from './home/learningProgress';
import { outsideServices } from './home/outsideServices';
import { popUps } from './home/popUps';
import { widgets } from './home/widgets';
import { identityProvider } from './identityProvider';
import { journeyJoining } from './journeys/joining';
import { journeyLearning, journeyPages } from './journeys/learning';
import { languagePacks } from './languagePacks';
import { badges } from './leaderboard/badges';
import { points } from './leaderboard/points';
import { ranks } from './leaderboard/ranks';
import { redemption, rewardsStore } from './leaderboard/rewards';
import { liveEvents } from './liveEvents';
import { livePages, liveSessionEntry } from './liveEntry';
import { liveSessions } from './liveSessions';
import { makerServices } from './makerServices';
import { metrics } from './metrics';
import { moduleLists } from './moduleLists';
import { container } from './modules/container';
import { details } from './modules/details';
import { enrolling } from './modules/enrolling';
import { modules } from './modules/modules';
import { notifications } from './notifications';
import { onboarding, portraits } from './onboarding';
import { presence } from './presence';
import { profile } from './profile';
import { approvals } from './reports/approvals';
import { deliveryAlerts } from './reports/deliveryAlerts';
import { exportedFiles, exports } from './reports/exports';
import { journeyReports } from './reports/journeyReports';
import { learnerReports } from './reports/learnerReports';
import { organisationReports } from './reports/organisationReports';
import { reporteeEnrolment } from './reports/reporteeEnrolment';
import { classicSearch } from './search/classicSearch';
import { recommendations } from './search/recommendations';
import { searchService } from './search/searchService';
import { mobileCheck } from './signIn/mobileCheck';
import { signInRoutes } from './signIn/signInRoutes';
import { adaptivePage } from './skills/attempts';
import { skillRoutes } from './skills/skillRoutes';
import { membership } from './teams/membership';
import { teams } from './teams/teams';
import { todo } from './todo';
import { trainings } from './trainings';
import { updates } from './updates';
import { userCertificateFiles, userCertificates } from './userCertificates';
import { userDefinedFields } from './userDefinedFields';
import { userSearch } from './userSearch';
import { wallet } from './wallet';
import { youTube } from './youTube';

/** Answered to anyone: sign-in, public files, embedded pages, sockets. */
export const openRoutes = [
  pushDevices,
  ...signInRoutes,
  assetStore,
  attachments,
  languagePacks,
  makerServices,
  certificateFiles,
  userCertificateFiles,
  covers,
  presence,
  chatDatabase,
  identityProvider,
  updates,
  outsideServices,
  outsideCustomLists,
  customPages,
  documentPages,
  quizPictures,
  surveyForms,
  videoFiles,
  youTube,
  podcast,
  adaptivePage,
  careerPages,
  portraits,
  journeyPages,
  livePages,
  rewardsStore,
  deliveryAlerts,
  exportedFiles,
];

/** Under /api, /modular and /svc, answered only to the access token of a running session. */
export const signedInRoutes = [
  account,
  profile,
  liveEvents,
  todo,
  moduleLists,
  certificates,
  userCertificates,
  calendar,
  customLists,
  enrolmentGates,
  liveSessions,
  liveSessionEntry,
  mobileCheck,
  modules,
  notifications,
  ...skillRoutes,
  onboarding,
  userDefinedFields,
  coachedLearning,
  coaching,
  joining,
  learningProgress,
  metrics,
  popUps,
  teams,
  membership,
  chats,
  widgets,
  feed,
  writing,
  comments,
  userSearch,
  container,
  details,
  enrolling,
  evaluations,
  wallet,
  documents,
  proctoring,
  quizService,
  quizzes,
  usageSaves,
  videos,
  webLinks,
  attachmentPages,
  documentParser,
  uploads,
  flashcards,
  assignments,
  grading,
  trainings,
  classicSearch,
  searchService,
  recommendations,
  artifacts,
  contentCollections,
  batches,
  seats,
  attendance,
  completion,
  hosted,
  journeyJoining,
  journeyLearning,
  ranks,
  badges,
  points,
  redemption,
  organisationReports,
  learnerReports,
  journeyReports,
  exports,
  approvals,
  reporteeEnrolment,
];
