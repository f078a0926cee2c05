import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { toText } from "@/core/parsing/singleValues";

/** The backend's answer on how a payment continues. */
export interface PaymentUrlModel {
  /** URL of the payment's page; empty if there's none. */
  readonly url: string;
  readonly method: string;
  readonly message: string;
  /** Parameters for the payment's page. */
  readonly fields: readonly DepositUrlFieldModel[];
  readonly error: string;
  readonly status: string;
}

interface DepositUrlFieldModel {
  readonly name: string;
  readonly value: string;
}

/** What the web view loads: `url`, by POST if there's a `form` to send as the body. */
export interface PaymentPage {
  readonly url: string;
  readonly form?: string;
}

export const readPaymentUrl = (raw: JsonObject): PaymentUrlModel => ({
  url: toText(raw.action).trim(),
  method: toText(raw.method),
  message: toText(raw.message),
  fields: Array.isArray(raw.fields) ? raw.fields.flatMap(readField) : [],
  // Any value means an error, also a code or `true`.
  error: String(raw.error || ""),
  status: toText(raw.status),
});

/** Fields without a value aren't sent. */
const readField = (raw: Json): readonly DepositUrlFieldModel[] =>
  isJsonObject(raw) && raw.value !== undefined && raw.value !== null
    ? [{ name: toText(raw.name), value: String(raw.value) }]
    : [];

/**
 * Adds the parameters to the URL, or to the body of a POST. Never re-encodes the URL itself, which may
 * be signed.
 */
export function buildPaymentPage({ url, method, fields }: PaymentUrlModel): PaymentPage {
  const query = fields
    .map(({ name, value }) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
    .join("&");
  if (!["GET", "IFRAME"].includes(method.toUpperCase())) return { url, form: query };
  if (query === "") return { url };
  const [, address = "", heading = ""] = /^([^#]*)(.*)$/s.exec(url) ?? [];
  const joint = /[?&]$/.test(address) ? "" : address.includes("?") ? "&" : "?";
  return { url: address + joint + query + heading };
}
