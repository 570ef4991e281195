import { createDownloadFolders, downloadFiles, makeDirectory } from './offline/downloadFiles';
import { setOfflineEnabled } from './offline/offlineDatabase';
import {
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
import { getApiMethodByActivityType, syncAnalytics } from './offline/syncAnalytics';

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

  persistSyncData,
  retrieveSyncData,
  removeQueuedSubmission,
  persistAnalyticsData,
  retrieveAnalyticsData,
  persistSentVisit,
  retrieveSentVisits,
  removeSentVisits,
  syncAnalytics,
  getApiMethodByActivityType,
};
