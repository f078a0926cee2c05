import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import type { JsonObject } from "@/core/backend/protocol";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { closePage } from "@/core/navigation/closePage";
import type { BalanceKind } from "@/core/navigation/pages";
import { readTopPage } from "@/core/navigation/useTopPage";
import { countOrderedPayment } from "@/core/session/orderedPayments";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { PaymentPageController } from "../payment_page/PaymentPageController";
import { showPaymentFailedAlert } from "../payment_page/paymentOutcomes";
import type { AmountRules } from "./amountBounds";
import { type BetShops, createBetShops } from "./BetShops";
import type { PaymentReturn } from "./buildWalletReturnUrl";
import { ChosenMethod } from "./ChosenMethod";
import { hasCasinoBalance } from "./hasCasinoBalance";
import { parsePaymentFormFields } from "./PaymentFormField";
import type { PaymentMakeMethodController } from "./PaymentMakeMethodController";
import { PaymentMethods } from "./PaymentMethods";
import type { PaymentDirection, PaymentSystemModel } from "./PaymentSystemModel";
import { trackPaymentError } from "./walletEvents";

export type PaymentSession = Pick<
  UserSessionController,
  "addListener" | "follow" | "isProfileLoaded" | "profile" | "reloadPersonalData"
>;

export type PaymentPages = Pick<PaymentPageController, "handlePaymentAnswer">;

/** A payment as the player wanted it when they tapped the button. */
export interface PaymentOrder {
  readonly system: PaymentSystemModel;
  readonly form: PaymentMakeMethodController;
  readonly wayBack: PaymentReturn;
}

export const formPages = {
  deposit: "DepositMakeMethod",
  withdrawal: "WithdrawalMakeMethod",
} as const;

/** What deposits and withdrawals have in common: from the list of methods to the payment's page. */
export abstract class PlayerPayments<
  Order extends PaymentOrder = PaymentOrder,
> extends ChangeNotifier {
  /** The balance to deposit to, or to withdraw from. */
  balance: BalanceKind = "sport";
  readonly methods: PaymentMethods;
  readonly shops: BetShops;
  readonly chosen: ChosenMethod;
  protected abstract readonly prompt: UnknownOutcomePrompt;
  private watchers = 0;

  constructor(
    readonly direction: PaymentDirection,
    protected readonly backend: Backend,
    settings: CmsSettingsService,
    protected readonly session: PaymentSession,
    private readonly pages: PaymentPages,
  ) {
    super();
    this.methods = new PaymentMethods(backend, settings, direction);
    this.shops = createBetShops(backend);
    this.chosen = new ChosenMethod(backend, session, direction, (system) => this.rulesOf(system));
    this.include(this.methods, this.shops, this.chosen);
  }

  get status(): LoadStatus {
    return this.methods.status;
  }

  /**
   * Whether all has loaded that the chosen method needs besides its form, such as the shops that pay out
   * cash.
   */
  get isReady(): boolean {
    return true;
  }

  /**
   * True from the tap on the button to the backend's answer, also while the player is asked questions.
   */
  abstract get isBusy(): boolean;

  start() {
    this.own(
      this.session.follow({ onProfile: () => this.refresh(), onLogout: () => this.forget() }),
    );
    let { balance } = this.session.profile;
    this.own(
      this.session.addListener(() => {
        this.chosen.readProfile();
        if (balance === this.session.profile.balance) return;
        balance = this.session.profile.balance;
        this.applyRules();
        this.refreshRules();
      }),
    );
  }

  /** Loads the methods, and reloads them on each login until disposed. */
  watch(): Disposer {
    this.watchers += 1;
    this.load();
    return () => {
      this.watchers -= 1;
    };
  }

  readonly load = () => {
    this.methods.wait();
    // Limits and amounts depend on the currency, which comes with the profile.
    if (!this.session.isProfileLoaded) return;
    this.loadMethods();
    this.shops.load();
  };

  /** Casino pages request "casino" for every brand, also for those with a single balance. */
  setProduct(wanted: BalanceKind) {
    const isOffered = hasCasinoBalance(this.direction, this.session.profile.balance);
    const balance = isOffered ? wanted : "sport";
    if (balance === this.balance) return;
    this.balance = balance;
    this.notify();
  }

  /** `account`: number of the saved card or account to pay with, if the player chose one. */
  choose(system: PaymentSystemModel, account?: string) {
    // The player may have left a form open below another page. Resetting the choice empties that form.
    closePage(formPages[this.direction]);
    this.chosen.choose(system, this.balance, account);
    this.refreshRules();
  }

  /** Call it directly in the tap handler: it orders what the form contains at that moment. */
  abstract submit(): void;

  protected abstract rulesOf(system: PaymentSystemModel): AmountRules;

  /**
   * Loads further bounds for the amount, without blocking the form. Has to call `applyRules` when done.
   */
  protected abstract loadRules(): void;

  /** Shows why the payment failed. */
  protected abstract showError(answer: CustomCorvexAnswer): void;

  /** Called when the payment has succeeded at once, without a web page to pay on. */
  protected abstract onDone(order: Order, message?: string): void;

  /** Called when the order is accepted: has to close the form. */
  protected abstract onOrdered(): void;

  /** Closes the form after a success, if the player hasn't left it. */
  protected abstract leaveForm(isPaidOnPage?: boolean): void;

  /**
   * Whether the order's form is still the current one: after a long wait, the player may have left, or
   * started another payment.
   */
  protected hasForm({ form }: Pick<Order, "form">): boolean {
    return this.chosen.form === form;
  }

  /** False if another page covers the form, such as a game opened from a message. */
  protected get isFormOnTop(): boolean {
    return readTopPage()?.params.name === formPages[this.direction];
  }

  protected get isWatched(): boolean {
    return this.watchers > 0;
  }

  protected loadMethods() {
    this.methods.load();
  }

  protected refresh() {
    if (this.isWatched) this.load();
    this.refreshRules();
  }

  protected applyRules() {
    const { system, form } = this.chosen;
    if (system) form?.setRules(this.rulesOf(system));
  }

  protected forget() {
    this.methods.clear();
    this.shops.clear();
    this.chosen.leave();
  }

  protected onOutcome(order: Order, outcome: OrderOutcome) {
    if (outcome.status === "unknown") return countOrderedPayment();
    const { status, answer } = outcome;
    if (status === "accepted") return this.goOn(order, answer.data);
    if (status === "refused") trackPaymentError(this.direction, order.system, answer);
    this.showError(answer);
  }

  private refreshRules() {
    if (this.chosen.system) this.loadRules();
  }

  private goOn(order: Order, data: JsonObject) {
    const { system, wayBack } = order;
    if (data.method !== "formDraw") {
      countOrderedPayment();
      return this.pages.handlePaymentAnswer(data, system, wayBack, {
        isAwaited: () => this.hasForm(order) && this.isFormOnTop,
        onDone: (message) => this.onDone(order, message),
        onOrdered: () => this.hasForm(order) && this.onOrdered(),
        leaveForm: () => this.hasForm(order) && this.leaveForm(true),
        prompt: this.prompt,
      });
    }
    if (this.hasForm(order)) this.chosen.showForm(parsePaymentFormFields(data.fields));
    // The backend needs more input, but the form is gone: players must not think that they have paid.
    else showPaymentFailedAlert(this.direction);
  }
}
