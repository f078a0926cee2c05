/*
 * Turns the backend's loosely typed bets into immutable records. A list goes through
 * readDudRecords, which reads bet by bet, so that one bad entry doesn't cost the others;
 * readDudRecord derives the flags and amounts of a bet and has readSelection read its outcomes.
 * Gifts and looked-up bets are first renamed to the fields expected here, so a change to a field
 * name affects them, too. Missing ids, types and outcomes throw, while other gaps become defaults
 * or `undefined`.
 */
import { Decimal } from "decimal.js";
import type { Json, JsonObject } from "../backend/protocol";
import { readAmount } from "../formats/readAmount";
import { mapLenient } from "../parsing/readLenient";
import {
  readBoolean,
  readList,
  readNumber,
  readObject,
  readOptional,
  readText,
} from "../sport/readValue";
import { readDudBuilderDetails } from "./DudBuilderSelectionModel";
import type { DudRecord, DudRecordSelection } from "./DudRecord";
import { findDudStatus, findSelectionStatus } from "./dudStatuses";
import { dudTypes } from "./dudTypes";

/** The total price of a bet at starting prices. */
const startingPrice = -1;

/**
 * One instance can be shared by all records because Decimal operations return new values.
 */
const nothing = new Decimal(0);

/** Reads a list of placed bets. Unreadable ones are reported and left out. */
export const readDudRecords = (raw: Json | undefined, read = readDudRecord) =>
  mapLenient(readList(raw), (bet) => read(readObject(bet)), "placed bet");

/** Reads a bet of the history. Throws if its id or status is missing. */
export function readDudRecord(bet: JsonObject): DudRecord {
  const odds = readMoney(bet.k);
  const outcome = demandNumber(bet, "outcome");
  const status = findDudStatus(outcome);
  // A missing type throws as well. An unknown one doesn't, just as an unknown outcome leaves
  // `status` undefined.
  const type = demandNumber(bet, "type");
  const isStartingPrice = odds?.eq(startingPrice) ?? false;
  const isOnHold = status === "onHold";
  // Anything else counts as settled, including an unknown code: outcome 99 gives `isOpen` false
  // and `isSettled` true.
  const isOpen = isOnHold || status === "notResulted";
  const selections = readList(bet.events).map((raw) =>
    readSelection(readObject(raw), isStartingPrice),
  );
  const amount = readMoney(bet.amount) ?? nothing;
  const freeAmount = readMoney(bet.bonus_dud_amount) ?? nothing;
  const bonus = readMoney(bet.bonus);
  // Both `hasBonus` and `isFreeDud` need this id. With it, a `bonus` of 2 sets the first and a
  // `bonus_dud_amount` of 2 the second; without it, neither is set.
  const usesBonus = readOptional(bet.client_bonus_id, readNumber) !== undefined;
  const remainingStake = readMoney(bet.remaining_stake);
  const isCustomCashoutAllowed = readBoolean(bet.is_custom_cashout_allowed);
  // Sorting in place is harmless here, as `selections` is a new array and `bet.events` keeps its
  // order. `chainCollapsed` shares the code of `chain`, so it stays unsorted, too. A stake of 0 is
  // replaced by the bonus stake, but 3 with a bonus stake of 5 stays 3. The offer for a cash-out
  // goes before the remaining stake, which stands in only if custom cash-outs are allowed.
  return {
    id: demandNumber(bet, "id"),
    type,
    status,
    selections: type === dudTypes.chain.code ? selections : selections.sort(byStart),
    dateTime: readNumber(bet.date_time),
    calcDate: readOptional(bet.calc_date, readNumber),
    systemMinCount: readOptional(bet.system_min_count, readNumber),
    isDudBuilder: readBoolean(bet.is_dud_builder),
    dudBuilderDetails: readOptional(bet.dud_details, (raw) =>
      readDudBuilderDetails(readObject(raw)),
    ),
    predefinedMultipleId: readText(bet.predefined_multiple_id),
    currency: readOptional(bet.currency, readText),
    amount: amount.isZero() ? freeAmount : amount,
    odds,
    possibleWin: readMoney(bet.possible_win),
    payout: readMoney(bet.payout),
    bonus,
    stakeTaxAmount: readMoney(bet.stake_tax_amount) ?? nothing,
    taxAmount: readMoney(bet.tax_amount),
    possibleTaxAmount: readMoney(bet.possible_tax_amount),
    cashOut: readMoney(bet.cash_out) ?? (isCustomCashoutAllowed ? remainingStake : undefined),
    isCustomCashoutAllowed,
    autoCashOutAmount: readMoney(bet.auto_cash_out_amount),
    remainingStake,
    cashOutHistoryTotal: sumCashoutAmounts(bet.cashouts_history),
    isOpen,
    isSettled: !isOpen,
    isOnHold,
    hasUnsettledSelection: selections.some(({ status }) => status === "notResulted"),
    isStartingPrice,
    eachWay: readBoolean(bet.each_way),
    isSuperDud: readBoolean(bet.is_super_dud),
    hasBonus: usesBonus && (bonus?.gt(0) ?? false),
    isFreeDud: usesBonus && freeAmount.gt(0),
    isBonusMoney: readBoolean(bet.is_bonus_money),
    isFreeDudMoney: readBoolean(bet.is_free_dud_money),
    isGift: readBoolean(bet.is_gift),
    giftReceiverEmail: readText(bet.gift_receiver_email),
    clientLogin: readText(bet.clientLogin ?? bet.client_login),
    sportDrawTooltip: "",
    told: bet,
  };
}

