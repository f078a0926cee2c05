import type { World } from "../../World";

/**
 * The time by which limits and breaks go, in seconds since the epoch. It can run ahead of the world's
 * clock: nobody wants to wait while half a year of games is played.
 */
export class Calendar {
  private readonly jumps: { readonly at: number; readonly ahead: number }[] = [];

  constructor(private readonly world: World) {}

  get seconds(): number {
    return this.read(this.world.clock.seconds);
  }

  /** When something has happened of which only the clock's time then was noted. */
  read(clockSeconds: number): number {
    const last = this.jumps.findLast(({ at }) => at <= clockSeconds);
    return clockSeconds + (last?.ahead ?? 0);
  }

  jumpTo(seconds: number) {
    // What happened until now belongs to the time before.
    this.world.advance(1000);
    const at = this.world.clock.seconds;
    this.jumps.push({ at, ahead: seconds - at });
  }
}
