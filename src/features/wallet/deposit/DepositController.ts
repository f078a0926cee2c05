import { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import type { Command } from "@/core/backend/protocol";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { showFailure } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { toText } from "@/core/parsing/singleValues";
import { currentCurrency } from "@/core/session/currentCurrency";
import { currentUserId } from "@/core/session/currentUserId";
import type { TermsAndConditionsService } from "@/features/auth/TermsAndConditionsService";
import type { DepositAllowance } from "@/features/responsible_gaming/reminders/DepositAllowance";
import type { LimitsPopupController } from "@/features/responsible_gaming/reminders/LimitsPopupController";
import { onPaymentSucceeded } from "../payment_page/paymentOutcomes";
import { buildPaymentParams } from "../payments/buildPaymentParams";
import type { PaymentReturn } from "../payments/buildWalletReturnUrl";
import { formatSentAmount } from "../payments/formatSentAmount";
import type { PaymentSystemModel } from "../payments/PaymentSystemModel";
import {
  type PaymentOrder,
  type PaymentPages,
  type PaymentSession,
  PlayerPayments,
} from "../payments/PlayerPayments";
import { unknownPaymentPrompts } from "../payments/unknownPaymentPrompts";
import { trackPaymentSubmit, trackSecondDeposit } from "../payments/walletEvents";
import type { ClaimableBonuses } from "./checkAvailableBonuses";
import { checkBeforeDepositSubmit } from "./checkBeforeDepositSubmit";
import { showDepositError } from "./showDepositError";

const acceptTermsRequest = {
  command: "accept_terms_conditions",
  params: {},
  rid: "ACCEPT_TERMS_CONDITIONS",
};

const countRequest = {
  command: "get_client_pre_calculation",
  params: {},
  rid: "GET_CLIENT_PRE_CALCULATION",
};

/**
 * The pages to close after a deposit: those on the way from the "Deposit" button to the payment's page,
 * which closes itself.
 */
const depositPages = ["DepositMakeMethod", "DepositPage", "WalletsPage", "WalletPage"] as const;

/** Error code: over the limit on net deposits that the player's bank has confirmed. */
const overNetLimit = "MaxNetDepositAmount";

interface DepositOrder extends PaymentOrder {
  readonly command: Command;
}

/** The other features that a deposit uses. */
interface DepositServices {
  readonly terms: Pick<TermsAndConditionsService, "ensureTermsAccepted">;
  readonly limits: Pick<LimitsPopupController, "offerBankPage">;
  readonly allowance: DepositAllowance;
  readonly bonuses: ClaimableBonuses;
}

/** Handles deposits. */
export class DepositController extends PlayerPayments<DepositOrder> {
  protected readonly showError = showDepositError;
  protected readonly prompt = unknownPaymentPrompts.deposit;

  /**
   * How many deposits the player has made, for analytics. Until it has loaded, the profile's number
   * stands in.
   */
  private readonly count: BackendResource<string | undefined>;
  private readonly orders: MoneyRequest;
  /** The checks before a deposit are running, which may ask the player questions. */
  private isChecking = false;

  constructor(
    backend: Backend,
    settings: CmsSettingsService,
    session: PaymentSession,
    pages: PaymentPages,
    private readonly services: DepositServices,
  ) {
    super("deposit", backend, settings, session, pages);
    this.count = new BackendResource<string | undefined>(
      backend,
      countRequest,
      (answer) => readJsonPath(answer, ["details", "DepositCount"], "text"),
      undefined,
    );
    this.orders = new MoneyRequest(backend, this.prompt);
    this.include(this.count, this.orders, services.allowance);
    this.own(services.allowance.addListener(() => this.applyRules()));
  }

  get isBusy(): boolean {
    return this.isChecking || this.orders.isUnderWay;
  }

  /** Tells the backend that the player agrees to the terms, as the first deposit requires. */
  acceptTerms(onRefused: () => void) {
    this.own(
      this.backend.request(acceptTermsRequest, (outcome) => {
        if (outcome.status !== "answered") onRefused();
        showFailure(outcome);
      }),
      "terms",
    );
  }

  async submit() {
    const order = this.isBusy ? undefined : this.buildOrder();
    if (!order) return;
    const playerId = currentUserId();
    if (!(await this.check(order)) || playerId !== currentUserId()) return;
    trackPaymentSubmit(order.system);
    this.orders.send(order.command, (outcome) => this.onOutcome(order, outcome));
  }

  override choose(system: PaymentSystemModel, account?: string) {
    // Resets how much the player may still deposit: the last payment has changed it.
    this.services.allowance.clear();
    super.choose(system, account);
  }

  protected rulesOf({ info }: PaymentSystemModel) {
    const { rests: ownLimits } = this.services.allowance;
    return { minimum: info.minDeposit, maximum: info.maxDeposit, ownLimits };
  }

  protected loadRules() {
    this.services.allowance.load();
  }

  protected onDone(order: DepositOrder, message?: string) {
    const { system, wayBack } = order;
    const { profile } = this.session;
    const { amount, count = "" } = wayBack;
    if (count === "1") trackSecondDeposit(system, { amount, count }, profile.balance);
    if (this.hasForm(order)) this.leaveForm();
    const payment = { ...wayBack, title: system.displayName };
    onPaymentSucceeded(payment, profile, { message, provider: system.name });
    // Reloads the number of deposits, which the next order contains.
    this.refresh();
    // Pushes lack the time of the deposit, which opens the players' chat for writing.
    this.session.reloadPersonalData();
  }

  protected onOrdered() {
    this.leaveForm();
  }

  /** Returns the player to where they came from: a betslip, a game or the first page. */
  protected leaveForm() {
    for (const name of depositPages) closePage(name);
  }

  protected override onOutcome(order: DepositOrder, outcome: OrderOutcome) {
    // Reloads the player's limits, since a changed one may be the reason.
    if (outcome.status === "refused") this.loadRules();
    const onFailed = () => super.onOutcome(order, outcome);
    if (outcome.status !== "refused" || outcome.answer.data.message !== overNetLimit) {
      return onFailed();
    }
    this.services.limits.offerBankPage({
      note: translate("WALLET.DEPOSIT.NOTHING_CHARGED"),
      onFailed,
    });
  }

  protected override loadMethods() {
    super.loadMethods();
    this.count.clear();
    this.count.load();
  }

  protected override forget() {
    this.count.clear();
    this.services.allowance.clear();
    super.forget();
  }

  private buildOrder(): DepositOrder | undefined {
    const { system, form } = this.chosen;
    if (!system || !form?.isValid) return undefined;
    // The form of some methods has no field for the amount: the player enters it on the payment's page.
    const amount = form.amount ?? new Decimal(0);
    const wayBack: PaymentReturn = {
      paymentId: system.paymentId,
      direction: "deposit",
      amount: amount.toFixed(),
      currency: currentCurrency(),
      count: this.count.value ?? toText(this.session.profile.personal.depositCount),
    };
    const payer = {
      isAmountHidden: false,
      ...buildPaymentParams({ balance: this.balance, form, wayBack }),
    };
    const params = { amount: formatSentAmount(amount), payer, service: system.paymentId };
    return {
      system,
      form,
      wayBack,
      command: { command: "deposit_v2", params, rid: "GET_DEPOSIT_URL" },
    };
  }

  /** While it runs, `isBusy` blocks further taps. */
  private async check(order: DepositOrder): Promise<boolean> {
    this.setChecking(true);
    try {
      const { terms, bonuses } = this.services;
      return await checkBeforeDepositSubmit(order, this.session.profile, terms, bonuses);
    } finally {
      this.setChecking(false);
    }
  }

  private setChecking(isChecking: boolean) {
    this.isChecking = isChecking;
    this.notify();
  }
}
