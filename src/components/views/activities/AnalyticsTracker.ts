import { AppConfig } from '@/core/AppConfig';
import { Base64 } from '@/core/base/Base64';
import { parseJson } from '@/core/base/json';
import { createHeartbeat } from '@/core/heartbeat';
import { RequestError, requestText } from '@/core/http/requestJson';
import { UPDATE_ANALYTICS_PATH } from '@/core/offline/storedAnswers';
import { OfflineStore } from '@/core/OfflineStore';
import { fireRefreshSet } from '@/core/refreshSets';
import { EventBus } from '@/core/state/EventBus';
import { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import { isSignedIn } from '@/core/user/isSignedIn';

import {
  type CurrentUsageAnalytics,
  type UsageAnalyticsSaveBody,
  usageSaveBody,
  usageSaveQuery,
} from './savedUsage';

export interface TrackedActivity {
  /** Asked once before every save. */
  updateCurrentUsageAnalytics: () => CurrentUsageAnalytics | Promise<CurrentUsageAnalytics>;
  /** The server's usage record of this learner and activity. */
  analyticsId: number;
  /** The variant that is open. The replay of a queued save finds the activity by this and the type. */
  activityId: number;
  activityType: number;
  isHostedModule?: boolean;
  moduleId?: number;
}

const SAVE_EVERY_SECONDS = 120;
const JOURNEY_REFRESH_DELAY_MS = 500;

/** Reports one visit of one activity to the server, or to the queue while there is none. */
export class AnalyticsTracker {
  private readonly user = AppConfig.getAppUser();
  private readonly runningSaves = new Set<Promise<unknown>>();
  private readonly timer = createHeartbeat({ seconds: SAVE_EVERY_SECONDS }, () =>
    this.saveCurrentUsageAnalytics(),
  );

  constructor(private readonly activity: TrackedActivity) {}

  get isAnalyticsSavingInProgress() {
    return this.runningSaves.size > 0;
  }

  setControlTimeout() {
    this.timer.start();
  }

  clearControlTimeout() {
    this.timer.stop();
  }

  /** Resolves with the server's answer; with nothing when the save was queued. */
  saveCurrentUsageAnalytics(closingActivity = false): Promise<unknown> {
    const save = this.save(closingActivity).finally(() => this.runningSaves.delete(save));
    this.runningSaves.add(save);
    return save;
  }

  async waitUntilSaveCompletes() {
    while (this.isAnalyticsSavingInProgress) await Promise.allSettled([...this.runningSaves]);
  }

  /** The closing save. It follows any save that is under way, so that the server keeps the latest usage. */
  async stopTracking() {
    this.clearControlTimeout();
    if (this.isAnalyticsSavingInProgress) await this.waitUntilSaveCompletes();
    return this.saveCurrentUsageAnalytics(true);
  }

  private async save(closingActivity: boolean) {
    const usage = await this.activity.updateCurrentUsageAnalytics();
    const { user } = this;
    // A log-out closes the player too, and its usage must not go out under somebody else's token.
    if (!user || !isSignedIn(user)) throw new Error('The learner is no longer signed in.');

    const isAccessedOnline = AppConfig.getOnlineStatus();
    const body = usageSaveBody(usage, {
      analyticsId: this.activity.analyticsId,
      isAccessedOnline,
      closingActivity,
    });
    const serviceUrl = this.address;
    if (!isAccessedOnline && user.allowOffline()) return this.queue(serviceUrl, body, user);

    try {
      const answer = await this.send(serviceUrl, body, usage.markComplete);
      if (closingActivity) void OfflineStore.persistSentVisit(user.userName, this.activity, body.metaData);
      announceSave(usage.markComplete, user);
      return answer;
    } catch (error) {
      // After the closing save there is no other to make up for it.
      if (closingActivity && OfflineStore.mayWait(error, user)) return this.queue(serviceUrl, body, user);
      throw error;
    }
  }

  private get address() {
    const { moduleId, isHostedModule } = this.activity;
    return AppConfig.getApiUrl(UPDATE_ANALYTICS_PATH) + usageSaveQuery(moduleId, isHostedModule);
  }

  private async send(serviceUrl: string, body: UsageAnalyticsSaveBody, markComplete: boolean) {
    const headers = [{ name: 'authToken', value: Base64.btoa(String(markComplete)) }];
    const responseText = await requestText(serviceUrl, { method: 'POST', body, headers });
    // A Wi-Fi portal answers everything with its own page and status 200. The server never answers with markup.
    if (/^\s*</.test(responseText)) throw new RequestError('unreadable', { status: 200, responseText });
    return parseJson<unknown>(responseText, undefined);
  }

  private async queue(serviceUrl: string, body: UsageAnalyticsSaveBody, owner: AuthenticatedUser) {
    const { analyticsId, activityId, activityType } = this.activity;
    const isStored = await OfflineStore.holdAnalyticsData({
      serviceUrl,
      dbPointer: owner.dbPointer,
      userName: owner.userName,
      analyticsId,
      dataToSave: JSON.stringify({ ...body, isAccessedOnline: false }),
      activityId,
      activityType,
    });
    if (!isStored) throw new Error('The usage could not be queued.');
  }
}

function announceSave(markComplete: boolean, { clientSegment }: AuthenticatedUser) {
  if (!markComplete) {
    fireRefreshSet('usageSaved');
    setTimeout(() => EventBus.fire('refreshStandardJourney'), JOURNEY_REFRESH_DELAY_MS);
  } else if (clientSegment === AuthenticatedUser.ClientSegments.CORPORATE) {
    fireRefreshSet('activityCompletedInModule');
  } else {
    fireRefreshSet('activityCompleted');
  }
}
