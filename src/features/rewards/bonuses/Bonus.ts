import type { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { lenientList } from "@/core/parsing/readLenient";
import {
  at,
  boolean,
  decimal,
  type Infer,
  integer,
  jsonObject,
  list,
  object,
  type Schema,
  text,
} from "@/core/parsing/schemas";
import { asInteger } from "@/core/parsing/singleValues";
import { currentCurrency } from "@/core/session/currentCurrency";
import { isLongPast, isPast, pointInTime } from "../pointInTime";

/** A part of the stakes that goes with play, a bet that costs nothing, or more for a win. */
export type BonusType = "undefine" | "wagering" | "freeDud" | "profitBoost";

export type BonusAcceptanceType =
  "notClaimed" | "claimedButHaveNotMadeDeposit" | "active" | "undefine";

const types: Readonly<Record<number, BonusType>> = {
  2: "wagering",
  6: "freeDud",
  9: "profitBoost",
};

const acceptances: Readonly<Record<number, BonusAcceptanceType>> = {
  0: "notClaimed",
  1: "claimedButHaveNotMadeDeposit",
  2: "active",
};

const readCode = integer(-1);

/** One of the codes, or "undefine": a missing code isn't the code 0. */
export const coded =
  <Name extends string>(names: Readonly<Record<number, Name>>): Schema<Name | "undefine"> =>
  (raw, path) =>
    names[readCode(raw, path)] ?? "undefine";

const readObject = jsonObject();

/** What the player has to pay in for it. There is an amount for each currency. */
const depositBound = (key: string) => {
  const read = object({ amount: at(key, decimal()) });
  const inCurrency: Schema<Decimal> = (raw, path) =>
    read(readObject(raw, path)[currentCurrency().toLowerCase()], path).amount;
  return at("money_requirenments", inCurrency);
};

const bonus = object({
  /** The player's own; 0 where the partner gives the same to all. */
  id: integer(),
  /** Of its kind. */
  partnerBonusId: integer(),
  type: at("bonus_type", coded(types)),
  /** A text key, or a text. */
  name: text(),
  /** The same. */
  description: text(),
  amount: decimal(),
  canAccept: boolean(),
  acceptance: at("acceptance_type", coded(acceptances)),
  /** How long the player has to play with it. */
  expirationDays: integer(),
  wageringFactor: integer(),
  minAmount: depositBound("min_amount"),
  maxAmount: depositBound("max_amount"),
  depositWageringFactor: integer(),
  clientExpiration: at("client_bonus_expiration_date", pointInTime),
  /** It has run out while the backend still lists it. */
  isOver: at("client_bonus_expiration_date", isPast),
  /** The backend would refuse whatever the player wants to do with it. */
  isLongOver: at("client_bonus_expiration_date", isLongPast),
  /** A free bet's amount divided by it is what it brings in money; 0: it can't be sold. */
  freeDudPercentage: at("free_dud_percentge", decimal()),
});

/** What the partner gives a player for sport or casino. */
export type Bonus = Infer<typeof bonus>;

export const parseBonus = (raw: JsonObject): Bonus => bonus(raw, "bonus");

const isKnown = (raw: Json) => isJsonObject(raw) && (asInteger(raw.bonus_type) ?? -1) in types;

const readKnown = lenientList(list(bonus));

/** Those of a kind that the app knows. */
export const parseBonusList = ({ bonuses }: JsonObject): readonly Bonus[] =>
  Array.isArray(bonuses) ? readKnown(bonuses.filter(isKnown), "bonuses") : [];

/** Tells one from all others of the player. */
export const bonusKey = ({ id, partnerBonusId }: Pick<Bonus, "id" | "partnerBonusId">): string =>
  id === 0 ? `kind ${partnerBonusId}` : String(id);
