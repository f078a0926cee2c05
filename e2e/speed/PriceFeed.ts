/*
 * Creates a steady load of price changes for speed measurements. `start` sets a timer that calls
 * `push` as often as the elapsed time demands, and `count` tells how many pushes were made. The
 * fixed seed repeats the same sequence of games and prices in each run.
 */
import { Random } from "../../sandbox/Random";
import type { Game } from "../../sandbox/sport/Game";
import type { World } from "../../sandbox/World";

/** Changes the prices of some games and pushes them to all clients, several times a second. */
export class PriceFeed {
  count = 0;
  private readonly random = new Random(1);
  private timer: ReturnType<typeof setInterval> | undefined;

  constructor(
    private readonly world: World,
    private readonly games: readonly Game[],
    private readonly gamesPerPush = 5,
  ) {}

  start(perSecond: number) {
    this.stop();
    const begin = Date.now();
    let sent = 0;
    this.timer = setInterval(() => {
      // Counts from the start instead of per tick, so late ticks are made up for: at 10 per
      // second, 2.5 are due after 250 ms, and `sent` reaches 3.
      for (const due = ((Date.now() - begin) * perSecond) / 1000; sent < due; sent++) this.push();
    }, 4);
  }

  stop() {
    clearInterval(this.timer);
  }

  push() {
    for (let change = 0; change < this.gamesPerPush; change++) {
      const game = this.random.pick(this.games);
      const price = () => 1.1 + Math.round(this.random.next() * 400) / 100;
      game.setPrices("P1XP2", price(), price(), price());
    }
    this.world.push();
    this.count++;
  }
}
