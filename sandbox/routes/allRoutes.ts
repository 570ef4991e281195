import { account } from './account';
import { activities } from './activities';
import { assetStore } from './assetStore';
import { attachments } from './attachments';
import { certificateFiles, certificates } from './certificates';
import { coaching } from './coaching';
import { covers } from './covers';
import { customLists, outsideCustomLists } from './customLists';
import { enrolmentGates } from './enrolmentGates';
import { joining } from './home/joining';
import { learningProgress } from './home/learningProgress';
import { outsideServices } from './home/outsideServices';
import { popUps } from './home/popUps';
import { widgets } from './home/widgets';
import { identityProvider } from './identityProvider';
import { languagePacks } from './languagePacks';
import { liveEvents } from './liveEvents';
import { liveSessions } from './liveSessions';
import { makerServices } from './makerServices';
import { metrics } from './metrics';
import { moduleLists } from './moduleLists';
import { modules } from './modules';
import { notifications } from './notifications';
import { presence } from './presence';
import { mobileCheck } from './signIn/mobileCheck';
import { signInRoutes } from './signIn/signInRoutes';
import { skills } from './skills';
import { teams } from './teams';
import { todo } from './todo';
import { updates } from './updates';
import { userDefinedFields } from './userDefinedFields';

/** Answered to anyone: sign-in, public files, embedded pages, sockets. */
export const openRoutes = [
  ...signInRoutes,
  assetStore,
  attachments,
  languagePacks,
  makerServices,
  certificateFiles,
  covers,
  presence,
  identityProvider,
  updates,
  outsideServices,
  outsideCustomLists,
];

/** Under /api, /modular and /svc, answered only to the access token of a running session. */
export const signedInRoutes = [
  account,
  activities,
  liveEvents,
  todo,
  moduleLists,
  certificates,
  customLists,
  enrolmentGates,
  liveSessions,
  mobileCheck,
  modules,
  notifications,
  skills,
  userDefinedFields,
  coaching,
  joining,
  learningProgress,
  metrics,
  popUps,
  teams,
  widgets,
];
