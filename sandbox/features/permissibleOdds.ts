/*
 * Turns a fixed list of fractions into decimal prices once, when the feature is added, and answers
 * each request with that same list.
 */
import type { World } from "../World";

/** The fractions in which prices are written, the lowest one first. */
const fractions =
  "1/100 1/50 1/33 1/25 1/20 1/16 1/14 1/12 1/10 1/9 1/8 1/7 2/13 1/6 2/11 1/5 2/9 1/4 2/7 3/10 " +
  "1/3 4/11 2/5 4/9 1/2 8/15 4/7 8/13 4/6 8/11 4/5 5/6 10/11 1/1 11/10 6/5 5/4 11/8 6/4 13/8 7/4 " +
  "15/8 2/1 9/4 5/2 11/4 3/1 10/3 7/2 4/1 9/2 5/1 11/2 6/1 13/2 7/1 15/2 8/1 9/1 10/1 12/1 14/1 " +
  "16/1 20/1 25/1 33/1 50/1 66/1 100/1 200/1 500/1 1000/1";

export function permissibleOdds(world: World) {
  const details = fractions.split(" ").map((fraction) => {
    const [numerator = 0, denominator = 1] = fraction.split("/").map(Number);
    // A decimal price includes the stake, hence the 100. It is rounded in hundredths: 2/13 gives
    // 115.38, then 115, then 1.15.
    const price = Math.round(100 + (100 * numerator) / denominator) / 100;
    return { Price: price, Numerator: numerator, Denominator: denominator };
  });
  world.command("get_permissible_odds", () => ({ details }));
}
