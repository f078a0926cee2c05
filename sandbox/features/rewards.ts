import type { World } from "../World";

/** Multiples win so many percent more, the longer the better. */
export const bonusSteps = [
  { MinimumSelections: 3, MaximumSelections: 4, AmountPercent: 5 },
  { MinimumSelections: 5, MaximumSelections: 7, AmountPercent: 10 },
  { MinimumSelections: 8, MaximumSelections: 20, AmountPercent: 25 },
];

/** Of each outcome. */
export const leastBonusOdds = 1.3;

export const leastBonusStake = 1;

const common = {
  DudType: 2,
  Basis: 1,
  ExactLosing: 0,
  MinOdds: leastBonusOdds,
  IgnoreLowOddSelection: false,
  MinDudStakes: {
    MinStakes: ["EUR", "USD", "GBP"].map((Currency) => ({ Currency, Amount: leastBonusStake })),
  },
};

export function rewards(world: World) {
  world.command("get_sport_bonus_rules", () => ({
    details: bonusSteps.map((step) => ({ ...common, ...step })),
  }));
}
