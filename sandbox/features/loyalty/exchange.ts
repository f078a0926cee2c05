import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import { spendPoints } from "./points";

/** So many points for one unit of money. The site's token has no rate. */
export const conversionRates: Readonly<Record<string, number>> = { EUR: 100, USD: 92.5, GBP: 116 };

export const exchangeLimits = { min: 100, max: 5000 };

/** Makes money of points: whole points, and whole cents. */
export function exchange(world: World) {
  world.command("bonus_exchange_points", ({ points }, connection) => {
    const player = playerOf(connection);
    const rate = conversionRates[String(player.profile.fields.currency)];
    const { min, max } = exchangeLimits;
    const isRight = Number.isInteger(points) && Number(points) >= min && Number(points) <= max;
    if (!isRight || !rate) throw refuse("InvalidAmount");
    spendPoints(player, Number(points));
    // Whatever is a whole number of cents may end up a little below it.
    const amount = Math.floor((Number(points) * 100) / rate + 1e-9) / 100;
    player.book(amount, `points ${points}`);
    return { data: { Amount: amount } };
  });
}
