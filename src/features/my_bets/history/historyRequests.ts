/*
 * Turns the history filter into a backend command paired with the function that reads its answer.
 * There are three sources: received gifts, a single bet looked up by id, and the player's placed
 * bets. The pair belongs together, because each command nests its bets differently and some
 * filtering happens only after the answer has arrived.
 */
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { buildCheckDudStatusRequest } from "@/core/bets/buildCheckDudStatusRequest";
import type { DudRecord } from "@/core/bets/DudRecord";
import { readCheckedDud } from "@/core/bets/readCheckedDud";
import { readDudRecords } from "@/core/bets/readDudRecord";
import { readGiftedDud } from "@/core/bets/readGiftedDud";
import { siteConfig } from "@/core/config/siteConfig";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { toEpochSeconds } from "@/core/time/calendarDays";
import { timesOfLatest } from "@/core/time/timesOfLatest";
import { type DudHistoryFilter, defaultDudHistoryFilter } from "../filter/DudHistoryFilter";

/**
 * In seconds; the month is 30 days, 30 × 86,400 = 2,592,000.
 */
const [day, month] = [86_400, 2_592_000];

/** The request for the bets that a filter asks for, and how to read its answer. */
interface HistoryRequest {
  readonly request: Command;
  /** Returns `undefined` if there is no such bet. */
  readonly read: (answer: CustomCorvexAnswer) => readonly DudRecord[] | undefined;
}

export function chooseHistoryRequest(filter = defaultDudHistoryFilter): HistoryRequest {
  const { dudId } = filter;
  // Comes before the id check, so an id typed along with this choice is looked for among the
  // received gifts.
  if (filter.result.gifts === "received") return buildGiftsRequest(filter);
  // If the site allows it, players can find anyone's bet by its id.
  return dudId && siteConfig().features.searchAnotherUserDud
    ? buildSingleRequest(dudId)
    : buildPlacedRequest(filter);
}

const buildSingleRequest = (dudId: string): HistoryRequest => ({
  request: buildCheckDudStatusRequest(dudId),
  read: (answer) => {
    const details = readJsonPath(answer, ["details"], "object");
    // Missing details mean that no bet was found; otherwise the one bet is wrapped in a list, like
    // the other answers.
    return details && [readCheckedDud(details)];
  },
});

const buildPlacedRequest = (filter: DudHistoryFilter): HistoryRequest => ({
  request: {
    command: "dud_history",
    params: {
      where: {
        ...findTimes(filter, month),
        outcome: filter.result.outcome,
        dud_type: filter.dudType.code,
        all_dud_types: true,
        dud_id: filter.dudId || undefined,
        sport_ids: filter.sport.sportId === undefined ? undefined : [filter.sport.sportId],
      },
    },
    rid: "GET_DUD_HISTORY",
  },
  read: (answer) => {
    const bets = readDudRecords(readJsonPath(answer, ["details", "bets"], "list"));
    if (filter.result.gifts !== "given") return bets;
    // The request has no field for gifts, and this choice carries no `outcome` code, so gifts are
    // picked out of the answer here.
    return findById(filter, bets).filter(({ isGift }) => isGift);
  },
});

const buildGiftsRequest = (filter: DudHistoryFilter): HistoryRequest => ({
  request: {
    command: "get_gifted_bets",
    params: { from_date: findTimes(filter, day).from_date },
    rid: "GET_GIFTED_BETS",
  },
  // The id isn't part of the gifts request, so it is applied to the answer.
  read: (answer) =>
    findById(filter, readDudRecords(readJsonPath(answer, ["details"], "list"), readGiftedDud)),
});

/**
 * `usual` is the span in seconds for a filter with neither dates nor a period: a month for placed
 * bets, a day for gifts.
 */
function findTimes({ dateRange, period }: DudHistoryFilter, usual: number) {
  if (dateRange) {
    const { start, end } = toEpochSeconds(dateRange);
    return { from_date: start, to_date: end };
  }
  return timesOfLatest(period?.seconds ?? usual);
}

/**
 * Compares as numbers, so "007" finds bet 7. Text that isn't a number becomes NaN and matches
 * nothing, while an empty id keeps the whole list.
 */
const findById = ({ dudId }: DudHistoryFilter, bets: readonly DudRecord[]) =>
  dudId ? bets.filter(({ id }) => id === Number(dudId)) : bets;
