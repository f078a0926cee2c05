/*
 * Converts the answer to a look-up by number into the field names and status codes of the bet
 * history, then hands it to readDudRecord, so that defaults, sorting and errors are the same for
 * both. State numbers pass through two tables to a status and on to its code, which readDudRecord
 * turns back into a status. Creation, settlement and start times become whole seconds on the way.
 */
import type { Json, JsonObject } from "../backend/protocol";
import { readUtcDate } from "../formats/parseUtcDate";
import { readList, readNumber, readObject, readText } from "../sport/readValue";
import { dudStatuses } from "./dudStatuses";
import { readDudRecord } from "./readDudRecord";

const { onHold, notResulted, lost, returned, won, cashedOut } = dudStatuses;

/** Status codes in this answer start at 1, so the code is one more than the index. */
const betStates = [notResulted, returned, lost, won, cashedOut];
/**
 * A selection's states 5 and 6 fold into won and lost: 5 is index 4 and sends code 3. Sending the
 * code of `cashedOut` instead would make readDudRecord read `wonReturn`. Numbers outside the
 * table, such as 0, fall back to `notResulted`, whereas a bet's fall back to `onHold`.
 */
const selectionStates = [notResulted, returned, lost, won, won, lost];

/**
 * Reads the answer to a look-up by number, which has other field names and codes than the bet history.
 */
export const readCheckedDud = (details: JsonObject) =>
  readDudRecord({
    id: details.Id,
    type: details.TypeId,
    outcome: (betStates[readNumber(details.StateId) - 1] ?? onHold).code,
    date_time: readSeconds(details.Created),
    calc_date: readSeconds(details.CalcDate),
    system_min_count: details.SystemMinCount,
    amount: details.Amount,
    bonus_dud_amount: details.BonusAmount,
    possible_win: details.PossibleWin,
    payout: details.WinAmount,
    k: details.Price,
    cashouts_history: details.cashouts_history,
    remaining_stake: details.RemainingStake,
    bonus: details.Bonus,
    is_super_dud: details.IsSuperDud,
    predefined_multiple_id: details.PredefinedMultipleId,
    client_login: details.ClientLogin,
    stake_tax_amount: details.StakeTaxAmount,
    dud_details: details.DudDetails,
    events: readList(details.SelectionList).map(readObject).map(renameSelection),
  });

const renameSelection = (selection: JsonObject): JsonObject => ({
  selection_id: selection.SelectionId,
  MarketId: selection.MarketId,
  game_id: selection.MatchId,
  sport_id: selection.SportId,
  outcome: (selectionStates[readNumber(selection.State) - 1] ?? notResulted).code,
  is_calculated: selection.isCalculated,
  event_name: nameOutcome(selection),
  market_name: selection.DisplayMarketName,
  outcome_name: selection.StateName,
  coeficient: selection.Price,
  order: selection.Order,
  team1: selection.HomeTeamName,
  team2: selection.AwayTeamName,
  competition_name: selection.CompetitionName,
  match_info: selection.MatchInfo,
  game_start_date: readSeconds(selection.StartTime),
  game_end_time: selection.EndTime,
});

/** An outcome whose name contains a placeholder, "{t1}" or "{t2}", gets the name of that team. */
function nameOutcome({ DisplaySelectionName, HomeTeamName, AwayTeamName }: JsonObject) {
  const name = readText(DisplaySelectionName);
  // The team's name replaces the whole text: "{t2} wins" with the away team "B" becomes "B". If
  // both placeholders occur, "{t1}" decides.
  if (name.includes("{t1}")) return HomeTeamName;
  return name.includes("{t2}") ? AwayTeamName : name;
}

function readSeconds(raw: Json | undefined): number | undefined {
  const time = readUtcDate(readText(raw));
  // Rounds milliseconds to whole seconds, so 18:00:00.25 counts as 18:00:00. Without the check,
  // `undefined` would turn into NaN.
  return time === undefined ? undefined : Math.round(time / 1000);
}
