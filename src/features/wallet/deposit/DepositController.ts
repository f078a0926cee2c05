import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { type MoneyOutcome, MoneyRequest } from "@/core/backend/MoneyRequest";
import type { Command } from "@/core/backend/protocol";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { closePage } from "@/core/navigation/closePage";
import type { BalanceKind } from "@/core/navigation/pages";
import { currentCurrency } from "@/core/session/currentCurrency";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import { showFailure } from "@/features/auth/showRefusal";
import type { TermsAndConditionsService } from "@/features/auth/TermsAndConditionsService";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { PaymentPageController } from "../payment_page/PaymentPageController";
import { onPaymentSucceeded } from "../payment_page/paymentOutcomes";
import { BetShops } from "../payments/BetShops";
import { buildPaymentParams } from "../payments/buildPaymentParams";
import type { PaymentReturn } from "../payments/buildWalletReturnUrl";
import { ChosenMethod } from "../payments/ChosenMethod";
import { formatSentAmount } from "../payments/formatSentAmount";
import { hasCasinoBalance } from "../payments/hasCasinoBalance";
import { parsePaymentFormFields } from "../payments/PaymentFormField";
import { PaymentMethods } from "../payments/PaymentMethods";
import type { PaymentSystemModel } from "../payments/PaymentSystemModel";
import { paymentDoubts } from "../payments/paymentDoubts";
import {
  trackPaymentError,
  trackPaymentSubmit,
  trackSecondDeposit,
} from "../payments/walletEvents";
import { checkBeforeDepositSubmit } from "./checkBeforeDepositSubmit";
import { DepositCount } from "./DepositCount";
import { showDepositError } from "./showDepositError";

const acceptTermsRequest = {
  command: "accept_terms_conditions",
  params: {},
  rid: "ACCEPT_TERMS_CONDITIONS",
};

/** Accounts are changed, or left. */
const playerChanges = ["LOGOUT", "GET_CHILD_SESSION", "GET_PARENT_SESSION"];

interface Order {
  readonly system: PaymentSystemModel;
  readonly command: Command;
  readonly wayBack: PaymentReturn;
}

/** Brings the player's money in: from the ways there are to the payment's page. */
export class DepositController extends ChangeNotifier {
  /** What the money is for. */
  balance: BalanceKind = "sport";
  readonly methods: PaymentMethods;
  readonly shops: BetShops;
  readonly chosen: ChosenMethod;

  private readonly count: DepositCount;
  private readonly orders: MoneyRequest;
  /** The player is being asked whether to go on. */
  private isChecking = false;
  private watchers = 0;

  constructor(
    private readonly backend: Backend,
    settings: CmsSettingsService,
    private readonly session: Pick<
      UserSessionController,
      "isProfileLoaded" | "profile" | "profileLoads"
    >,
    private readonly payments: Pick<PaymentPageController, "handlePaymentAnswer">,
    private readonly terms: Pick<TermsAndConditionsService, "ensureTermsAccepted">,
  ) {
    super();
    this.methods = new PaymentMethods(backend, settings, "deposit");
    this.shops = new BetShops(backend);
    this.count = new DepositCount(backend);
    this.orders = new MoneyRequest(backend, paymentDoubts.deposit);
    this.chosen = new ChosenMethod(backend, session, "deposit", ({ info }) => ({
      minimum: info.minDeposit,
      maximum: info.maxDeposit,
    }));
    for (const part of [this.methods, this.shops, this.count, this.orders, this.chosen]) {
      this.own(() => part.dispose());
      this.own(part.addListener(() => this.notify()));
    }
  }

  /** While the backend can't be asked for the first figures, the rest has to wait. */
  get status(): LoadStatus {
    return this.count.hasFailed ? "error" : this.methods.status;
  }

  /** From the tap to the answer. */
  get isBusy(): boolean {
    return this.isChecking || this.orders.isUnderWay;
  }

  start() {
    this.own(
      this.backend.answers.listen(({ rid, error }) => {
        if (playerChanges.includes(rid) && !error) this.forgetPlayer();
      }),
    );
    // After a login, and after each break of the connection.
    this.own(this.session.profileLoads.listen(() => this.watchers > 0 && this.load()));
  }

