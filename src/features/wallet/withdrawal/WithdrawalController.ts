import { Decimal } from "decimal.js";
import { trackWithdrawal } from "@/core/analytics/paymentEvents";
import type { Backend } from "@/core/backend/Backend";
import { type MoneyOutcome, MoneyRequest } from "@/core/backend/MoneyRequest";
import { walletValues } from "@/core/brand/walletValues";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";
import type { BalanceKind } from "@/core/navigation/pages";
import { currentCurrency } from "@/core/session/currentCurrency";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import { availableBalance } from "@/features/auth/availableBalance";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { PaymentPageController } from "../payment_page/PaymentPageController";
import { showWithdrawalDone } from "../payment_page/paymentOutcomes";
import { BetShops, type DudShopOffice } from "../payments/BetShops";
import { buildPaymentParams } from "../payments/buildPaymentParams";
import type { PaymentReturn } from "../payments/buildWalletReturnUrl";
import { ChosenMethod } from "../payments/ChosenMethod";
import type { AmountRules } from "../payments/findAmountProblem";
import { formatSentAmount } from "../payments/formatSentAmount";
import { parsePaymentFormFields } from "../payments/PaymentFormField";
import { PaymentMethods } from "../payments/PaymentMethods";
import type { PaymentSystemModel } from "../payments/PaymentSystemModel";
import { paymentDoubts } from "../payments/paymentDoubts";
import {
  trackPaymentError,
  trackPaymentSubmit,
  trackWithdrawalClick,
} from "../payments/walletEvents";
import { prepareWithdrawal, type WithdrawalChecks } from "./prepareWithdrawal";
import { readWithdrawableBalance, type WithdrawableBalance } from "./WithdrawableBalance";
import { readWithdrawalFee } from "./WithdrawalFeeInfo";
import type { WithdrawalOrder } from "./WithdrawalOrder";
import { WithdrawalRequests } from "./WithdrawalRequests";
import { givenUpAnswer, WithdrawalRoad } from "./WithdrawalRoad";
import { showFeeUnknown, showWithdrawalError } from "./withdrawalAlerts";

/** Not a way to pay: it stands for the player's rewards. */
const rewardsName = "BonusPieRedirect";

/** Pays the player's money out: from the ways there are to the list of what was asked for. */
export class WithdrawalController extends ChangeNotifier {
  /** Where the money comes from. */
  balance: BalanceKind = "sport";
  withdrawable: WithdrawableBalance = {};
  /** Where the player fetches cash. */
  shop?: DudShopOffice;
  /** Whoever comes next wants to know what has become of a withdrawal. */
  opensWithRequests = false;
  readonly methods: PaymentMethods;
  readonly shops: BetShops;
  readonly chosen: ChosenMethod;
  readonly requests: WithdrawalRequests;

  private readonly orders: MoneyRequest;
  private watchers = 0;

  constructor(
    private readonly backend: Backend,
    settings: CmsSettingsService,
    private readonly session: Pick<
      UserSessionController,
      "profile" | "profileLoads" | "addListener"
    >,
    private readonly payments: Pick<PaymentPageController, "handlePaymentAnswer">,
    checks: WithdrawalChecks,
  ) {
    super();
    const openList = () => this.openRequests();
    const road = new WithdrawalRoad(
      backend,
      checks.confirmations,
      () => prepareWithdrawal(backend, checks, session.profile.personal.phone),
      ({ system }) => system === this.chosen.system,
    );
    this.methods = new PaymentMethods(backend, settings, "withdrawal");
    this.shops = new BetShops(backend);
    this.chosen = new ChosenMethod(backend, session, "withdrawal", (it) => this.rulesOf(it));
    this.orders = new MoneyRequest(road, { ...paymentDoubts.withdrawal, openList });
    this.requests = new WithdrawalRequests(backend, openList);
    for (const part of [this.methods, this.shops, this.chosen, this.orders, this.requests]) {
      this.own(() => part.dispose());
      this.own(part.addListener(() => this.notify()));
    }
  }

  /** From the tap to the answer, dialogs and codes included. */
  get isBusy(): boolean {
    return this.orders.isUnderWay;
  }

  start() {
    this.own(this.backend.answers.listen(({ rid }) => rid === "LOGOUT" && this.forgetPlayer()));
    // After a login, and after each break of the connection.
    this.own(this.session.profileLoads.listen(() => this.reload()));
    let { balance } = this.session.profile;
    this.own(
      this.session.addListener(() => {
        if (balance === this.session.profile.balance) return;
        balance = this.session.profile.balance;
        this.applyRules();
        if (this.chosen.system) this.loadWithdrawable();
      }),
    );
  }

  /** Keeps all that there is to know loaded until the returned end. */
  readonly watch = (): End => {
    this.watchers += 1;
    this.load();
    return () => {
      this.watchers -= 1;
    };
  };

  readonly load = () => {
    this.methods.load();
    this.shops.load();
  };

