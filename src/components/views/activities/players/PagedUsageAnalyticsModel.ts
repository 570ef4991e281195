interface Settings {
  activityItemsCount: number;
  /** The saved lists of earlier visits, oldest first. Anything else among them is passed over. */
  previousUsageAnalytics?: readonly unknown[];
}

const timesOf = (visit: unknown[], count: number) =>
  Array.from({ length: count }, (_, index) => Math.max(0, Number(visit[index]) || 0));

/**
 * The time spent on each item of an activity (page, question, card) in one visit. An item is seen once anything
 * was booked on it, now or earlier.
 */
export class PagedUsageAnalyticsModel {
  /** The milliseconds of all earlier visits, by item. */
  readonly aggregatedPreviousUsageAnalytics: number[];
  private readonly currentUsageAnalytics: number[];
  private lastSeenIndex: number;

  constructor({ activityItemsCount: count, previousUsageAnalytics = [] }: Settings) {
    const visits = previousUsageAnalytics.filter(Array.isArray).map((visit) => timesOf(visit, count));
    this.currentUsageAnalytics = timesOf([], count);
    this.aggregatedPreviousUsageAnalytics = this.currentUsageAnalytics.map((_, index) =>
      visits.reduce((sum, visit) => sum + visit[index]!, 0),
    );
    // A saved list keeps no order: the furthest item of the latest visit stands for the last one seen.
    const furthest = visits.map((visit) => visit.findLastIndex((time) => time > 0));
    this.lastSeenIndex = furthest.findLast((index) => index >= 0) ?? 0;
  }

  /** Items count from 1. Other numbers, as that of a deck's score card, are ignored. */
  updateCurrentUsageAnalytics(itemNumber: number, milliseconds: number) {
    const index = itemNumber - 1;
    const booked = this.currentUsageAnalytics[index];
    if (booked === undefined) return;
    // In the saved list 0 means unseen, so the briefest look is worth 1.
    this.currentUsageAnalytics[index] = Math.max(1, booked + Math.max(0, milliseconds));
    this.lastSeenIndex = index;
  }

  getCurrentUsageAnalytics() {
    return [...this.currentUsageAnalytics];
  }

  /** The item to open at, from 0. Ask before the first booking, which moves it. */
  getCurrentUsageIndex() {
    return this.isUsageComplete() ? 0 : this.lastSeenIndex;
  }

  /** Rounded down: 100 only when everything was seen. */
  getUsageCompletionPercentage(withEarlierVisits = true) {
    const seen = this.currentUsageAnalytics.filter(
      (time, index) => time > 0 || (withEarlierVisits && this.aggregatedPreviousUsageAnalytics[index]! > 0),
    );
    return seen.length && Math.floor((seen.length * 100) / this.currentUsageAnalytics.length);
  }

  /** By the earlier visits alone. */
  isUsageAlreadyComplete() {
    const times = this.aggregatedPreviousUsageAnalytics;
    return times.length > 0 && times.every((time) => time > 0);
  }

  isUsageComplete() {
    return this.getUsageCompletionPercentage(true) === 100;
  }
}
