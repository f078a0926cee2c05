import type { Decimal } from "decimal.js";
import type { Json, JsonObject } from "../backend/protocol";
import { formatEpochSeconds } from "../formats/dateFormatPattern";
import { languageCodeFor } from "../localization/languageCodeFor";
import { isJsonObject } from "../parsing/isJsonObject";
import type { DudRecord, DudRecordSelection } from "./DudRecord";
import { dudStatusLabel } from "./dudStatuses";
import { dudTypeLabel } from "./dudTypeLabel";

/** Fields that are passed on unchanged. */
const betKeys = `
  id type k currency outcome number client_id betshop_id payout possible_win accept_type_id
  system_min_count barcode calc_date date_time client_bonus_id bonus is_super_dud is_bonus_money
  is_free_dud_money source draw_number old_dud_id auto_cash_out_amount additional_amount each_way
  total_partial_cashout_amount remaining_stake tax_amount possible_tax_amount additional_info
  has_recalculation_reason info_cashdesk_id stake_tax_amount`;
const selectionKeys = `
  dud_id selection_id coeficient outcome outcome_name game_info event_name sport_id competition_id
  region_id game_start_date team1 team2 competition_name game_id is_live sport_name sport_index
  region_name market_name match_display_id game_name basis info home_score away_score
  cash_out_price selection_price order is_banker game_end_time agree_with_handicap_changes
  sport_type early_payout is_calculated MarketId`;

/** The bet in the format of the site's service that makes a picture of it for sharing. */
export function toShareMap(bet: DudRecord): JsonObject {
  const { id, told, possibleWin, predefinedMultipleId } = bet;
  const amount = bet.amount.toNumber();
  const soldFor = told.total_partial_cashout_amount ?? null;
  return {
    dud_id: id,
    locale: languageCodeFor("short"),
    params: {
      ...pick(told, betKeys),
      dud_id: id,
      odd_type: told.odd_type ?? 0,
      amount,
      bonus_dud_amount: amount,
      client_login: bet.clientLogin,
      // No mistake: the service expects "settled" under this name.
      is_live: bet.isSettled,
      events: bet.selections.map(toSelectionMap),
      cashouts_history: [{ cashout_amount: soldFor, date: bet.calcDate ?? null, stake: amount }],
      predefined_multiple_id: predefinedMultipleId,
      adm_info_model: {
        predmltbi: { p: findMultipleBonus(told), t: 1 },
        pm_id: predefinedMultipleId,
      },
      show: told.show ?? false,
      fixed_type: `${dudTypeLabel(bet)} `,
      fixed_date_time: formatDateAndTime(bet.dateTime),
      fixed_outcome: dudStatusLabel(bet.status),
      fixed_amount: formatShareAmount(bet.amount),
      fixed_possible_win: possibleWin ? formatShareAmount(possibleWin) : "",
    },
  };
}

/** One of the bet's outcomes in the format of the sharing services. */
export const toSelectionMap = (selection: DudRecordSelection): JsonObject => ({
  ...pick(selection.told, selectionKeys),
  match_info: selection.matchInfo ?? null,
  fixed_outcome: selection.outcomeName ?? null,
  fixed_game_start_date: formatEpochSeconds(selection.gameStartDate, "dayMonthFullText"),
  fixed_game_start_time: formatEpochSeconds(selection.gameStartDate, "time"),
});

/** Writes an amount for the service: in one format for all brands, unlike the app's own pages. */
const formatShareAmount = (amount: Decimal) =>
  `${amount.toFixed(Math.max(1, amount.decimalPlaces()))} `;

/** Missing fields are sent as null. */
const pick = (told: JsonObject, keys: string): JsonObject =>
  Object.fromEntries(
    keys
      .trim()
      .split(/\s+/)
      .map((key) => [key, told[key] ?? null]),
  );

function findMultipleBonus({ adm_info_model: info }: JsonObject): Json {
  const bonus = isJsonObject(info) && isJsonObject(info.predmltbi) ? info.predmltbi.p : undefined;
  return bonus ?? 0;
}

/** The service prints this text unchanged, and expects Polish dates. */
function formatDateAndTime(seconds: number): string {
  const options = { day: "2-digit", month: "short", year: "numeric" } as const;
  const date = new Date(seconds * 1000).toLocaleDateString("pl", options);
  const time = formatEpochSeconds(seconds, "time");
  return `<span>${date}</span>\n        <span dir="ltr"> | ${time}</span>`;
}
