import type { JsonObject } from "@/core/backend/protocol";
import { lenientList } from "@/core/parsing/readLenient";
import { at, type Infer, integer, list } from "@/core/parsing/schemas";
import { pointInTime } from "../pointInTime";

const request = {
  id: at("Id", integer(-1)),
  /** 0: under way, 2: cancelled, any other: done. */
  state: at("State", integer(-1)),
  created: at("Created", pointInTime),
  modified: at("Modified", pointInTime),
  /** The `code` of a `BonusRequestSource`. */
  bonusSource: at("BonusSource", integer(-1)),
};

/** A bonus that the player has asked for. */
export type ClientBonusRequest = Infer<typeof request>;

const readAll = lenientList(list(request));

export const parseClientBonusRequests = ({ details }: JsonObject): readonly ClientBonusRequest[] =>
  Array.isArray(details) ? readAll(details, "bonus requests") : [];

/** A product for which players can request a bonus. */
export interface BonusRequestSource {
  /** For analytics. */
  readonly name: string;
  /** A text key. */
  readonly label: string;
  readonly code: number;
}

export const bonusRequestSources = [
  { name: "Casino", label: "BONUSES.FILTERS_PAGE.CASINO_TYPE", code: 2 },
  { name: "Sport", label: "BONUSES.FILTERS_PAGE.SPORT_TYPE", code: 1 },
] as const satisfies readonly BonusRequestSource[];
