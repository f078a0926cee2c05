/*
 * Serves two commands of the sandbox world: one lists a player's bets, the other gives the scores
 * of requested games. A bet list is built in a fixed order: generate the older bets, filter what
 * the player holds, then put current scores into copies of the events. Both commands read the live
 * texts anew on each call, so scores stay out of the stored bets.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { PlacedBet } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import { listOf } from "../betslip/listOf";
import { playerOf } from "../players";
import { manyBets } from "./manyBets";

/** The player's bet history with filters, and the scores of its games. */
export function history(world: World) {
  const fillHistory = manyBets(world);

  world.command("dud_history", ({ where }, connection) => {
    const player = playerOf(connection);
    // Must come before player.bets is read, or the first answer would lack the generated bets.
    fillHistory(player);
    const filter = isJsonObject(where) ? where : {};
    const texts = readLiveTexts(world);
    const bets = [...player.bets.values()]
      .filter((bet) => isWanted(bet, filter))
      .map((bet) => ({ ...bet, events: eventsOf(bet).map((one) => withLiveScore(one, texts)) }));
    return { details: { bets } };
  });

  world.command("get_match_scores", ({ match_id_list: ids }) => {
    const { finalScores } = world.sport;
    const texts = readLiveTexts(world);
    const details = listOf(ids).flatMap((id) => {
      // A final score takes precedence over a live text, and its presence alone marks the game as
      // finished. Ids with neither are left out of the answer.
      const final = finalScores.get(Number(id));
      const score = final ?? texts.get(Number(id));
      return score ? [{ match_id: id, score, is_match_finished: final !== undefined }] : [];
    });
    return { details };
  });
}

function isWanted(bet: PlacedBet, filter: JsonObject): boolean {
  const time = Number(bet.date_time);
  const sports = listOf(filter.sport_ids);
  const { outcome, dud_type: type, dud_id: id } = filter;
  // An absent to_date falls back to the bet's own time, so the upper bound then always holds.
  return (
    time >= Number(filter.from_date ?? 0) &&
    time <= Number(filter.to_date ?? time) &&
    (outcome === undefined || bet.outcome === outcome) &&
    (type === undefined || bet.type === type) &&
    (id === undefined || String(bet.id) === String(id)) &&
    (sports.length === 0 || eventsOf(bet).some((event) => sports.includes(event.sport_id ?? null)))
  );
}

const eventsOf = (bet: JsonObject) => listOf(bet.events).filter(isJsonObject);

const withLiveScore = (event: JsonObject, texts: Texts): JsonObject => {
  const text = texts.get(Number(event.game_id));
  return text ? { ...event, match_info: text } : event;
};

/** The scores of live games by id. */
type Texts = ReadonlyMap<number, string>;

const readLiveTexts = ({ sport }: World): Texts =>
  new Map(
    [...sport.games].flatMap(({ item, isLive }) =>
      isLive ? [[item.id, String(item.fields.text_info)]] : [],
    ),
  );
