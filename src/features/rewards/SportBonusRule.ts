import {
  at,
  decimal,
  flag,
  group,
  integer,
  list,
  optional,
  text,
  type ValueOf,
} from "@/core/parsing/kinds";
import { listOfReadable } from "@/core/parsing/readEach";

const rule = group({
  /** The code of the kind of bet that it's for. */
  dudType: at("DudType", integer()),
  /** What the percent is of: 0 the payout, 2 the odds times the whole stake, any other the profit. */
  basis: at("Basis", integer()),
  amountPercent: at("AmountPercent", decimal()),
  minOdds: at("MinOdds", decimal()),
  minimumSelections: at("MinimumSelections", integer()),
  maximumSelections: at("MaximumSelections", integer()),
  /** Selections below the odds don't count; otherwise one of them costs the bonus. */
  ignoreLowOddSelection: at("IgnoreLowOddSelection", flag()),
  minStakes: at(
    "MinDudStakes.MinStakes",
    listOfReadable(list({ currency: at("Currency", text()), amount: at("Amount", decimal()) })),
  ),
  /** It gives this free bet, and no percent. */
  freeDudId: at("FreeDudId", optional(integer())),
});

/** What a bet needs for a bonus on its win, and how much that is. */
export type SportBonusRule = ValueOf<typeof rule>;

/** Without the rules that can't be read. */
export const parseSportBonusRules = listOfReadable(list(rule));
