import { AppConfig } from '@/core/AppConfig';
import { parseJson } from '@/core/base/json';
import { createHeartbeat } from '@/core/heartbeat';
import { UPDATE_ANALYTICS_PATH } from '@/core/offline/storedAnswers';
import { OfflineStore } from '@/core/OfflineStore';
import { fireRefreshSet } from '@/core/refreshSets';
import { EventBus } from '@/core/state/EventBus';
import { AuthenticatedUser } from '@/core/user/AuthenticatedUser';

import { type CurrentUsageAnalytics, usageSaveBody, usageSaveQuery } from './savedUsage';

/** One stay in an activity, which may take several trackers. Each save carries all of it. */
export interface Visit {
  /** The save that the device keeps. A second one would count the visit twice. */
  waiting?: { id: string; isCompleting: boolean };
}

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
  /** For a visit that begins with an earlier tracker. */
  visit?: Visit;
}

const SAVE_EVERY_SECONDS = 120;
const JOURNEY_REFRESH_DELAY_MS = 500;

/** Reports one visit of one activity. */
export class AnalyticsTracker {
  private readonly user = AppConfig.getAppUser();
  private readonly runningSaves = new Set<Promise<unknown>>();
  private readonly timer = createHeartbeat({ seconds: SAVE_EVERY_SECONDS }, () =>
    this.saveCurrentUsageAnalytics(),
  );

  private readonly visit: Visit;

  constructor(private readonly activity: TrackedActivity) {
    this.visit = activity.visit ?? {};
  }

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
    const { activity, user, visit } = this;
    const usage = await activity.updateCurrentUsageAnalytics();
    if (!user) throw new Error('Nobody is signed in.');
    const { analyticsId, activityId, activityType } = activity;
    // The learner sees it as completed from now on: the first save is kept without any wait.
    const waiting = visit.waiting && (await this.stillWaiting(user, visit.waiting));
    // In its place this one goes, and it may be the one that completes the activity.
    const markComplete = usage.markComplete || !!waiting?.isCompleting;
    const body = usageSaveBody({ ...usage, markComplete }, { analyticsId, closingActivity });
    const save = {
      dbPointer: user.dbPointer,
      userName: user.userName,
      serviceUrl: this.address,
      activityType,
      activityId,
      analyticsId,
      dataToSave: JSON.stringify(body),
    };
    // Online, the next save makes up for a periodic one. After the closing save there is no other.
    const mayFail = !closingActivity && AppConfig.getOnlineStatus();
    const delivery = await OfflineStore.deliverWork(save, {
      waitsAfter: mayFail ? 'none' : 'any',
      replaces: waiting?.id,
    });
    visit.waiting = delivery.isKept ? { id: delivery.id, isCompleting: markComplete } : undefined;
    if (delivery.isKept) return undefined;

    if (closingActivity) void OfflineStore.persistSentVisit(user.userName, activity, body.metaData);
    announceSave(markComplete, user);
    return parseJson<unknown>(delivery.answer, undefined);
  }

  /** It may have gone out. Or a quiz's answers were refused, and its completion was taken back with them. */
  private async stillWaiting(user: AuthenticatedUser, save: NonNullable<Visit['waiting']>) {
    const work = await OfflineStore.workWaitingFor(user, this.activity.activityId);
    return work.some(({ id }) => id === save.id) ? save : undefined;
  }

  private get address() {
    const { moduleId, isHostedModule } = this.activity;
    return AppConfig.getApiUrl(UPDATE_ANALYTICS_PATH) + usageSaveQuery(moduleId, isHostedModule);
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
