import { Decimal } from "decimal.js";
import type { Json } from "@/core/backend/protocol";
import { formatMoney } from "@/core/formats/formatMoney";
import { lenientList, lenientObject } from "@/core/parsing/readLenient";
import {
  at,
  decimal,
  highest,
  type Infer,
  integer,
  list,
  object,
  optional,
  required,
  text,
} from "@/core/parsing/schemas";
import { currentCurrency } from "@/core/session/currentCurrency";
import type { BonusItem } from "../cards/bonusItems";
import type { Problem } from "../cards/DudCard";

const currency = at("Currency", text());

/** An unreadable limit is ignored: the backend checks it anyway. */
const limits = lenientObject({
  freebetMaxPayouts: lenientList(
    list({
      currency,
      maxAmount: at("MaxAmount", highest()),
      /** The highest payout in percent of the free bet's amount. Only counts without a `maxAmount`. */
      maxPercent: at("MaxPercent", highest()),
    }),
  ),
  boostMaxDudAmounts: lenientList(list({ currency, maxDudAmount: at("MaxDudAmount", decimal()) })),
});

/** One entry may hold a free bet, a boost or both. */
const entry = object({
  /** Without one, the bonus can't be used. */
  id: required(integer()),
  amount: optional(decimal()),
  amountPercent: optional(decimal()),
  expirationDate: integer(),
  dudTypes: list(integer()),
  limits: at("", limits),
});

type Entry = Infer<typeof entry>;

const readEntries = lenientList(list(entry));

const nothing = new Decimal(0);

/** The free bets and boosts in an answer, smallest first. Unreadable ones are left out. */
export function readBonusItems(details: Json | undefined): readonly BonusItem[] {
  const entries = readEntries(details, "bonuses for a bet").flatMap(readEntry);
  return entries.sort(
    (one, other) =>
      sizeOf(one).cmp(sizeOf(other)) ||
      one.expirationDate - other.expirationDate ||
      one.id - other.id,
  );
}

function readEntry(found: Entry): readonly BonusItem[] {
  const { id, expirationDate, dudTypes, amount, amountPercent } = found;
  const common = { id, expirationDate, dudTypes };
  const items: BonusItem[] = [];
  if (amount) {
    const limit = findOwn(found.limits.freebetMaxPayouts);
    const maxPayout = limit?.maxAmount ?? limit?.maxPercent?.times(amount).div(100) ?? nothing;
    const limitText = describeLimit("FREE_DUD_WIN_LIMIT", maxPayout);
    items.push({ ...common, switcher: "freeDudSwitcher", amount, maxPayout, limitText });
  }
  if (amountPercent) {
    const maxDudAmount = findOwn(found.limits.boostMaxDudAmounts)?.maxDudAmount ?? nothing;
    const limitText = describeLimit("PROFIT_BOOST_LIMIT", maxDudAmount);
    const boost = { amountPercent, maxDudAmount, limitText };
    items.push({ ...common, switcher: "profitBoosterSwitcher", ...boost });
  }
  return items;
}

const sizeOf = (item: BonusItem): Decimal =>
  item.switcher === "freeDudSwitcher" ? item.amount : item.amountPercent;

/** Finds the limit for the player's currency. */
const findOwn = <Limit extends { readonly currency: string }>(limits: readonly Limit[]) =>
  limits.find(({ currency }) => currency === currentCurrency());

const describeLimit = (name: string, limit: Decimal): Problem | undefined =>
  limit.gt(0)
    ? {
        key: `COUPON.COUPON_INFO.${name}`,
        arguments: { value: formatMoney(limit) },
      }
    : undefined;
