import { canShowAppSwitchModal } from '@/components/views/home/popups/appSwitch/canShowAppSwitchModal';
import { getUnseenContests } from '@/components/views/home/popups/contests/contestService';
import { reporteesEventOf } from '@/components/views/home/popups/notifications/reporteesService';
import { nextPendingSurvey } from '@/components/views/home/popups/surveys/pendingSurveys';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { readObject } from '@/core/base/json';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { getStandaloneSurvey } from '@/models/evaluation/getStandaloneSurvey';

import type { QueuedData } from './HomeModalData';

const { keys } = LocalStorage;

/** Coaching and the lapse alert depend on each other, and a live class announces itself. */
export type SourceKind = Exclude<keyof QueuedData, 'BLOCKING' | 'LAPSE' | 'LIVE'>;

/** Each answers "is there one?": with what its pop-up shows, or with nothing. */
export const sources: {
  [Kind in SourceKind]: (signal?: AbortSignal) => Promise<QueuedData[Kind] | undefined>;
} = {
  async PUSH_NOTIFICATION() {
    const notification = readObject(await LocalStorage.getItem(keys.keyLastInitialNotificationData));
    if (!notification) return undefined;
    await LocalStorage.deleteItem(keys.keyLastInitialNotificationData);
    return reporteesEventOf(notification);
  },

  async LANGUAGE_PICKER() {
    const hasNone = AppConfig.getAppUser()?.userPreferredLanguage === null;
    return (ApplicationConfiguration.getCapturePreferredLanguage && hasNone) || undefined;
  },

  async APP_SWITCH() {
    if (AppConfig.isTovrin() || AppConfig.isZozure()) return undefined;
    return (await canShowAppSwitchModal()) || undefined;
  },

  async CLASSROOM_LIVE_PROVIDER() {
    const sessionId = await LocalStorage.getItem<string | number>(keys.keyClassroomLiveSessionId);
    return sessionId ? String(sessionId) : undefined;
  },

  async MANDATORY_SURVEY(signal) {
    if (!ApplicationConfiguration.isStandAloneSurveysEnabled) return undefined;
    const { mandatorySurveys } = await getStandaloneSurvey(signal);
    return unlessEmpty(mandatorySurveys);
  },

  PENDING_SURVEY: async () => nextPendingSurvey(),

  async CONTEST(signal) {
    if (!ApplicationConfiguration.isContestEnabled) return undefined;
    return unlessEmpty(await getUnseenContests(signal));
  },

  async QR_COACHMARK() {
    if (!ApplicationConfiguration.shouldShowQrScannerInDashboard) return undefined;
    const wasShown = await LocalStorage.getItemPromise(keys.keyQrCoachMark);
    return !wasShown || undefined;
  },
};

export const unlessEmpty = <Item>(list: Item[]) => (list.length > 0 ? list : undefined);
