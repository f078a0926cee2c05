/*
 * Keeps the source balance and the typed text of a transfer, and derives the rest from them at
 * each read: the target, the amount and whether it can be sent. transfer() sends the order through
 * a MoneyRequest, and the outcome decides whether the text is cleared and which alert appears.
 * start() has to be called for the controller to follow balance changes and to reset itself on
 * logout.
 */
import { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import type { Command } from "@/core/backend/protocol";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import type { ResultSum } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { readAmount } from "@/core/formats/readAmount";
import { typedAmount } from "@/core/formats/typedAmount";
import { translate } from "@/core/localization/translate";
import { openLatestMovements } from "@/core/navigation/pageOpeners";
import type { BalanceKind } from "@/core/navigation/pages";
import { countOrderedPayment } from "@/core/session/orderedPayments";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { balanceOfKind } from "../payments/balanceOfKind";
import { formatPayment } from "../payments/formatPayment";

const prompt = {
  title: "WALLET.DOUBT.TRANSFER",
  question: "WALLET.DOUBT.TRANSFER_AGAIN",
  listName: "WALLET.DOUBT.BALANCE_HISTORY",
  openList: openLatestMovements,
};

/** Text keys of the balances' names. */
export const balanceNames: Readonly<Record<BalanceKind, string>> = {
  sport: "WALLET.DEPOSIT.TYPE_SPORTS",
  casino: "WALLET.DEPOSIT.TYPE_CASINO",
};

/** The backend's names for the two balances. */
const products: Readonly<Record<BalanceKind, string>> = { sport: "Sport", casino: "Casino" };

/** Moves the player's money between the balances for sport and for the casino. */
export class TransferController extends ChangeNotifier {
  /**
   * Only the source is stored. The target is always the other balance, so the two can't coincide.
   */
  from: BalanceKind = "sport";
  /** As the player typed it. */
  amountText = "";
  private readonly order: MoneyRequest;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "addListener" | "follow" | "profile">,
  ) {
    super();
    this.order = new MoneyRequest(backend, prompt);
    this.include(this.order);
  }

  start() {
    // The balance may change while the player enters an amount.
    this.own(this.session.addListener(() => this.notify()));
    this.own(this.session.follow({ onLogout: () => this.forget() }));
  }

  get to(): BalanceKind {
    return this.from === "sport" ? "casino" : "sport";
  }

  /** 0 for invalid text. */
  get amount(): Decimal {
    return readAmount(this.amountText) ?? new Decimal(0);
  }

  get isLoading(): boolean {
    return this.order.isUnderWay;
  }

  /**
   * An amount equal to the balance isn't too much, so the whole balance can be moved.
   */
  get isTooMuch(): boolean {
    return this.amount.greaterThan(this.balance);
  }

  get canTransfer(): boolean {
    return this.amount.greaterThan(0) && !this.isTooMuch;
  }

  private get balance(): Decimal {
    return balanceOfKind(this.session.profile.balance, this.from);
  }

  /**
   * An arrow function, like `setMaximum`, `swap` and `transfer`: views take these from the
   * controller and call them without it, which would lose `this` in a normal method.
   */
  readonly setAmount = (text: string) => {
    this.amountText = text;
    this.notify();
  };

  /** Fills in the whole balance, rounded down to the currency's decimals. */
  readonly setMaximum = () => {
    const { balance } = this;
    // NaN leaves the text as it is, and a negative balance fills in zero. With two decimals,
    // 12.509 becomes "12.50".
    if (!balance.isNaN()) this.setAmount(typedAmount(Decimal.max(balance, 0)));
  };

  readonly swap = () => {
    this.from = this.to;
    this.notify();
  };

  readonly transfer = () => {
    if (!this.canTransfer) return;
    // The text and the sum for the alert are taken before sending. By the time of the answer the
    // player may have typed or swapped, and the alert has to name what was really moved.
    const { amountText } = this;
    const moved = { caption: translate(balanceNames[this.to]), text: formatPayment(this.amount) };
    this.order.send(this.buildRequest(), (outcome) => {
      // An unknown outcome counts too, because the money may have been moved.
      if (["accepted", "unknown"].includes(outcome.status)) countOrderedPayment();
      // The player may have typed another amount meanwhile.
      if (outcome.status === "accepted" && this.amountText === amountText) this.setAmount("");
      this.tell(outcome, moved);
    });
  };

  /**
   * Resets the form so that the next player doesn't find the last one's choices. setAmount also
   * notifies about the change of `from`.
   */
  private forget() {
    this.from = "sport";
    this.setAmount("");
  }

  /**
   * From "sport", this asks for a move from "Sport" to "Casino". The amount goes out as a number,
   * not as the typed text.
   */
  private buildRequest = (): Command => ({
    command: "transfer",
    params: {
      amount: this.amount.toNumber(),
      from_product: products[this.from],
      to_product: products[this.to],
    },
    rid: "TRANSFER",
  });

  /**
   * An unknown outcome gets no alert here, since both success and refusal could be untrue. A
   * refusal shows the backend's answer.
   */
  private tell(outcome: OrderOutcome, amount: ResultSum) {
    if (outcome.status === "unknown") return;
    if (outcome.status !== "accepted") return showRefusal(outcome.answer);
    showAlert(translate("WALLET.TRANSFER.SUCCESS_ALERT.TITLE"), {
      subtitle: translate("WALLET.TRANSFER.SUCCESS_ALERT.SUBTITLE"),
      style: "constructive",
      result: { outcome: "done", amount },
    });
  }
}
