import { account } from './account';
import { activities } from './activities';
import { assetStore } from './assetStore';
import { attachments } from './attachments';
import { covers } from './covers';
import { enrolmentGates } from './enrolmentGates';
import { languagePacks } from './languagePacks';
import { liveEvents } from './liveEvents';
import { liveSessions } from './liveSessions';
import { makerServices } from './makerServices';
import { modules } from './modules';
import { notifications } from './notifications';
import { presence } from './presence';
import { signIn } from './signIn';
import { skills } from './skills';
import { todo } from './todo';
import { userDefinedFields } from './userDefinedFields';

/** Answered to anyone: sign-in, public files, embedded pages, sockets. */
export const openRoutes = [signIn, assetStore, attachments, languagePacks, makerServices, covers, presence];

/** Under /api, /modular and /svc, answered only to the access token of a running session. */
export const signedInRoutes = [
  account,
  activities,
  liveEvents,
  todo,
  enrolmentGates,
  liveSessions,
  modules,
  notifications,
  skills,
  userDefinedFields,
];
