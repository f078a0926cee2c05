import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import { spendPoints } from "./points";

/** Points for one unit of each currency. They can't be converted into the site's crypto token. */
export const conversionRates: Readonly<Record<string, number>> = { EUR: 100, USD: 92.5, GBP: 116 };

export const exchangeLimits = { min: 100, max: 5000 };

/** Converts points into money, rounded down to cents. */
export function exchange(world: World) {
  world.command("bonus_exchange_points", ({ points }, connection) => {
    const player = playerOf(connection);
    const rate = conversionRates[String(player.profile.fields.currency)];
    const { min, max } = exchangeLimits;
    const isRight = Number.isInteger(points) && Number(points) >= min && Number(points) <= max;
    if (!isRight || !rate) throw refuse("InvalidAmount");
    spendPoints(player, Number(points));
    // Tolerance for binary fractions: a whole number of cents may come out slightly lower.
    const amount = Math.floor((Number(points) * 100) / rate + 1e-9) / 100;
    player.book(amount, `points ${points}`);
    return { data: { Amount: amount } };
  });
}
