import { AppConfig } from '@/core/AppConfig';
import { createHeartbeat } from '@/core/heartbeat';
import { isSignedIn } from '@/core/user/isSignedIn';

import { type ArtifactId, ArtifactService, type TrackAnswer } from '../ArtifactService';
import { type Attention, isCounting } from './isCounting';

const BEAT_SECONDS = 120;
const INACTIVITY_MS = 120_000;
const LEAST_SECONDS = 10;
/** Movements closer together than this are one drag. */
const DRAG_GAP_MS = 1000;

interface Viewing extends Attention {
  /** Set once the artifact has loaded: until then time is counted, but not reported. */
  moduleId?: ArtifactId;
}

/** Measures one viewing of one artifact, and tells the server whenever counting starts or stops, and on a beat. */
export class ArtifactAnalyticsTracker {
  private readonly user = AppConfig.getAppUser();
  private viewing: Viewing = { isInFront: false, isPlaying: false, isIdle: false };
  private analyticsId = 0;
  private hasInitialAnalyticsBeenCreated = false;
  private firstCall?: Promise<boolean>;
  private hasBegun = false;
  private movedAt = 0;
  // By the clock, not by ticks: timers rest while a podcast plays behind the lock screen.
  private countedMs = 0;
  private countingSince?: number;
  private inactivity?: ReturnType<typeof setTimeout>;
  private readonly heartbeat = createHeartbeat({ seconds: BEAT_SECONDS }, () => this.onBeat());

  constructor(private readonly onAnswer: (answer: TrackAnswer) => void) {}

  /** Coming to the front, like loading, counts as opening the artifact. */
  follow(viewing: Omit<Viewing, 'isIdle'>) {
    const { isInFront, moduleId } = this.viewing;
    const isOpened = viewing.isInFront && (!isInFront || viewing.moduleId !== moduleId);
    if (isOpened) this.setInActiveTimeoutTracker();
    this.change({ ...viewing, ...(isOpened && { isIdle: false }) });
  }

  /** The learner drags the content. */
  clearAndResetInActiveTimeoutTracker() {
    const isNewDrag = Date.now() - this.movedAt > DRAG_GAP_MS;
    this.movedAt = Date.now();
    this.setInActiveTimeoutTracker();
    this.change({ isIdle: false });
    const lacksRecord = this.hasBegun && !this.hasInitialAnalyticsBeenCreated && !this.firstCall;
    if (isNewDrag && lacksRecord) void this.report();
  }

  /** Ends the viewing with a last call, and says whether that was answered. */
  clearArtifactAnalyticsInterval() {
    clearTimeout(this.inactivity);
    this.heartbeat.stop();
    this.count(false);
    return this.report();
  }

  private setInActiveTimeoutTracker() {
    clearTimeout(this.inactivity);
    this.inactivity = setTimeout(() => this.change({ isIdle: true }), INACTIVITY_MS);
  }

  private change(change: Partial<Viewing>) {
    const before = this.viewing;
    const now = (this.viewing = { ...before, ...change });
    const counts = isCounting(now);
    this.count(counts);
    this.hasBegun ||= counts;

    // The system may end an app that plays on in the background.
    const goesOnUnseen = counts && before.isInFront && !now.isInFront;
    const isNews = counts !== isCounting(before) || now.moduleId !== before.moduleId || goesOnUnseen;
    if (!this.hasBegun || !isNews) return;
    this.heartbeat.start();
    void this.report();
  }

  /** The beat goes on until there is a record: without one the learner can't finish. */
  private onBeat() {
    if (this.countingSince !== undefined || !this.hasInitialAnalyticsBeenCreated) void this.report();
    else this.heartbeat.stop();
  }

  private count(goesOn: boolean) {
    const now = Date.now();
    this.countedMs += Math.max(0, now - (this.countingSince ?? now));
    this.countingSince = goesOn ? now : undefined;
  }

  private async report() {
    // Two calls without a record's id would open two records.
    while (this.firstCall) await this.firstCall;
    if (this.hasInitialAnalyticsBeenCreated) return this.startTrackingArtifact();
    this.firstCall = this.startTrackingArtifact().finally(() => (this.firstCall = undefined));
    return this.firstCall;
  }

  private async startTrackingArtifact() {
    const { moduleId } = this.viewing;
    // A log-out closes the viewer too.
    if (moduleId === undefined || !this.user || !isSignedIn(this.user)) return false;
    this.count(this.countingSince !== undefined);
    const answer = await ArtifactService.trackArtifact({
      moduleId,
      artifactAnalyticsId: this.analyticsId,
      timeSpentInSeconds: Math.max(LEAST_SECONDS, Math.round(this.countedMs / 1000)),
    }).catch(() => undefined);
    if (!answer) return false;

    this.hasInitialAnalyticsBeenCreated = true;
    this.analyticsId = answer.analyticsId ?? this.analyticsId;
    this.onAnswer(answer);
    return true;
  }
}
