import type { Decimal } from "decimal.js";
import type { Json } from "@/core/backend/protocol";
import { readUtcDate } from "@/core/formats/parseUtcDate";
import { partnerUrl } from "@/core/links/partnerUrl";
import {
  at,
  boolean,
  decimal,
  highest,
  integer,
  list,
  object,
  optional,
  strippedText,
  text,
} from "@/core/parsing/schemas";
import { currentUserId } from "@/core/session/currentUserId";
import { type Stage, stageOf, type TournamentType, type TypeId, typeIdOf } from "./tournamentCodes";

/**
 * A competition of the casino's players, or of those who bet on sport. Dates are texts as
 * `parseUtcDate` reads them, empty where there is none. All money is in the tournament's currency.
 */
export interface Tournament {
  readonly id: number;
  /** Unset where only the tournament's details have told of it. */
  readonly tournamentType?: TournamentType;
  readonly name: string;
  readonly description: string;
  readonly type?: TypeId;
  readonly stage?: Stage;
  readonly startDate: string;
  readonly endDate: string;
  readonly registrationStartDate: string;
  readonly registrationEndDate: string;
  readonly minRounds: number;
  /** Unset: as many as they like. */
  readonly maxRounds?: number;
  readonly dudMin: Decimal;
  /** Unset: as much as they like. */
  readonly dudMax?: Decimal;
  readonly joinedPlayersCount: number;
  readonly prizeFund: Decimal;
  /** What it costs to join. */
  readonly registrationAmount: Decimal;
  readonly currency: string;
  readonly isJoinable: boolean;
  /** The player who was asked about takes part. */
  readonly participantId?: string;
  /** Empty where it has no picture. */
  readonly image: string;
}

const readEntry = object({
  id: at("Id", optional(integer())),
  name: at("Name", strippedText()),
  description: at("Description", strippedText()),
  typeId: at("TypeId", integer()),
  stage: at("Stage", integer()),
  startDate: at("StartDate", text()),
  endDate: at("EndDate", text()),
  registrationStartDate: at("RegistrationStartDate", text()),
  registrationEndDate: at("RegistrationEndDate", text()),
  minRounds: at("MinRounds", integer()),
  maxRounds: at("MaxRounds", optional(integer())),
  dudMin: at("MinDud", decimal()),
  dudMax: at("MaxDud", highest()),
  joinedPlayersCount: at("JoinedPlayersCount", integer()),
  prizeFund: at("PrizeFund", decimal()),
  registrationAmount: at("RegistrationAmount", decimal()),
  currency: at("CurrencyId", text()),
  isJoinable: at("IsJoinable", boolean()),
  isParticipated: at("IsParticipated", boolean()),
  banners: at(
    "DetailsBannerImages",
    list({ images: at("Images", list({ path: at("ImagePath", text()) })) }),
  ),
});

/** Fails on what has no id, or holds a value of the wrong kind. */
export function parseTournament(item: Json, tournamentType?: TournamentType): Tournament {
  const { id, typeId, stage, isParticipated, banners, ...rest } = readEntry(item, "tournament");
  if (id === undefined) throw new TypeError("A tournament has no id.");
  const path = banners[0]?.images[0]?.path;
  return {
    ...rest,
    id,
    tournamentType,
    type: typeIdOf(typeId),
    stage: stageOf(stage),
    participantId: isParticipated ? currentUserId() : undefined,
    image: path ? tournamentImageUrl(path) : "",
  };
}

const tournamentImageUrl = (path: string) =>
  partnerUrl(`/${path.replace(/^\//, "")}`, "tournaments")?.href ?? "";

/** Nobody can join it any more. */
export const isOver = ({ stage }: Tournament): boolean =>
  stage === "finished" || stage === "canceled";

/** When registration and the tournament itself begin and end, as far as that's set. */
export const datesOf = (tournament: Tournament): readonly number[] =>
  [
    tournament.registrationStartDate,
    tournament.registrationEndDate,
    tournament.startDate,
    tournament.endDate,
  ].flatMap((date) => readUtcDate(date) ?? []);
