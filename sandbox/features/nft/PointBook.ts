import type { Player } from "../../Player";
import { refuse } from "../betslip/refuse";

/** With whom points can be spent: the site, or the partner of all sites. */
export type PointPlace = "site" | "everywhere";

type Points = Readonly<Record<PointPlace, number>>;

const first: Readonly<Record<string, Points>> = {
  demo: { site: 150, everywhere: 80 },
  "demo-loyal": { site: 480, everywhere: 60 },
};

/** The reward points of all players. They're no money, so no balance knows of them. */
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
