import type { Decimal } from "decimal.js";
import { hasSameValues } from "@/core/state/hasSameValues";
import type { BonusesController } from "@/features/rewards/BonusesController";
import { BetslipPart } from "../BetslipPart";
import type { DudCard } from "../cards/DudCard";
import { dudBuilderGroups } from "../cards/dudBuilderGroups";
import { buildBonusNotice, type CouponNotice } from "./bonusNotice";
import { type BonusTerms, readCountedOdds } from "./bonusRules";
import { type CardMoney, countMoney } from "./countMoney";
import { PreciseDecimal } from "./PreciseDecimal";

/** What the slip's bets pay in total if all their outcomes win. */
export interface PossibleWin {
  readonly amount: Decimal;
  /** Whether the tax on winnings is already deducted. */
  readonly isTaxed: boolean;
}

/** The possible win of the slip's bets, and the bonus that is within reach. */
export class BetslipMoney extends BetslipPart {
  terms: BonusTerms = { rules: [], boostedByGame: new Map() };
  notice: CouponNotice | undefined;
  private allRules: BonusesController["sportBonusRules"] = [];

  override start() {
    this.own(this.betslip.picks.addListener(() => this.refreshBonusRule()));
    this.own(this.betslip.builder.addListener(() => this.refreshBonusRule()));
  }

  /** Call it when the bonus rules or the boosted prices change. */
  followBonuses(
    { sportBonusRules }: Pick<BonusesController, "sportBonusRules">,
    { boostedByGame }: Pick<BonusTerms, "boostedByGame">,
  ) {
    if (sportBonusRules === this.allRules && boostedByGame === this.terms.boostedByGame) return;
    this.allRules = sportBonusRules;
    // Rules that give a free bet add nothing to the win of the bet itself.
    const rules = sportBonusRules.filter(({ freeDudId }) => freeDudId === undefined);
    this.terms = { rules, boostedByGame };
    this.refreshBonusRule();
    this.notify();
  }

  count(card: DudCard): CardMoney {
    return countMoney(card, this.terms);
  }

  /** What all these cards can win together, after tax. `undefined` while a price is unknown. */
  countPossibleWin(cards: readonly DudCard[]): PossibleWin | undefined {
    let amount: Decimal = new PreciseDecimal(0);
    let isTaxed = false;
    for (const card of cards) {
      const { payout, winningsTax } = this.count(card);
      if (!payout) return undefined;
      amount = amount.plus(winningsTax?.finalPayout ?? payout);
      isTaxed ||= winningsTax !== undefined;
    }
    return { amount, isTaxed };
  }

  private refreshBonusRule() {
    const next = this.findNotice();
    const { notice } = this;
    if (next === notice || (next && notice && hasSameValues(next, notice))) return;
    this.notice = next;
    this.notify();
  }

  private findNotice(): CouponNotice | undefined {
    const { selections, builder } = this.betslip;
    const groups = dudBuilderGroups(selections, builder.matches);
    // Outcomes of a single game with a combined price are no accumulator, nor is an empty slip.
    if (groups.size < 2 && selections.every(({ gameId }) => groups.has(gameId))) return undefined;
    const matchOdds = new Map([...groups].map(([gameId, { odds }]) => [gameId, odds]));
    const { terms } = this;
    return buildBonusNotice(terms.rules, readCountedOdds({ selections, matchOdds }, terms));
  }
}
