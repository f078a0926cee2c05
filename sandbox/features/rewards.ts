import type { World } from "../World";
import { bonusCodes } from "./rewards/bonusCodes";
import { bonusHistory } from "./rewards/bonusHistory";
import { bonusLists } from "./rewards/bonusLists";
import { bonusOrders } from "./rewards/bonusOrders";
import { bonusRequestSite } from "./rewards/bonusRequestSite";
import { bonusRequests } from "./rewards/bonusRequests";
import { cashback } from "./rewards/cashback";
import { giveDemoBonuses } from "./rewards/demoBonuses";
import { bonusJourneys } from "./rewards/journeys";
import { promotionPages } from "./rewards/promotions";

/** Percent by which a bonus raises the winnings of a multiple, by its number of outcomes. */
export const bonusSteps = [
  { MinimumSelections: 3, MaximumSelections: 4, AmountPercent: 5 },
  { MinimumSelections: 5, MaximumSelections: 7, AmountPercent: 10 },
  { MinimumSelections: 8, MaximumSelections: 20, AmountPercent: 25 },
];

/** Lowest price that each outcome of the multiple must have. */
export const minBonusOdds = 1.3;

export const minBonusStake = 1;

const common = {
  DudType: 2,
  Basis: 1,
  ExactLosing: 0,
  MinOdds: minBonusOdds,
  IgnoreLowOddSelection: false,
  MinDudStakes: {
    MinStakes: ["EUR", "USD", "GBP"].map((Currency) => ({ Currency, Amount: minBonusStake })),
  },
};

/**
 * Bonuses, cashback and promotions, and what players can do with them. Each player's bonuses are in
 * their `BonusBook`.
 */
export function rewards(world: World) {
  const player = world.players.get("demo-bonus");
  if (player) giveDemoBonuses(player, world.clock.seconds);
  bonusLists(world);
  bonusOrders(world);
  bonusCodes(world);
  bonusHistory(world);
  bonusRequests(world);
  bonusRequestSite(world);
  cashback(world);
  bonusJourneys(world);
  promotionPages(world);

  world.command("get_sport_bonus_rules", () => ({
    details: bonusSteps.map((step) => ({ ...common, ...step })),
  }));
}
