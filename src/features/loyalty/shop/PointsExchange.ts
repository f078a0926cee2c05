import { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import type { Command } from "@/core/backend/protocol";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { currencyDecimals } from "@/core/formats/currencyDecimals";
import { formatMoney } from "@/core/formats/formatMoney";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { openLatestMovements } from "@/core/navigation/pageOpeners";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { LoyaltyInfo } from "../LoyaltyInfo";

const prompt = {
  title: "LOYALTY_PROGRAM.DOUBT.EXCHANGE",
  question: "LOYALTY_PROGRAM.DOUBT.EXCHANGE_AGAIN",
  listName: "WALLET.DOUBT.BALANCE_HISTORY",
  openList: openLatestMovements,
};

const buildBonusExchangePointsRequest = (points: number): Command => ({
  command: "bonus_exchange_points",
  params: { points },
  rid: "BONUS_EXCHANGE_POINTS",
});

/** An exchange of points as the form shows it, before it's ordered. */
export interface PointsOffer {
  /** A whole number: the backend accepts no fractions. */
  readonly points: Decimal;
  /**
   * The money that the player gets for the points, rounded down to the currency's decimals; `undefined`
   * if the rate is unknown.
   */
  readonly money?: Decimal;
  /** More than the player has, or outside the site's limits for one exchange. */
  readonly problem?: "balance" | "limits";
}

/** Why nothing can be exchanged, however much the player types. */
type ExchangeHurdle =
  /** The site's limits allow no exchange. */
  | "closed"
  /** The player has fewer than the minimum. */
  | "tooFew";

interface Purse {
  /** The points that the player can spend. */
  readonly points: Decimal;
  readonly info: { readonly value: LoyaltyInfo | undefined };
}

/** Exchanges points for money. */
export class PointsExchange extends ChangeNotifier {
  private readonly order: MoneyRequest;

  constructor(
    backend: Backend,
    private readonly purse: Purse,
    /** Called after each exchange, also if its outcome is unknown. */
    private readonly onExchanged: () => void,
  ) {
    super();
    this.order = new MoneyRequest(backend, prompt);
    this.include(this.order);
  }

  get isUnderWay(): boolean {
    return this.order.isUnderWay;
  }

  get hurdle(): ExchangeHurdle | undefined {
    const { minExchangePoints = 0, maxExchangePoints = 0 } = this.purse.info.value ?? {};
    const min = Math.max(minExchangePoints, 1);
    if (maxExchangePoints < min) return "closed";
    return this.purse.points.lessThan(min) ? "tooFew" : undefined;
  }

  /** Reads the typed amount; invalid text counts as 0. */
  readOffer(amountText: string): PointsOffer {
    const { points: available, info } = this.purse;
    const amount = readAmount(amountText) ?? new Decimal(0);
    // Never more than the player has, which rounding up could lead to.
    const points = Decimal.min(amount.round(), Decimal.max(available, 0).floor());
    const { rate, minExchangePoints = 0, maxExchangePoints = 0 } = info.value ?? {};
    const money =
      rate && points.dividedBy(rate).toDecimalPlaces(currencyDecimals(), Decimal.ROUND_DOWN);
    if (amount.isZero()) return { points, money };
    if (amount.greaterThan(available)) return { points, money, problem: "balance" };
    const isOutside = amount.lessThan(minExchangePoints) || amount.greaterThan(maxExchangePoints);
    return { points, money, problem: isOutside ? "limits" : undefined };
  }

  /** Call it directly in the tap handler, so that it exchanges the points that the player saw. */
  exchangePoints(amountText: string) {
    const { points, problem } = this.readOffer(amountText);
    if (problem || !points.greaterThan(0)) return;
    const request = buildBonusExchangePointsRequest(points.toNumber());
    this.order.send(request, (outcome) => this.onOutcome(outcome));
  }

  private onOutcome(outcome: OrderOutcome) {
    this.onExchanged();
    if (outcome.status === "unknown") return;
    if (outcome.status !== "accepted") {
      return showRefusal(outcome.answer, "LOYALTY_PROGRAM.SHOW_ALERT.ERROR");
    }
    const amount = readJsonPath(outcome.answer, ["data", "Amount"], "number") ?? 0;
    const value = formatMoney(amount);
    showAlert(translate("LOYALTY_PROGRAM.SHOW_ALERT.SUCCESS"), {
      subtitle: translate("LOYALTY_PROGRAM.SHOW_ALERT.SUBTITLE", { value, currency: "" }),
      style: "constructive",
    });
  }
}
