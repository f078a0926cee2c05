/*
 * Turns the chosen method and its form into a withdrawal order, sends it and leads the player on
 * to the list of requests. Choosing a method clears the earlier limit and shop; loadRules then
 * asks the backend how much can be withdrawn. submit() builds the order and passes it to a
 * MoneyRequest, which runs it through a WithdrawalFlow. The outcome returns through onOutcome,
 * with its hooks for success, errors and leaving the form. Pages and shared payment steps come
 * from PlayerPayments.
 */
import { Decimal } from "decimal.js";
import { trackWithdrawal } from "@/core/analytics/paymentEvents";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { walletValues } from "@/core/brand/walletValues";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";
import { readTopPage } from "@/core/navigation/useTopPage";
import { currentCurrency } from "@/core/session/currentCurrency";
import { showWithdrawalDone } from "../payment_page/paymentOutcomes";
import type { AmountRules } from "../payments/amountBounds";
import type { DudShopOffice } from "../payments/BetShops";
import { balanceOfKind } from "../payments/balanceOfKind";
import { buildPaymentParams } from "../payments/buildPaymentParams";
import type { PaymentReturn } from "../payments/buildWalletReturnUrl";
import { formatPayment } from "../payments/formatPayment";
import { formatSentAmount } from "../payments/formatSentAmount";
import type { PaymentSystemModel } from "../payments/PaymentSystemModel";
import { type PaymentPages, type PaymentSession, PlayerPayments } from "../payments/PlayerPayments";
import { refreshWithBalance } from "../payments/refreshWithBalance";
import { unknownPaymentPrompts } from "../payments/unknownPaymentPrompts";
import { trackPaymentSubmit } from "../payments/walletEvents";
import { prepareWithdrawal, type WithdrawalChecks } from "./prepareWithdrawal";
import { readWithdrawableBalance, type WithdrawableBalance } from "./WithdrawableBalance";
import { readWithdrawalFee } from "./WithdrawalFeeInfo";
import { givenUpAnswer, WithdrawalFlow } from "./WithdrawalFlow";
import type { WithdrawalOrder } from "./WithdrawalOrder";
import { WithdrawalRequests } from "./WithdrawalRequests";
import { showFeeUnknown, showWithdrawalError } from "./withdrawalAlerts";

/** No real payment method: it leads to the payout of the player's reward points. */
const rewardsName = "BonusPieRedirect";

/** Handles withdrawals, from the list of methods to that of the requests. */
export class WithdrawalController extends PlayerPayments<WithdrawalOrder> {
  /**
   * Empty until the backend has answered, which means no limit besides the balance.
   */
  withdrawable: WithdrawableBalance = {};
  /** Opens the page on the list of requests, for a player who wants to check a withdrawal. */
  opensWithRequests = false;
  readonly requests: WithdrawalRequests;

  /**
   * Field initializers run after super(), so the prompt exists when the constructor passes it on
   * below, but not yet while the base constructor runs.
   */
  protected readonly prompt = {
    ...unknownPaymentPrompts.withdrawal,
    openList: () => this.openRequests(),
  };
  private readonly orders: MoneyRequest;
  /**
   * The player's own choice, which may be missing from a newer list. Read `shop` for the one that
   * applies.
   */
  private chosenShop?: DudShopOffice;

  constructor(
    backend: Backend,
    settings: CmsSettingsService,
    session: PaymentSession,
    pages: PaymentPages,
    private readonly checks: WithdrawalChecks,
  ) {
    super("withdrawal", backend, settings, session, pages);
    // The flow takes the backend's place for the MoneyRequest. It calls back to prepare an order
    // and to ask whether its form is still open.
    const flow = new WithdrawalFlow(
      backend,
      checks.confirmations,
      (order) => this.prepare(order),
      (order) => this.hasForm(order),
    );
    this.orders = new MoneyRequest(flow, this.prompt);
    this.requests = new WithdrawalRequests(backend, this.prompt.openList);
    this.include(this.orders, this.requests);
  }

  get isBusy(): boolean {
    return this.orders.isUnderWay;
  }

  /**
   * Cash needs a shop to collect it from. If the shops have loaded and there are none, the withdrawal
   * goes ahead without one.
   */
  override get isReady(): boolean {
    // For a method with shops, an empty list counts only once it has loaded. While it loads or
    // after a failure the player has to wait, but shops that are already there are enough.
    const { status, value } = this.shops;
    return !this.chosen.system?.hasDudShops || value.length > 0 || status === "loaded";
  }

  /** The shop that pays out the cash: the first one, until the player chooses another. */
  get shop(): DudShopOffice | undefined {
    const { value: shops } = this.shops;
    // Searches by id, so a reloaded list supplies its current entry. If the chosen shop is gone,
    // the first one takes over, and an empty list gives undefined.
    return shops.find(({ id }) => id === this.chosenShop?.id) ?? shops[0];
  }

  setShop(shop: DudShopOffice) {
    this.chosenShop = shop;
    this.notify();
  }

  override start() {
    super.start();
    this.own(refreshWithBalance(this.session, this.requests.list));
  }

  override choose(system: PaymentSystemModel) {
    // Both are cleared before the base class goes on, so that nothing there works with the limit
    // or shop of the previous method.
    this.chosenShop = undefined;
    this.withdrawable = {};
    super.choose(system);
  }

  submit() {
    // A second tap while an order is under way does nothing, and neither does a form that isn't
    // valid or ready.
    const order = this.isBusy ? undefined : this.buildOrder();
    if (!order) return;
    // This method sends no order. The rewards page is opened first so that the page for the payout
    // ends up on top of it.
    if (order.system.displayName === rewardsName && walletValues.paysRewardsByWithdrawal) {
      trackPaymentSubmit(order.system);
      openPage("NftRewardsPage", { place: "withdrawal" });
      openPage("NftWithdrawalPage");
      return;
    }
    // The callback keeps its own order, so the outcome is matched to it even if the player has
    // chosen another method since.
    this.orders.send(order, (outcome) => this.onOutcome(order, outcome));
  }

