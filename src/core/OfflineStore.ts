import { getApiMethodByActivityType } from './base/activityPaths';
import { createDownloadFolders, downloadFiles, makeDirectory } from './offline/downloadFiles';
import { mayWait } from './offline/mayWait';
import { setOfflineEnabled } from './offline/offlineDatabase';
import { areAnswersWaiting, removeQuizWrites } from './offline/queuedQuizzes';
import {
  holdAnalyticsData,
  holdSyncData,
  persistAnalyticsData,
  persistSyncData,
  removeQueuedSubmission,
  retrieveAnalyticsData,
  retrieveSyncData,
} from './offline/queuedWrites';
import { persistSentVisit, removeSentVisits, retrieveSentVisits } from './offline/sentVisits';
import { persistDataForUser, retrievePersistedDataForUser } from './offline/storedAnswers';
import {
  persistModuleData,
  removeModule,
  replaceModuleFiles,
  retrieveModuleDataForUser,
} from './offline/storedModules';
import {
  persistDataForQuizUser,
  persistDataForTimedQuizUser,
  removeDataForQuizUser,
  removeTimedQuizData,
  retrieveDataForQuizUser,
  retrieveDataForTimedQuizUser,
} from './offline/storedQuizzes';
import { syncAnalytics } from './offline/syncAnalytics';

/**
 * What a learner needs without a network, kept apart by user and organisation.
 * A write never rejects: it resolves with whether it was stored.
 */
export const OfflineStore = {
  setOfflineEnabled,

  persistDataForUser,
  retrievePersistedDataForUser,

  persistModuleData,
  replaceModuleFiles,
  retrieveModuleDataForUser,
  removeModule,
  downloadFiles,
  createDownloadFolders,
  makeDirectory,

  persistDataForQuizUser,
  retrieveDataForQuizUser,
  removeDataForQuizUser,
  persistDataForTimedQuizUser,
  retrieveDataForTimedQuizUser,
  removeTimedQuizData,

  mayWait,
  holdSyncData,
  holdAnalyticsData,
  persistSyncData,
  retrieveSyncData,
  removeQueuedSubmission,
  areAnswersWaiting,
  removeQuizWrites,
  persistAnalyticsData,
  retrieveAnalyticsData,
  persistSentVisit,
  retrieveSentVisits,
  removeSentVisits,
  syncAnalytics,
  getApiMethodByActivityType,
};
