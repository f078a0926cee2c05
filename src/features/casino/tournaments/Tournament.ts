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
 * A competition among players of the casino, or among those who bet on sport. Dates are in the format of
 * `parseUtcDate`, empty if there is none. All amounts are in the tournament's currency.
 */
export interface Tournament {
  readonly id: number;
  /** Unset if the tournament is only known from its details. */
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
  /** Unset for no limit. */
  readonly maxRounds?: number;
  readonly dudMin: Decimal;
  /** Unset for no limit. */
  readonly dudMax?: Decimal;
  readonly joinedPlayersCount: number;
  readonly prizeFund: Decimal;
  /** The price to join. */
  readonly registrationAmount: Decimal;
  readonly currency: string;
  readonly isJoinable: boolean;
  /** The player's id if they take part, else unset. */
  readonly participantId?: string;
  /** URL; empty if there's none. */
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

/** Throws if the id is missing or a value is malformed. */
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

export const isOver = ({ stage }: Tournament): boolean =>
  stage === "finished" || stage === "canceled";

/** Start and end of the registration and of the tournament, as far as they're known. */
export const datesOf = (tournament: Tournament): readonly number[] =>
  [
    tournament.registrationStartDate,
    tournament.registrationEndDate,
    tournament.startDate,
    tournament.endDate,
  ].flatMap((date) => readUtcDate(date) ?? []);
