import { showUnknownOutcome, type UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import type { JsonObject } from "@/core/backend/protocol";
import { setPaymentReturn } from "@/core/links/handlePaymentReturnLink";
import { isOutsideAddress } from "@/core/links/isOutsideAddress";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { appGate } from "@/core/navigation/appGate";
import { openPage } from "@/core/navigation/openPage";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import type { Preferences } from "@/core/platform/Preferences";
import { accountSwitch } from "@/core/session/accountSwitch";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { PaymentReturn } from "../payments/buildWalletReturnUrl";
import { isOpenInBrowserPayment } from "../payments/isOpenInBrowserPayment";
import type { PaymentSystemModel } from "../payments/PaymentSystemModel";
import { isSamePayment, type OpenedPayment, OpenedPayments } from "./OpenedPayments";
import { isPaymentReturn, type PaymentResult, readPaymentResult } from "./PaymentResult";
import { buildPaymentPage, type PaymentPage, readPaymentUrl } from "./PaymentUrlModel";
import {
  askToGoOn,
  onPaymentSucceeded,
  showPaymentFailedAlert,
  showPendingPayment,
} from "./paymentOutcomes";

/** A payment whose page is shown in the app. */
export interface ShownPayment extends OpenedPayment {
  readonly method: PaymentSystemModel;
  /** Only kept in memory: anyone who knows the page's URL may be able to pay. */
  readonly page: PaymentPage;
}

/** Callbacks of the form that ordered the payment. */
export interface PaymentFollowUps {
  /**
   * Whether the player is still at the form. Otherwise, they may be in the middle of a game, and are
   * asked before the payment's page opens.
   */
  isAwaited(): boolean;
  /** The payment is complete. `message`: the backend's text. */
  onDone(message?: string): void;
  /**
   * The order is accepted, but no page follows. Has to close the form: players who found it open might
   * order twice.
   */
  onOrdered(): void;
  /** The payment succeeded on its page. Closes the form if it's still open. */
  leaveForm(): void;
  /** Shown if it's unknown whether there will be a payment. */
  readonly prompt: UnknownOutcomePrompt;
}

/**
 * Id of the method whose payments are complete once the backend has answered, even if the answer names a
 * page.
 */
const withoutPage = 706;

/** Leads the player from the backend's answer to the payment's page and back. */
export class PaymentPageController extends ChangeNotifier {
  /** The payment whose page was opened last. */
  shown?: ShownPayment;

  /**
   * Payments that can still succeed. There may be several: after a late answer, one page opens above
   * another.
   */
  private readonly open = new Set<ShownPayment>();
  private readonly outside: OpenedPayments;

  constructor(
    preferences: Preferences,
    private readonly session: UserSessionController,
  ) {
    super();
    this.outside = new OpenedPayments(preferences);
  }

  start() {
    setPaymentReturn(({ address }) => this.handlePaymentResultLink(address));
    this.own(() => setPaymentReturn());
    this.own(this.session.follow({ onLogout: () => this.forget() }));
    // If the login wasn't remembered, closing the app was a logout: forgets the payments that continue
    // in the browser.
    if (!this.session.playerId) this.outside.forget();
  }

  isOpen(payment: ShownPayment): boolean {
    return this.open.has(payment);
  }

  /** Continues a payment that the backend has accepted: opens its page, or shows the result. */
  handlePaymentAnswer(
    data: JsonObject,
    method: PaymentSystemModel,
    order: PaymentReturn,
    { isAwaited, onDone, onOrdered, leaveForm, prompt }: PaymentFollowUps,
  ) {
    const answer = readPaymentUrl(data);
    const { url, status, message } = answer;
    const payment = { ...order, title: method.displayName, leaveForm };
    if (answer.error !== "") return showPaymentFailedAlert(order.direction);
    if (status === "pending_message" && url === "") {
      onOrdered();
      return showPendingPayment(payment, message);
    }
    const isDone = answer.method === "message" || (status === "finish_status" && url === "");
    if (isDone) return onDone(message || undefined);
    if (order.paymentId === withoutPage) return onDone();
    const isOutside = isOpenInBrowserPayment(order.paymentId);
    // If the payment continues outside the app, its URL may also open a bank's app.
    const leadsOn = isOutside ? isOutsideAddress(url) : isWebAddress(url);
    if (!leadsOn) {
      // The answer has no valid URL at which to continue.
      onOrdered();
      return showUnknownOutcome(prompt);
    }
    const page = buildPaymentPage(answer);
    const goOn = () => {
      // A switch that waited for this order is off: the payment belongs to this account.
      accountSwitch.setUnderWay(false);
      if (isOutside) this.openOutside(payment, page.url);
      else this.openInside({ ...payment, method, page });
    };
    if (isAwaited()) goOn();
    else this.own(askToGoOn(payment, goOn), "prompt");
  }

  /**
   * Handles the link that returns the player from the browser. Anyone can write such a link, so it only
   * counts for a payment that the app has opened there. If the link has started the app, the player's
   * login may come back late: the result waits for it.
   */
  handlePaymentResultLink(address: string) {
    if (!isPaymentReturn(address)) return;
    if (!currentUserId()) return this.keepResult(address);
    const result = readPaymentResult(address);
    this.settle(result, this.outside.find(result), (payment) => {
      this.outside.remove(payment);
      // The payment's page in the app may report the same success.
      for (const page of this.open) if (isSamePayment(page, payment)) this.leavePage(page);
    });
  }

  /**
   * Stores the payment, since the phone may kill the app while the player is in their bank's app: the
   * link back then still finds it.
   */
  goOnOutside(payment: ShownPayment) {
    if (this.open.has(payment)) this.outside.add(payment);
  }

  /**
   * Handles the URL by which a payment's page returns to the app. It only counts for that page's own
   * payment.
   */
  returnFromPage(address: string, from: ShownPayment) {
    const result = readPaymentResult(address);
    const isMeant = result.paymentId === from.paymentId && result.direction === from.direction;
    const payment = isMeant && this.open.has(from) ? from : undefined;
    this.settle(result, payment, () => {
      this.leavePage(from);
      this.outside.remove(from);
    });
  }

  /** Results that the page reports later are ignored. */
  leavePage(payment: ShownPayment) {
    if (!this.open.delete(payment)) return;
    if (payment === this.shown) this.shown = undefined;
    this.notify();
    // Reloads the balance, since not every payment page reports a success.
    this.session.reloadUserInfo();
  }

  private openInside(payment: ShownPayment) {
    this.shown = payment;
    this.open.add(payment);
    this.notify();
    openPage("PaymentWebPage");
  }

  private openOutside(payment: OpenedPayment, url: string) {
    this.outside.add(payment);
    openOutsideLink(url, (link) =>
      openExternalUrl(link, () => showPaymentFailedAlert(payment.direction)),
    );
  }

  private keepResult(address: string) {
    const wait = appGate.wait(
      () => appGate.isOpen && currentUserId() !== "",
      () => this.handlePaymentResultLink(address),
    );
    this.own(wait, address);
  }

  private forget() {
    this.disposeOwned("prompt");
    this.outside.forget();
  }

  /** A success counts once. After anything else, the player may still pay on the same page. */
  private settle<Payment extends OpenedPayment>(
    { status }: PaymentResult,
    payment: Payment | undefined,
    close: (payment: Payment) => void,
  ) {
    this.session.reloadUserInfo();
    if (!payment || status === "cancel") return;
    if (status === "fail") {
      // Replaces the last alert: the bank's app and the payment's page may both report the failure.
      this.own(showPaymentFailedAlert(payment.direction), "failure");
      return;
    }
    close(payment);
    payment.leaveForm?.();
    onPaymentSucceeded(payment, this.session.profile);
  }
}
