import { Decimal } from "decimal.js";
import { readAmount } from "@/core/formats/readAmount";
import { typedAmount } from "@/core/formats/typedAmount";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { InvestBookController } from "./InvestBookController";
import type { InvestmentItem } from "./InvestmentItem";

type BurnOutMode = "fullBurnOut" | "partialBurnOut";

const nothing = new Decimal(0);

/** How much of an investment the player sells back, and what is left of that after the fee. */
export class InvestmentBurnOutController extends ChangeNotifier {
  mode: BurnOutMode = "fullBurnOut";
  amount: Decimal;
  /** The typed amount, if the player sells only a part. */
  text = "";

  constructor(
    private readonly investBook: Pick<InvestBookController, "burnOut">,
    readonly investment: InvestmentItem,
  ) {
    super();
    this.amount = investment.total;
  }

  get serviceFeeAmount(): Decimal {
    return this.amount.times(this.investment.serviceFee).div(100);
  }

  get netPayout(): Decimal {
    return this.amount.minus(this.serviceFeeAmount);
  }

  get isValid(): boolean {
    return this.amount.gt(0) && this.amount.lte(this.investment.total);
  }

  setMode(mode: BurnOutMode) {
    this.mode = mode;
    this.amount = mode === "fullBurnOut" ? this.investment.total : nothing;
    this.text = "";
    this.notify();
  }

  /** Reduces an amount that is too high to all that the player owns. */
  readonly onAmountChanged = (text: string) => {
    const { total, currency } = this.investment;
    const typed = readAmount(text) ?? nothing;
    this.amount = Decimal.max(nothing, Decimal.min(typed, total));
    this.text = typed.gt(total) ? typedAmount(total, currency) : text;
    this.notify();
  };

  burnOut(onDone: () => void) {
    if (this.isValid) this.investBook.burnOut(this.investment, this.amount, onDone);
  }
}
