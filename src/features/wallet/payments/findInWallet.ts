import type { Json } from "@/core/backend/protocol";
import type { FindProfileValue } from "./findFirstValue";
import type { PaymentFormField } from "./PaymentFormField";

/** Matches "DE12 •••• 9890", "0171 ... 5678" and "07XX 123 456", but not "max_xx@brand.example". */
const masked = /[^\p{L}\s!-~]|[*#]|\.\.|--|^[^@]*(xx|_)[^@]*$/iu;

/**
 * Finds what the form's fields begin with if the player pays with this saved card or account. All others
 * begin as usual.
 */
export function findInWallet(
  fields: readonly PaymentFormField[],
  account: string,
  findProfileValue: FindProfileValue,
): ReadonlyMap<PaymentFormField, Json | undefined> {
  const open = fields.filter(({ name, isLocked }) => name !== "amount" && !isLocked);
  for (const field of open) {
    const option = field.options.find(({ value, label }) =>
      [String(value), label].includes(account),
    );
    if (option && account !== "") return new Map([[field, option.value]]);
  }
  const kind = findKind(account, findProfileValue("phone"));
  const paying = open.filter(
    ({ type, prefillFromProfile }) =>
      type === "select" || (kind && kind === (type === "email" ? type : prefillFromProfile)),
  );
  return new Map(paying.map((field) => [field, write(account, field)]));
}

function findKind(account: string, ownPhone: string) {
  if (account.includes("@")) return "email";
  // Without a plus, a number begins like the player's own: "49171…". "1" and "7" are whole country codes.
  const starts = ["+", "0", ...(/[17]|\d\d/.exec(ownPhone) ?? [])];
  if (starts.some((start) => account.replace("(", "").startsWith(start))) return "phone";
  return /\b[A-Z]{2}[\dX*•]{2}/i.test(account) ? "iban" : undefined;
}

/**
 * The account as the field takes it. Lists without it begin empty, and so do fields for which it's
 * masked: no other account must pay unnoticed.
 */
function write(account: string, { type, mask, pattern }: PaymentFormField) {
  if (type === "select" || masked.test(account)) return undefined;
  return [account, account.replace(/\s/g, ""), simplify(account)]
    .map((text) => mask?.(text) ?? text)
    .find((text) => simplify(text) === simplify(account) && (pattern?.test(text) ?? true));
}

const simplify = (account: string) =>
  account.replace(account.includes("@") ? /\s/g : /[\s()+./-]/g, "");