  openRequests() {
    // Set before the page opens, so that the new page finds it. Closing the old page first avoids
    // having two of them.
    this.opensWithRequests = true;
    closePage("WithdrawalPage");
    openPage("WithdrawalPage");
  }

  /**
   * The limit is undefined until loadRules has its answer, so the first bounds rest on the method
   * and the balance.
   */
  protected rulesOf({ info }: PaymentSystemModel): AmountRules {
    return {
      minimum: info.minWithdraw,
      maximum: info.maxWithdraw,
      balance: balanceOfKind(this.session.profile.balance, this.balance),
      withdrawable: this.withdrawable.limit,
    };
  }

  protected loadRules() {
    const product = this.balance === "casino" ? "Casino" : "Sport";
    const request = {
      command: "get_client_withdrawable_balance",
      params: { product },
      rid: "GET_CLIENT_WITHDRAWABLE_BALANCE",
    };
    // Owned under a name so that forget() can drop the request. An answer for the previous player
    // must not set a limit for the next.
    this.own(
      this.backend.request(request, (outcome) => {
        // If the request fails, only the backend limits the withdrawal.
        if (outcome.status !== "answered") return;
        this.withdrawable = readWithdrawableBalance(outcome.answer.data);
        // The bounds were worked out without the limit, so they have to be applied again once it's
        // known.
        this.applyRules();
        this.notify();
      }),
      "withdrawable",
    );
  }

  protected showError(answer: CustomCorvexAnswer) {
    // Compared by identity: this one answer stands for an order that was given up, which is no
    // error to show.
    if (answer !== givenUpAnswer) showWithdrawalError(answer);
  }

  protected override onOutcome(order: WithdrawalOrder, outcome: OrderOutcome) {
    if (outcome.status === "accepted") {
      // There's a fee, but the player couldn't be asked to accept it: they had left, or the answer came
      // too late.
      if (!order.isFinal && readWithdrawalFee(outcome.answer)) return showFeeUnknown();
      // Set before the base class handles the outcome, as that may lead to the page. Only the
      // method "formDraw" doesn't open it on the requests.
      this.opensWithRequests = outcome.answer.data.method !== "formDraw";
    }
    super.onOutcome(order, outcome);
  }

  protected onDone(order: WithdrawalOrder, message?: string) {
    const { system, wayBack, amount } = order;
    const { paymentId, name: provider, displayName: title } = system;
    const currency = currentCurrency();
    trackWithdrawal({ paymentId: String(paymentId), amount, currency, provider });
    // If the player has already left this order's form, the pages stay as they are and only the
    // result is shown.
    if (this.hasForm(order)) this.leaveForm();
    showWithdrawalDone({ ...wayBack, title }, message);
  }

  protected onOrdered() {
    // Read before closing, because afterwards the form is no longer on top. A player who has moved
    // on to another page isn't taken to the requests.
    const { isFormOnTop } = this;
    closePage("WithdrawalMakeMethod");
    if (isFormOnTop) this.openRequests();
  }

  protected leaveForm(isPaidOnPage = false) {
    // The payment page counts only if the payment was made there. From that page or the form, the
    // player is taken back to the root and on to the requests; from anywhere else, only the form
    // is closed.
    const isAtPage = isPaidOnPage && readTopPage()?.params.name === "PaymentWebPage";
    if (!this.isFormOnTop && !isAtPage) return closePage("WithdrawalMakeMethod");
    closeDrawerAndPopToRoot();
    this.openRequests();
  }

  protected override refresh() {
    super.refresh();
    this.requests.list.refresh();
  }

  protected override forget() {
    this.opensWithRequests = false;
    // Dropped before the limit is cleared, so that a late answer can't fill it in again.
    this.disposeOwned("withdrawable");
    this.withdrawable = {};
    this.chosenShop = undefined;
    this.requests.list.clear();
    super.forget();
  }

  private async prepare(order: WithdrawalOrder) {
    const { backend, checks, session } = this;
    // A function rather than a value, since the player may leave the form while the preparation is
    // waiting.
    const isFormOpen = () => this.hasForm(order);
    const extras = await prepareWithdrawal(backend, checks, session.profile, order, isFormOpen);
    // Without extras the order doesn't go ahead, so it isn't tracked as submitted.
    if (extras) trackPaymentSubmit(order.system);
    return extras;
  }

  private buildOrder(): WithdrawalOrder | undefined {
    const { system, form } = this.chosen;
    if (!system || !form?.isValid || !this.isReady) return undefined;
    const { paymentId } = system;
    // Some methods have another field for the amount, or always withdraw the whole balance.
    const amount = form.amount ?? new Decimal(0);
    const wayBack: PaymentReturn = {
      paymentId,
      direction: "withdrawal",
      amount: formatPayment(amount),
    };
    // Without a shop the spread below adds nothing, so `office_id` is absent rather than
    // undefined.
    const shop = system.hasDudShops ? this.shop : undefined;
    const payee = {
      ...buildPaymentParams({ balance: this.balance, form, wayBack }),
      ...(shop && { office_id: shop.id }),
    };
    // The order carries the amount in two forms: one formatted for the backend, and a plain
    // decimal text for tracking, without notations such as "1e-7".
    return {
      command: "withdraw_v2",
      params: { amount: formatSentAmount(amount), payee, service: paymentId },
      rid: "MAKE_WITHDRAWAL",
      system,
      form,
      wayBack,
      amount: amount.toFixed(),
      isFinal: false,
    };
  }
}