  /** Keeps the methods loaded until the returned end. */
  readonly watch = (): End => {
    this.watchers += 1;
    this.load();
    return () => {
      this.watchers -= 1;
      if (this.watchers === 0) this.count.stop();
    };
  };

  readonly load = () => {
    this.methods.wait();
    // It tells the currency, without which no limit and no amount means anything.
    if (!this.session.isProfileLoaded) return;
    this.count.load(() => this.methods.load());
    this.shops.load();
  };

  /** A first deposit may only be made under terms that the player has agreed to. */
  acceptTerms(onRefused: () => void) {
    this.own(
      this.backend.ask(acceptTermsRequest, (outcome) => {
        if (outcome.status !== "answered") onRefused();
        showFailure(outcome);
      }),
      "terms",
    );
  }

  /** Casino pages ask for the casino's balance with every brand. */
  setProduct(wanted: BalanceKind) {
    const balance = hasCasinoBalance() ? wanted : "sport";
    if (balance === this.balance) return;
    this.balance = balance;
    this.notify();
  }

  choose(system: PaymentSystemModel) {
    this.chosen.choose(system, this.balance);
  }

  /** Call it from the tap: what the form holds then is what is ordered. */
  async submit() {
    const order = this.isBusy ? undefined : this.buildOrder();
    if (!order) return;
    const playerId = currentUserId();
    if (!(await this.check()) || playerId !== currentUserId()) return;
    trackPaymentSubmit(order.system);
    this.orders.send(order.command, (outcome) => this.onOutcome(order, outcome));
  }

  private buildOrder(): Order | undefined {
    const { system, form } = this.chosen;
    if (!system || !form?.isValid || !form.amount) return undefined;
    const wayBack: PaymentReturn = {
      paymentId: system.paymentId,
      direction: "deposit",
      amount: form.amount.toFixed(),
      currency: currentCurrency(),
      count: this.count.text,
    };
    const payer = {
      isAmountHidden: false,
      ...buildPaymentParams({ balance: this.balance, form, wayBack }),
    };
    const params = { amount: formatSentAmount(form.amount), payer, service: system.paymentId };
    return { system, wayBack, command: { command: "deposit_v2", params, rid: "GET_DEPOSIT_URL" } };
  }

  private onOutcome(order: Order, outcome: MoneyOutcome) {
    if (outcome.status === "unknown") return;
    const { status, answer } = outcome;
    if (status !== "accepted") {
      if (status === "refused") trackPaymentError("deposit", order.system, answer);
      return showDepositError(answer);
    }
    if (answer.data.method === "formDraw") {
      // Nothing has been paid yet, and who has left the form wants no other.
      if (this.chosen.system === order.system) {
        this.chosen.draw(parsePaymentFormFields(answer.data.fields));
      }
      return;
    }
    this.payments.handlePaymentAnswer(answer.data, order.system, order.wayBack, (message) =>
      this.onDepositSuccess(order, message),
    );
  }

  /** It's paid, without a page of the payment's own. */
  private onDepositSuccess({ system, wayBack }: Order, message?: string) {
    const { profile } = this.session;
    const { amount, count = "" } = wayBack;
    if (count === "1") trackSecondDeposit(system, { amount, count }, profile.balance);
    closePage("DepositMakeMethod");
    const payment = { ...wayBack, title: system.displayName };
    onPaymentSucceeded(payment, profile, { message, provider: system.name });
    // The next deposit is counted from here.
    this.load();
  }

  /** Meanwhile, further taps do nothing. */
  private async check(): Promise<boolean> {
    this.setChecking(true);
    try {
      return await checkBeforeDepositSubmit(this.session.profile, this.terms);
    } finally {
      this.setChecking(false);
    }
  }

  private setChecking(isChecking: boolean) {
    this.isChecking = isChecking;
    this.notify();
  }

  private forgetPlayer() {
    this.count.stop();
    this.methods.clear();
    this.chosen.leave();
  }
}
