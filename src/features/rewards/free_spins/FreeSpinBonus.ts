import type { JsonObject } from "@/core/backend/protocol";
import { lenientList } from "@/core/parsing/readLenient";
import { at, decimal, type Infer, integer, list, required, text } from "@/core/parsing/schemas";
import { type BonusAcceptanceType, coded } from "../bonuses/Bonus";
import { isLongPast, isPast, pointInTime } from "../pointInTime";

const acceptances = { 0: "notClaimed", 2: "active" } as const satisfies Readonly<
  Record<number, BonusAcceptanceType>
>;

const spins = {
  /** Identifies this player's free spins. */
  id: at("Id", required(integer())),
  name: at("Name", required(text())),
  description: at("Description", required(text())),
  /** The number of free spins. */
  amount: at("Amount", required(decimal())),
  clientExpiration: at("ClientBonusExpirationDate", required(pointInTime)),
  /** Expired, though the backend still lists them. */
  isOver: at("ClientBonusExpirationDate", isPast),
  isLongOver: at("ClientBonusExpirationDate", isLongPast),
  expirationDays: at("ExpirationDays", integer()),
  /** Id of their kind, which belongs to one game: see `FreeSpins.findGame`. */
  definitionId: at("ExternalId", required(integer())),
  partnerBonusId: at("PartnerBonusId", required(integer())),
  acceptance: at("AcceptanceType", coded(acceptances)),
};

/** Rounds of a casino game that cost nothing. */
export type FreeSpinBonus = Infer<typeof spins>;

/**
 * Free spins that have just expired can still be claimed: the phone's clock may be fast, so the backend
 * decides.
 */
export const canClaim = ({ acceptance, isLongOver }: FreeSpinBonus): boolean =>
  acceptance === "notClaimed" && !isLongOver;

const readAll = lenientList(list(spins));

export const parseFreeSpinBonuses = ({ details }: JsonObject): readonly FreeSpinBonus[] =>
  Array.isArray(details) ? readAll(details, "free spins") : [];
