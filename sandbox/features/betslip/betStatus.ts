import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import { listOf } from "./listOf";
import { refuse } from "./refuse";

/** States of bets and outcomes: the codes of the bet history, mapped to those of "check_dud_status". */
const states: Readonly<Record<number, number>> = { [-5]: 0, 0: 1, 2: 2, 1: 3, 3: 4, 5: 5 };

const unresulted = 1;

/**
 * Returns any placed bet, whoever placed it: players share theirs, and the top winning bets are public.
 */
export function betStatus(world: World) {
  world.command("check_dud_status", ({ dud_id: id }) => {
    for (const player of world.players.values()) {
      const bet = player.bets.get(Number(id));
      if (bet) return { details: describe({ ...bet }) };
    }
    throw refuse("DudNotFoundError");
  });
}

const describe = (bet: JsonObject): JsonObject => ({
  Id: bet.id,
  Created: isoTime(bet.date_time),
  StateId: states[Number(bet.outcome)],
  TypeId: bet.type,
  SystemMinCount: bet.system_min_count,
  Amount: bet.amount,
  PossibleWin: bet.possible_win,
  Price: bet.k,
  IsSuperDud: bet.is_super_dud === true,
  SelectionList: listOf(bet.events)
    .filter(isJsonObject)
    .map((event) => ({
      SelectionId: event.selection_id,
      MarketId: event.MarketId,
      MatchId: event.game_id,
      SportId: event.sport_id,
      Price: event.coeficient,
      State: states[Number(event.outcome)] ?? unresulted,
      DisplaySelectionName: event.event_name,
      DisplayMarketName: event.market_name,
      HomeTeamName: event.team1,
      AwayTeamName: event.team2,
      CompetitionName: event.competition_name,
      StartTime: isoTime(event.game_start_date),
      // In seconds, unlike all other times of this answer.
      EndTime: event.game_end_time,
    })),
});

const isoTime = (seconds: Json | undefined) => new Date(Number(seconds) * 1000).toISOString();
