import type { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { readUtcDate } from "@/core/formats/parseUtcDate";
import { readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger, asText, toText } from "@/core/parsing/singleValues";

/** Cashback that the player hasn't been told of yet. */
export interface CashbackNotification {
  /** The key under which the backend lists the message. */
  readonly id: string;
  readonly amount: Decimal | undefined;
  /** If missing, the amount is in the player's own currency. */
  readonly currency?: string;
  /** Text keys. */
  readonly category?: string;
  readonly rewardType?: string;
  readonly date?: Date;
}

// In the order of the backend's codes, which begin at 1.
const wallets = ["PLAYING_WALLET", "CHILD_WALLET", "EXTERNAL_CRYPTO_WALLET", "VIMBO_WALLET"];
const categories = [
  "LIVE_GAMES",
  "VIRTUAL_GAMES",
  "SKILL_GAMES",
  "BETTING_GAMES",
  "POOL_BETTING_GAMES",
  "SLOTS",
  "TABLE_GAMES",
  "VIDEO_POKER",
  "POKER",
  "FANTASY",
  "LOTTERY_GAMES",
  "VIDEO_BINGO",
  "SCRATCHCARD_GAMES",
  "FISHING_GAMES",
  "INTERACTIVE",
  "ARCADE_GAMES",
  "CASUAL",
  "DICE_GAMES",
  "SOLITAIRE",
  "PROMOTIONS",
  "SPORTSBOOK",
];

/**
 * Returns the player's messages about cashback, by id. For a removed message, the backend sends `null`:
 * its value is `undefined`.
 */
export function readCashbackNotifications(
  messages: JsonObject,
): ReadonlyMap<string, CashbackNotification | undefined> {
  const found = new Map<string, CashbackNotification | undefined>();
  for (const [id, message] of Object.entries(messages)) {
    const cashback = isJsonObject(message) ? message.cashback : undefined;
    if (message === null) found.set(id, undefined);
    else if (isJsonObject(cashback)) found.set(id, readCashback(cashback, id));
  }
  return found;
}

function readCashback(raw: JsonObject, id: string): CashbackNotification {
  const time = readUtcDate(toText(raw.RewordDate));
  return {
    id,
    amount: readAmount(asText(raw.Amount)),
    currency: typeof raw.CurrencyId === "string" ? raw.CurrencyId : undefined,
    category: nameOf(raw.CategotyId, categories, "CASINO_CATEGORY"),
    rewardType: nameOf(raw.RewordType, wallets, "REWARD_TYPE"),
    date: time === undefined ? undefined : new Date(time),
  };
}

function nameOf(code: Json | undefined, names: readonly string[], group: string) {
  const name = names[(asInteger(code) ?? 0) - 1];
  return name && `CASHBACK_NOTIFICATIONS.${group}.${name}`;
}
