import { AppAlert } from '@/components/dialogs/AppAlert';
import type { AnalyticsTracker } from '@/components/views/activities/AnalyticsTracker';
import { texts } from '@/language/texts';

/** Holds a player's running tracker, and sends the closing saves of one after the other in their order. */
export class TrackerKeeper {
  private running?: { tracker: AnalyticsTracker; savesOnLeaving: boolean };
  private closingSaves?: Promise<unknown>;

  keep(tracker: AnalyticsTracker, savesOnLeaving: boolean) {
    this.running = { tracker, savesOnLeaving };
  }

  get isIdle() {
    return !this.running;
  }

  /** Stops the running tracker, if any. Resolves when every closing save so far has ended, well or not. */
  async finish() {
    const tracker = this.running?.tracker;
    this.running = undefined;
    if (tracker) {
      tracker.clearControlTimeout();
      const stop = () => tracker.stopTracking();
      const saves = (this.closingSaves?.then(stop) ?? stop()).catch(tellOfLoss).then(() => {
        if (this.closingSaves === saves) this.closingSaves = undefined;
      });
      this.closingSaves = saves;
    }
    await this.closingSaves;
  }

  /** `finish`, for the moment at which the learner goes. Undefined when there is nothing to wait for. */
  finishOnLeaving() {
    if (!this.running?.savesOnLeaving) this.running = undefined;
    return this.running || this.closingSaves ? this.finish() : undefined;
  }
}

/** Neither the server nor a full device has taken it. The next activity's notice would hide one of this. */
function tellOfLoss() {
  const { common, journey } = texts();
  AppAlert.show({ title: journey.updateModuleProgress, message: common.alert.somethingWentWrong });
}
