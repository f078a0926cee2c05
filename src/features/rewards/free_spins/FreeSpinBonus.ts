import type { JsonMap } from "@/core/backend/protocol";
import { at, decimal, integer, list, required, text, type ValueOf } from "@/core/parsing/kinds";
import { listOfReadable } from "@/core/parsing/readEach";
import { type BonusAcceptanceType, coded } from "../bonuses/Bonus";
import { isLongPast, isPast, pointInTime } from "../pointInTime";

const acceptances = { 0: "notClaimed", 2: "active" } as const satisfies Readonly<
  Record<number, BonusAcceptanceType>
>;

const spins = {
  /** The player's own. */
  id: at("Id", required(integer())),
  name: at("Name", required(text())),
  description: at("Description", required(text())),
  /** How many. */
  amount: at("Amount", required(decimal())),
  clientExpiration: at("ClientBonusExpirationDate", required(pointInTime)),
  /** They have run out while the backend still lists them. */
  isOver: at("ClientBonusExpirationDate", isPast),
  isLongOver: at("ClientBonusExpirationDate", isLongPast),
  expirationDays: at("ExpirationDays", integer()),
  /** The kind, which has its game: see `FreeSpins.findGame`. */
  definitionId: at("ExternalId", required(integer())),
  partnerBonusId: at("PartnerBonusId", required(integer())),
  acceptance: at("AcceptanceType", coded(acceptances)),
};

/** Rounds of a casino game that cost nothing. */
export type FreeSpinBonus = ValueOf<typeof spins>;

/** Whether in time, the backend knows. */
export const canClaim = ({ acceptance, isLongOver }: FreeSpinBonus): boolean =>
  acceptance === "notClaimed" && !isLongOver;

const readAll = listOfReadable(list(spins));

export const parseFreeSpinBonuses = ({ details }: JsonMap): readonly FreeSpinBonus[] =>
  Array.isArray(details) ? readAll(details, "free spins") : [];
