import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import type { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import type { PaymentReturn } from "../payments/buildWalletReturnUrl";
import type { PaymentResult } from "./PaymentResult";

/** A payment whose page the app has opened, as it was ordered. */
export interface OpenedPayment extends PaymentReturn {
  /** What the player calls the method. */
  readonly title: string;
  /** See `PaymentFollowUps`. Nobody does that after a restart of the app. */
  readonly leaveForm?: () => void;
}

const key = "OPENED_PAYMENTS";

/** By then no page knows of the payment any more. */
const longest = 24 * 60 * 60 * 1000;

/**
 * The payments that have left for the browser and may come back, several of one method, too. They are
 * noted on the phone: the browser may outlive the app.
 */
export class OpenedPayments {
  private readonly formEnds = new Map<string, OpenedPayment["leaveForm"]>();

  constructor(private readonly preferences: Preferences) {}

  add(payment: OpenedPayment) {
    const { amount, currency = "", count = "", title } = payment;
    const note = { amount, currency, count, title, openedAt: Date.now() };
    this.formEnds.set(nameOf(payment), payment.leaveForm);
    this.preferences.saveObject(key, { ...this.read(), [nameOf(payment)]: note });
  }

  find(payment: PaymentResult): OpenedPayment | undefined {
    const note = this.read()[nameOf(payment)];
    if (!isJsonObject(note)) return undefined;
    return {
      paymentId: payment.paymentId,
      direction: payment.direction,
      amount: String(note.amount),
      currency: String(note.currency),
      count: String(note.count),
      title: String(note.title),
      leaveForm: this.formEnds.get(nameOf(payment)),
    };
  }

  remove(payment: OpenedPayment) {
    const { [nameOf(payment)]: _, ...others } = this.read();
    this.formEnds.delete(nameOf(payment));
    this.preferences.saveObject(key, others);
  }

  /** Of one that comes back all the same, the balance tells. */
  forget() {
    this.formEnds.clear();
    this.preferences.remove(key);
  }

  private read(): JsonObject {
    return Object.fromEntries(Object.entries(this.preferences.readObject(key)).filter(isFresh));
  }
}

const isFresh = ([, note]: [string, Json | undefined]) =>
  isJsonObject(note) && Date.now() - Number(note.openedAt) < longest;

/**
 * Another player's payment is none of this one's, and what comes back for one order is none for the
 * next. Of the amount the digits count: on its way, the currency's sign may suffer.
 */
const nameOf = ({ direction, paymentId, amount, count = "" }: PaymentReturn) =>
  [currentUserId(), direction, paymentId, amount.replace(/[^\d.]/g, ""), count].join(" ");

export const isSamePayment = (one: PaymentReturn, other: PaymentReturn): boolean =>
  nameOf(one) === nameOf(other);
