import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { toText } from "@/core/parsing/singleValues";

/** How the backend says that a payment goes on. */
export interface PaymentUrlModel {
  /** The payment's page; empty where there is none. */
  readonly url: string;
  readonly method: string;
  readonly message: string;
  /** What that page is told. */
  readonly fields: readonly DepositUrlFieldModel[];
  readonly error: string;
  readonly status: string;
}

interface DepositUrlFieldModel {
  readonly name: string;
  readonly value: string;
}

/** What the player is shown, by its address or as the answer to a form. */
export interface PaymentPage {
  readonly url: string;
  readonly form?: string;
}

export const readPaymentUrl = (raw: JsonObject): PaymentUrlModel => ({
  url: toText(raw.action).trim(),
  method: toText(raw.method),
  message: toText(raw.message),
  fields: Array.isArray(raw.fields) ? raw.fields.flatMap(readField) : [],
  // A code or a mere "true" says as well as words that nothing was paid.
  error: String(raw.error || ""),
  status: toText(raw.status),
});

/** One without a value isn't sent. */
const readField = (raw: Json): readonly DepositUrlFieldModel[] =>
  isJsonObject(raw) && raw.value !== undefined && raw.value !== null
    ? [{ name: toText(raw.name), value: String(raw.value) }]
    : [];

/**
 * The page with what it's told: in its address, or as a form. The address may be signed, so whatever
 * stands in it stays as it is.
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
