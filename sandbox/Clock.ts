interface Timer {
  readonly at: number;
  readonly action: () => void;
}

/**
 * Simulated time, in milliseconds since the epoch. It only advances when a method is called for that.
 */
export class Clock {
  /** Latest first: the timer that is due next is at the end. */
  private timers: Timer[] = [];
  private readonly beginning: number;

  constructor(public now: number) {
    this.beginning = now;
  }

  get seconds(): number {
    return Math.floor(this.now / 1000);
  }

  after(ms: number, action: () => void) {
    this.add({ at: this.now + Math.max(ms, 0), action });
  }

  private add(timer: Timer) {
    let low = 0;
    let high = this.timers.length;
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this.timers[middle]!.at > timer.at) low = middle + 1;
      else high = middle;
    }
    this.timers.splice(low, 0, timer);
  }

  every(ms: number, action: () => void) {
    this.after(ms, () => {
      this.every(ms, action);
      action();
    });
  }

  advance(ms: number) {
    const end = this.now + ms;
    for (let next = this.timers.at(-1); next && next.at <= end; next = this.timers.at(-1)) {
      this.timers.pop();
      this.now = next.at;
      next.action();
    }
    this.now = end;
  }

  /**
   * Starts something late as if it had run since the clock began: its timers fire until it has caught
   * up.
   */
  makeUp<T>(begin: () => T): T {
    const { now, timers } = this;
    this.now = this.beginning;
    this.timers = [];
    const begun = begin();
    this.advance(now - this.now);
    const added = this.timers.reverse();
    this.timers = timers;
    for (const timer of added) this.add(timer);
    return begun;
  }
}