  setProduct(balance: BalanceKind) {
    if (balance === this.balance) return;
    this.balance = balance;
    this.notify();
  }

  setShop(shop: DudShopOffice) {
    this.shop = shop;
    this.notify();
  }

  choose(system: PaymentSystemModel) {
    this.shop = undefined;
    this.withdrawable = {};
    this.chosen.choose(system, this.balance);
    this.loadWithdrawable();
  }

  /** Call it from the tap: what the form holds then is what is ordered. */
  submit() {
    const order = this.isBusy ? undefined : this.buildOrder();
    if (!order) return;
    trackPaymentSubmit(order.system);
    if (order.system.displayName === rewardsName && walletValues.paysRewardsByWithdrawal) {
      openPage("NftRewardsPage", { place: "withdrawal" });
      openPage("NftWithdrawalPage");
      return;
    }
    trackWithdrawalClick(order.system, order.amount);
    this.orders.send(order, (outcome) => this.onOutcome(order, outcome));
  }

  openRequests() {
    this.opensWithRequests = true;
    closePage("WithdrawalPage");
    openPage("WithdrawalPage");
  }

  private reload() {
    if (this.watchers > 0) this.load();
    this.requests.list.refresh();
    if (this.chosen.system) this.loadWithdrawable();
  }

  private buildOrder(): WithdrawalOrder | undefined {
    const { system, form } = this.chosen;
    if (!system || !form?.isValid) return undefined;
    const { paymentId } = system;
    // Some methods ask for a sum by a field of their own, or for all there is.
    const amount = form.amount ?? new Decimal(0);
    const wayBack: PaymentReturn = {
      paymentId,
      direction: "withdrawal",
      amount: appendCurrencySymbol(formatAmount(amount, { truncate: false })),
    };
    // What the player sees is the first one, until they choose another.
    const shop = system.hasDudShops ? (this.shop ?? this.shops.shops[0]) : undefined;
    const payee = {
      ...buildPaymentParams({ balance: this.balance, form, wayBack }),
      ...(shop && { office_id: shop.id }),
    };
    return {
      command: "withdraw_v2",
      params: { amount: formatSentAmount(amount), payee, service: paymentId },
      rid: "MAKE_WITHDRAWAL",
      system,
      wayBack,
      amount: amount.toFixed(),
      isFinal: false,
    };
  }

  private onOutcome(order: WithdrawalOrder, outcome: MoneyOutcome) {
    if (outcome.status === "unknown" || outcome.answer === givenUpAnswer) return;
    const { status, answer } = outcome;
    if (status !== "accepted") {
      if (status === "refused") trackPaymentError("withdrawal", order.system, answer);
      return showWithdrawalError(answer);
    }
    if (answer.data.method === "formDraw") {
      // Nothing has been paid yet, and who has left the form wants no other.
      if (this.chosen.system === order.system) {
        this.chosen.draw(parsePaymentFormFields(answer.data.fields));
      }
      return;
    }
    // The player had left before they could be asked, or the answer came too late.
    if (!order.isFinal && readWithdrawalFee(answer)) return showFeeUnknown();
    this.opensWithRequests = true;
    this.payments.handlePaymentAnswer(answer.data, order.system, order.wayBack, (message) =>
      this.onWithdrawalSuccess(order, message),
    );
  }

  /** It's ordered, without a page of the payment's own. */
  private onWithdrawalSuccess({ system, wayBack, amount }: WithdrawalOrder, message?: string) {
    const { paymentId, name: provider, displayName: title } = system;
    const currency = currentCurrency();
    trackWithdrawal({ paymentId: String(paymentId), amount, currency, provider });
    closeDrawerAndPopToRoot();
    showWithdrawalDone({ ...wayBack, title }, message);
  }

  private loadWithdrawable() {
    const product = this.balance === "casino" ? "Casino" : "Sport";
    const request = {
      command: "get_client_withdrawable_balance",
      params: { product },
      rid: "GET_CLIENT_WITHDRAWABLE_BALANCE",
    };
    this.own(
      this.backend.ask(request, (outcome) => {
        // Without it the backend bounds the withdrawal.
        if (outcome.status !== "answered") return;
        this.withdrawable = readWithdrawableBalance(outcome.answer.data);
        this.applyRules();
        this.notify();
      }),
      "withdrawable",
    );
  }

  private applyRules() {
    const { system, form } = this.chosen;
    if (system) form?.setRules(this.rulesOf(system));
  }

  private rulesOf({ info }: PaymentSystemModel): AmountRules {
    const { balance } = this.session.profile;
    return {
      minimum: info.minWithdraw,
      maximum: info.maxWithdraw,
      balance: this.balance === "casino" ? balance.casinoBalance : availableBalance(balance),
      withdrawable: this.withdrawable.limit,
    };
  }

  private forgetPlayer() {
    this.opensWithRequests = false;
    this.methods.clear();
    this.requests.list.clear();
    this.chosen.leave();
  }
}
