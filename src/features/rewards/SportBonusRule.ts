import { lenientList } from "@/core/parsing/readLenient";
import {
  at,
  boolean,
  decimal,
  type Infer,
  integer,
  list,
  object,
  optional,
  text,
} from "@/core/parsing/schemas";

const rule = object({
  /** The code of the bet type that the rule applies to. */
  dudType: at("DudType", integer()),
  /**
   * What `amountPercent` is a percentage of. 0: the payout; 2: the odds times the whole stake; any
   * other: the profit.
   */
  basis: at("Basis", integer()),
  amountPercent: at("AmountPercent", decimal()),
  minOdds: at("MinOdds", decimal()),
  minimumSelections: at("MinimumSelections", integer()),
  maximumSelections: at("MaximumSelections", integer()),
  /** If true, selections below `minOdds` don't count; otherwise, a single one forfeits the bonus. */
  ignoreLowOddSelection: at("IgnoreLowOddSelection", boolean()),
  minStakes: at(
    "MinDudStakes.MinStakes",
    lenientList(list({ currency: at("Currency", text()), amount: at("Amount", decimal()) })),
  ),
  /** The rule gives this free bet instead of a percentage. */
  freeDudId: at("FreeDudId", optional(integer())),
});

/** The conditions for a bonus on winning bets, and how much it is. */
export type SportBonusRule = Infer<typeof rule>;

/** Leaves out invalid rules. */
export const parseSportBonusRules = lenientList(list(rule));
