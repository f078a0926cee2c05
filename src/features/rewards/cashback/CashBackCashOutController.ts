import { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { MoneyRequest, type UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { showAlert } from "@/core/feedback/showAlert";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { openLatestMovements } from "@/core/navigation/pageOpeners";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { tellRefusal } from "../tellOutcome";
import { trackCashBackClick, trackCashBackSuccess } from "./cashbackEvents";
import {
  availableRequest,
  buildCalculateRequest,
  buildPayOutRequest,
  readBonusDefinitionId,
  readCashback,
} from "./cashbackRequests";

/** The state of the cashback. `unknown`: the player hasn't asked for the amount yet. */
export type CashbackStep =
  "unknown" | "calculating" | "failed" | "ready" | "paying" | "paid" | "nothing";

const prompt: UnknownOutcomePrompt = {
  title: "CASINO_CASHBACK.DOUBT.TITLE",
  question: "CASINO_CASHBACK.DOUBT.QUESTION",
  listName: "BONUSES.DOUBT.BALANCE_HISTORY",
  openList: openLatestMovements,
};

const nothing = new Decimal(0);

/** A part of what the player lost in the casino: calculated with one tap, paid out with another. */
export class CashBackCashOutController extends ChangeNotifier {
  /** Id of the bonus that grants the cashback; 0 if there's none. */
  private readonly bonus: BackendResource<number | undefined>;
  private readonly calculation: BackendResource<Decimal | undefined>;
  private readonly payment: MoneyRequest;
  /** The player has asked for the amount before `bonus` had loaded, which the calculation requires. */
  private isAwaited = false;
  /** The amount that was just paid out, until the player closes the alert. */
  private paid: Decimal | undefined;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.bonus = new BackendResource<number | undefined>(
      backend,
      availableRequest,
      readBonusDefinitionId,
      undefined,
    );
    this.calculation = new BackendResource<Decimal | undefined>(
      backend,
      () => buildCalculateRequest(this.bonus.value ?? 0),
      readCashback,
      undefined,
    );
    this.payment = new MoneyRequest(backend, prompt);
    this.include(this.bonus, this.calculation, this.payment);
  }

  start() {
    this.own(this.bonus.addListener(() => this.onBonus()));
    this.own(
      this.session.follow({ onProfile: () => this.bonus.refresh(), onLogout: () => this.forget() }),
    );
  }

  /** The cashback that the player can get, or has just got; `undefined` until it's calculated. */
  get amount(): Decimal | undefined {
    return this.paid ?? this.calculation.value ?? (this.bonus.value === 0 ? nothing : undefined);
  }

  get step(): CashbackStep {
    if (this.payment.isUnderWay) return "paying";
    if (this.paid) return "paid";
    if (this.amount) return this.amount.greaterThan(0) ? "ready" : "nothing";
    if (this.isAwaited || this.calculation.status === "loading") return "calculating";
    const isFailed = this.bonus.status === "error" || this.calculation.status === "error";
    return isFailed ? "failed" : "unknown";
  }

  /** For the page, while it's open. Forgets the last amount, which may have changed. */
  readonly open = (): Disposer => {
    this.isAwaited = false;
    this.calculation.clear();
    return this.bonus.watch();
  };

  readonly calculate = (place: string) => {
    trackCashBackClick(place);
    if (this.bonus.value !== undefined) return this.calculation.load();
    this.isAwaited = true;
    if (this.bonus.status === "loading") this.notify();
    else this.bonus.load();
  };

  /** Call it directly in the tap handler, so that it pays out what the player saw. */
  readonly payOut = (place: string) => {
    const { amount, step } = this;
    if (step !== "ready" || !amount) return;
    trackCashBackClick(place);
    this.payment.send(buildPayOutRequest(this.bonus.value ?? 0), (outcome) =>
      this.onPaid(outcome, amount, place),
    );
  };

  private onBonus() {
    const { status, value } = this.bonus;
    if (status === "loading") return;
    // Also calculates again after a reconnect: the amount on the screen may be stale.
    const isWanted = this.isAwaited || this.calculation.value !== undefined;
    this.isAwaited = false;
    if (value === 0) this.calculation.clear();
    else if (value && isWanted) this.calculation.load();
    else this.notify();
  }

  private onPaid(outcome: OrderOutcome, amount: Decimal, place: string) {
    tellRefusal("CASINO_CASHBACK.ALERT.ERROR_TITLE", outcome);
    // An earlier order, or another device, may have taken the cashback already.
    if (outcome.status !== "accepted") return this.calculation.load();
    this.paid = amount;
    this.notify();
    trackCashBackSuccess(place);
    const sum = formatMoney(amount);
    showAlert(translate("CASINO_CASHBACK.ALERT.SUCCESS_TITLE"), {
      subtitle: translate("CASINO_CASHBACK.ALERT.SUCCESS_TEXT", { sum }),
      style: "constructive",
      primaryAction: { label: "OK", style: "ok", onPressed: () => this.finish() },
    });
  }

  private finish() {
    // Another player may have logged in meanwhile.
    if (!this.paid) return;
    this.paid = undefined;
    // Also cancels a running calculation, which may have begun before the payment.
    this.calculation.clear();
    this.calculation.replace(nothing);
  }

  private forget() {
    this.isAwaited = false;
    this.paid = undefined;
    this.calculation.clear();
    this.bonus.clear();
  }
}
