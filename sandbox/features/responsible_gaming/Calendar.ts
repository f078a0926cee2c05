import type { World } from "../../World";

/**
 * The time for limits and breaks, in seconds since the epoch. It can jump ahead of the world's clock,
 * which would have to simulate every game in between.
 */
export class Calendar {
  private readonly jumps: { readonly at: number; readonly ahead: number }[] = [];

  constructor(private readonly world: World) {}

  get seconds(): number {
    return this.read(this.world.clock.seconds);
  }

  /** Converts a time of the world's clock into the calendar's time at that moment. */
  read(clockSeconds: number): number {
    const last = this.jumps.findLast(({ at }) => at <= clockSeconds);
    return clockSeconds + (last?.ahead ?? 0);
  }

  jumpTo(seconds: number) {
    // Moves the clock on first, so that everything until now keeps its time from before the jump.
    this.world.advance(1000);
    const at = this.world.clock.seconds;
    this.jumps.push({ at, ahead: seconds - at });
  }
}
