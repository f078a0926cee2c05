import type { Json } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger } from "@/core/parsing/singleValues";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildGamesListRequest } from "@/core/sport/queries/buildGamesListRequest";

/** A named group of games that the partner has chosen, such as those of a national team. */
export interface NationalEventGroup {
  readonly name: string;
  /** Ids of games, in the partner's order. */
  readonly matches: readonly number[];
}

const couponsRequest = { command: "get_coupons", params: {}, rid: "GET_NATIONAL_EVENTS" };

/** Groups of games that the partner has chosen, and the games of all groups. */
export class NationalEventsController extends GameListSubscription {
  groups: readonly NationalEventGroup[] = [];

  start() {
    this.own(retryWithBackoff(this));
    this.open({
      lookup: () => couponsRequest,
      request: ({ details }) => {
        this.groups = Array.isArray(details) ? details.flatMap(readGroup) : [];
        const ids = new Set(this.groups.flatMap(({ matches }) => matches));
        return ids.size > 0 ? buildGamesListRequest([...ids]) : undefined;
      },
    });
  }
}

/** Returns an empty list for an unreadable group. */
function readGroup(raw: Json): readonly NationalEventGroup[] {
  if (!isJsonObject(raw)) return [];
  const { Name: name, Matches } = raw;
  if (typeof name !== "string" || !Array.isArray(Matches)) return [];
  const matches = Matches.flatMap((id) => asInteger(id) ?? []);
  return matches.length > 0 ? [{ name, matches: [...new Set(matches)] }] : [];
}
