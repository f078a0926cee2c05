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

/**
 * "wagering": money that is freed bit by bit as the player bets. "freeDud": a free bet. "profitBoost": a
 * higher payout.
 */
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

/**
 * The name of a code; "undefine" for unknown and missing ones, since a missing code isn't the code 0.
 */
export const coded =
  <Name extends string>(names: Readonly<Record<number, Name>>): Schema<Name | "undefine"> =>
  (raw, path) =>
    names[readCode(raw, path)] ?? "undefine";

const readObject = jsonObject();

/** A limit of the deposit that the bonus requires, in the player's currency. */
const depositBound = (key: string) => {
  const read = object({ amount: at(key, decimal()) });
  const inCurrency: Schema<Decimal> = (raw, path) =>
    read(readObject(raw, path)[currentCurrency().toLowerCase()], path).amount;
  return at("money_requirenments", inCurrency);
};

const bonus = object({
  /**
   * Identifies this player's bonus. 0 if the backend sends none: then `partnerBonusId` identifies it.
   */
  id: integer(),
  /** Id of the kind of bonus, the same for all players. */
  partnerBonusId: integer(),
  type: at("bonus_type", coded(types)),
  /** A text key, or a text. */
  name: text(),
  /** A text key, or plain text. */
  description: text(),
  amount: decimal(),
  canAccept: boolean(),
  acceptance: at("acceptance_type", coded(acceptances)),
  /** In days: how long the player can use the bonus. */
  expirationDays: integer(),
  wageringFactor: integer(),
  minAmount: depositBound("min_amount"),
  maxAmount: depositBound("max_amount"),
  depositWageringFactor: integer(),
  clientExpiration: at("client_bonus_expiration_date", pointInTime),
  /** Expired, though the backend still lists it. */
  isOver: at("client_bonus_expiration_date", isPast),
  /** Expired so long ago that the backend would refuse any order for it. */
  isLongOver: at("client_bonus_expiration_date", isLongPast),
  /** Selling a free bet brings its amount divided by this number; 0 if it can't be sold. */
  freeDudPercentage: at("free_dud_percentge", decimal()),
});

/** A bonus for sport or casino. */
export type Bonus = Infer<typeof bonus>;

export const parseBonus = (raw: JsonObject): Bonus => bonus(raw, "bonus");

const isKnown = (raw: Json) => isJsonObject(raw) && (asInteger(raw.bonus_type) ?? -1) in types;

const readKnown = lenientList(list(bonus));

/** Leaves out types that the app doesn't know. */
export const parseBonusList = ({ bonuses }: JsonObject): readonly Bonus[] =>
  Array.isArray(bonuses) ? readKnown(bonuses.filter(isKnown), "bonuses") : [];

/** Unique among the player's bonuses. */
export const bonusKey = ({ id, partnerBonusId }: Pick<Bonus, "id" | "partnerBonusId">): string =>
  id === 0 ? `kind ${partnerBonusId}` : String(id);
