import { LEAST_GAP_MS, mergeStretches, type Stretch, stretchesIn, totalOf } from './stretches';

const COMPLETE_AT_PERCENT = 95;

interface Options {
  /** The records of earlier visits, oldest first. */
  previousUsageAnalytics: unknown[];
  /** In milliseconds, until the media tells its own. */
  playbackDuration: number;
}

/** What the learner has watched, in all visits together. It is told seconds, and answers in milliseconds. */
export class VideoUsageAnalyticsModel {
  readonly aggregatedPreviousUsageAnalytics: Stretch[];
  private readonly lastVisitStoppedAt: number;
  private readonly packets: Stretch[] = [];
  private playbackDuration: number;

  constructor({ previousUsageAnalytics, playbackDuration }: Options) {
    const earlier = previousUsageAnalytics.flatMap(stretchesIn);
    this.aggregatedPreviousUsageAnalytics = mergeStretches(earlier, Infinity);
    this.lastVisitStoppedAt = earlier.at(-1)?.end ?? 0;
    this.playbackDuration = playbackDuration;
  }

  setPlaybackDuration(seconds: number) {
    this.playbackDuration = Math.round(seconds * 1000);
  }

  getPlaybackDuration() {
    return this.playbackDuration;
  }

  updateCurrentUsageAnalytics(startNewPacket: boolean, seconds: number) {
    const position = Math.round(seconds * 1000);
    const last = this.packets.at(-1);
    if (startNewPacket) this.packets.push({ start: position, end: position });
    // While it changes the quality, a player may report 0 for a moment.
    else if (last) last.end = Math.max(last.end, position);
  }

  /** This visit's record, in the order of watching: its last stretch tells the next visit where to go on. */
  getCurrentUsageAnalytics(): Stretch[] {
    return this.packets.filter(({ start, end }) => end > start).map((packet) => ({ ...packet }));
  }

  getPlaybackAnalytics() {
    return mergeStretches([...this.aggregatedPreviousUsageAnalytics, ...this.packets], this.playbackDuration);
  }

  /** Where the learner stopped. */
  getStartPoint() {
    const stoppedAt = this.getCurrentUsageAnalytics().at(-1)?.end ?? this.lastVisitStoppedAt;
    return Math.min(stoppedAt, this.playbackDuration);
  }

  /** The first point that was not watched; the beginning when there is none. */
  getLeastStartPoint() {
    const [first] = this.getPlaybackAnalytics();
    if (!first || first.start >= LEAST_GAP_MS) return 0;
    return this.playbackDuration - first.end < LEAST_GAP_MS ? 0 : first.end;
  }

  hasLocationBeenSeen(milliseconds: number) {
    return this.getPlaybackAnalytics().some(({ start, end }) => start <= milliseconds && milliseconds <= end);
  }

  getMaxViewedPoint() {
    return this.getPlaybackAnalytics().at(-1)?.end ?? 0;
  }

  isUsageAlreadyComplete() {
    return this.isEnough(mergeStretches(this.aggregatedPreviousUsageAnalytics, this.playbackDuration));
  }

  isUsageComplete() {
    return this.isEnough(this.getPlaybackAnalytics());
  }

  private isEnough(watched: Stretch[]) {
    return this.playbackDuration > 0 && totalOf(watched) * 100 >= this.playbackDuration * COMPLETE_AT_PERCENT;
  }
}
