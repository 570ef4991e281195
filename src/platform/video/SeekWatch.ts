const LOOK_EVERY_MS = 100;
const NEAR_S = 0.75;
/** A player that hasn't arrived by then has settled elsewhere. */
const MOST_LOOKS = 100;

/** Seeks, and tells when the player is there: the library has no event for it. */
export class SeekWatch {
  private timer?: ReturnType<typeof setInterval>;
  private onArrived?: (seconds: number) => void;

  constructor(private readonly player: { currentTime: number }) {}

  get isSeeking() {
    return this.timer !== undefined;
  }

  /** Returns the function that ends the watch. */
  listen(onArrived: (seconds: number) => void) {
    this.onArrived = onArrived;
    return () => this.stop();
  }

  seek(target: number) {
    this.stop();
    this.player.currentTime = target;
    let looks = 0;
    this.timer = setInterval(() => {
      const { currentTime } = this.player;
      const isNear = Math.abs(currentTime - target) <= NEAR_S;
      if (!isNear && ++looks < MOST_LOOKS) return;
      this.stop();
      this.onArrived?.(isNear ? target : currentTime);
    }, LOOK_EVERY_MS);
  }

  private stop() {
    clearInterval(this.timer);
    this.timer = undefined;
  }
}