function readSelection(selection: JsonObject, spEnabled: boolean): DudRecordSelection {
  // The first of these names that is neither null nor undefined counts, so an id of 0 would still
  // be taken.
  const builtMatch =
    selection.dud_builder_match_id ?? selection.DudBuilderMatchId ?? selection.dud_builder_id;
  // A selection without an id, game or outcome throws, and that makes its whole bet unreadable.
  // Showing the bet with fewer outcomes would falsify labels such as "System 2/3", which count
  // them.
  return {
    selectionId: demandNumber(selection, "selection_id"),
    marketId: readOptional(selection.MarketId, readNumber),
    gameId: demandNumber(selection, "game_id"),
    sportId: readOptional(selection.sport_id, readNumber),
    status: findSelectionStatus(demandNumber(selection, "outcome")),
    isCalculated: readBoolean(selection.is_calculated),
    eventName: readText(selection.event_name),
    marketName: readText(selection.market_name),
    outcomeName: readOptional(selection.outcome_name, readText),
    coefficient: readMoney(selection.coeficient) ?? nothing,
    spEnabled,
    order: readOptional(selection.order, readNumber),
    team1: readOptional(selection.team1, readText),
    team2: readOptional(selection.team2, readText),
    gameName: readOptional(selection.game_name, readText),
    competitionName: readOptional(selection.competition_name, readText),
    gameStartDate: readNumber(selection.game_start_date),
    gameEndTime: readPastTime(selection.game_end_time),
    matchInfo: readOptional(selection.match_info, readText),
    dudBuilderMatchId: readOptional(builtMatch, readNumber),
    dudBuilderPrice: readMoney(selection.dud_builder_price),
    told: selection,
  };
}

/**
 * Keeps a missing amount apart from 0, so that each caller can choose its own fallback with `??`.
 */
const readMoney = (raw: Json | undefined): Decimal | undefined =>
  readAmount(readOptional(raw, readNumber));

/** The total of all partial cash-outs. */
const sumCashoutAmounts = (history: Json | undefined): Decimal =>
  readList(history)
    .map((part) => readMoney(readObject(part).cashout_amount) ?? nothing)
    .reduce((sum, amount) => sum.plus(amount), nothing);

/**
 * A time in seconds; `undefined` while it lies ahead, since the backend sends a game's end beforehand.
 */
function readPastTime(raw: Json | undefined): number | undefined {
  const time = readOptional(raw, readNumber);
  // Compared once, while reading: a record made before the end keeps `undefined` until the bet is
  // read again.
  return time !== undefined && time * 1000 <= Date.now() ? time : undefined;
}

/** Throws if the field is missing: without its id or status, a bet can't be shown. */
function demandNumber(raw: JsonObject, key: string): number {
  const number = readOptional(raw[key], readNumber);
  // Compares with `undefined` because 0 is valid: as an outcome, it means not resulted.
  if (number === undefined) throw new TypeError(`A placed bet has no "${key}".`);
  return number;
}

/**
 * Ascending. The sort is stable, so games that start together keep the backend's order.
 */
const byStart = (one: DudRecordSelection, other: DudRecordSelection) =>
  one.gameStartDate - other.gameStartDate;
