import type { Player } from "../../Player";
import { refuse } from "../betslip/refuse";

/** Where points can be spent: in the site's own shop, or in the one that all sites share. */
export type PointPlace = "site" | "everywhere";

type Points = Readonly<Record<PointPlace, number>>;

const first: Readonly<Record<string, Points>> = {
  demo: { site: 150, everywhere: 80 },
  "demo-loyal": { site: 480, everywhere: 60 },
};

/** The reward points of all players. They aren't money, and so not in any balance. */
export class PointBook {
  private readonly points = new WeakMap<Player, Points>();

  of(player: Player): Points {
    return this.points.get(player) ?? first[player.username] ?? { site: 0, everywhere: 0 };
  }

  take(player: Player, place: PointPlace, amount: number) {
    const points = this.of(player);
    if (points[place] < amount) throw refuse("NotEnoughPoint");
    this.points.set(player, { ...points, [place]: points[place] - amount });
  }
}
