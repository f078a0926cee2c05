import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import type { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import type { PaymentReturn } from "../payments/buildWalletReturnUrl";
import type { PaymentResult } from "./PaymentResult";

/** A payment whose page the app has opened, as it was ordered. */
export interface OpenedPayment extends PaymentReturn {
  /** The payment method's name, as shown to players. */
  readonly title: string;
  /** See `PaymentFollowUps`. `undefined` after a restart of the app. */
  readonly leaveForm?: () => void;
}

const key = "OPENED_PAYMENTS";

/** In ms: how long the app remembers a payment. After that time, its page has expired. */
const longest = 24 * 60 * 60 * 1000;

/**
 * Payments that continue in the browser, from where a link leads back to the app. Stored on the phone,
 * since the app may be killed meanwhile. One method may have several.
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

  /** Removes all payments. If one still succeeds, the player sees it in their balance. */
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
 * Identifies a payment by player and order, so that a result can't count for another one. Of the amount
 * only the digits are compared: providers may garble the currency sign.
 */
const nameOf = ({ direction, paymentId, amount, count = "" }: PaymentReturn) =>
  [currentUserId(), direction, paymentId, amount.replace(/[^\d.]/g, ""), count].join(" ");

export const isSamePayment = (one: PaymentReturn, other: PaymentReturn): boolean =>
  nameOf(one) === nameOf(other);
