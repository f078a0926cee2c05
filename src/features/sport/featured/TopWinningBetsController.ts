/*
 * Loads the list of top wins, and the details of a single bet when `check` asks for them. The list
 * lives in a `BackendResource`, which `topBets` and `status` read. Details are kept by bet id,
 * each with its own status, so one failed bet doesn't affect the others. Listeners are notified of
 * each change to the details.
 */
import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Json } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { buildCheckDudStatusRequest } from "@/core/bets/buildCheckDudStatusRequest";
import type { DudRecord, DudRecordSelection } from "@/core/bets/DudRecord";
import { readCheckedDud } from "@/core/bets/readCheckedDud";
import { readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { tryToRead } from "@/core/parsing/readLenient";
import { asInteger, asNumber } from "@/core/parsing/singleValues";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { openNamedCompetition } from "./openNamedCompetition";

/** The period of a list with the largest wins. */
export type TopWinningDudType = "daily" | "weekly" | "monthly";

/**
 * One entry of the list. Only the id is certain, since entries without one are dropped.
 */
export interface TopWinningDudModel {
  readonly dudId: number;
  readonly stake: Decimal | undefined;
  readonly winAmount: Decimal | undefined;
  /** The currency's code. */
  readonly currency: string | undefined;
  /** `undefined` if unknown. */
  readonly type: TopWinningDudType | undefined;
}

/** The details of a winning bet, as far as loaded. */
export interface CheckedDud {
  readonly status: LoadStatus;
  /**
   * Present only if the status is "loaded".
   */
  readonly record?: DudRecord;
}

const request = { command: "get_top_winning_bets", params: {}, rid: "GET_TOP_WINNING_BETS" };

/** By the backend's code. */
const types: Readonly<Record<number, TopWinningDudType>> = {
  1: "daily",
  2: "weekly",
  3: "monthly",
};

/** The largest wins of other players, with their bets. */
export class TopWinningBetsController extends ChangeNotifier {
  private readonly answer: BackendResource<readonly TopWinningDudModel[]>;
  /**
   * Replaced with each change, not changed in place.
   */
  private checked: ReadonlyMap<number, CheckedDud> = new Map();

  constructor(private readonly backend: Backend) {
    super();
    this.answer = new BackendResource<readonly TopWinningDudModel[]>(
      backend,
      request,
      ({ data }) => (Array.isArray(data.details) ? data.details.flatMap(readTopBet) : []),
      [],
    );
    this.include(this.answer);
  }

  get topBets() {
    return this.answer.value;
  }

  get status(): LoadStatus {
    return this.answer.status;
  }

  start() {
    this.own(retryWithBackoff(this.answer));
    this.own(this.answer.keepCurrent());
  }

  /** `undefined` before `check` was called. */
  dudRecord(dudId: number): CheckedDud | undefined {
    return this.checked.get(dudId);
  }

  /** Loads the details of a bet, unless they are loaded or loading. */
  check(dudId: number) {
    // A bet that ended in "error" passes this check, so calling `check` again retries it.
    const status = this.dudRecord(dudId)?.status;
    if (status === "loading" || status === "loaded") return;
    // Must come before the request: a second call in the meantime then returns above, and this
    // can't overwrite an outcome.
    this.keep(dudId, { status: "loading" });
    const dispose = this.backend.request(buildCheckDudStatusRequest(dudId), (outcome) => {
      // Stays `undefined` for an outcome other than an answer. That and details that can't be read
      // both end in "error" below.
      const details =
        outcome.status === "answered"
          ? readJsonPath(outcome.answer, ["details"], "object")
          : undefined;
      const record = details && tryToRead(() => readCheckedDud(details), "placed bet");
      this.keep(dudId, record ? { status: "loaded", record } : { status: "error" });
    });
    // With the bet's id as the key, requests for different bets are held side by side.
    this.own(dispose, dudId);
  }

  /**
   * An arrow function, so it can be passed on as a callback and keep its `this`. All calls share
   * one key, unlike those of `check`.
   */
  readonly openCompetition = (selection: DudRecordSelection) => {
    this.own(openNamedCompetition(this.backend, selection), "competition");
  };

  private keep(dudId: number, found: CheckedDud) {
    // Copies the map, then sets this bet's entry; the entries of other bets stay the same objects.
    this.checked = new Map(this.checked).set(dudId, found);
    this.notify();
  }
}

/** Returns an empty list if there is no bet id. */
function readTopBet(raw: Json): readonly TopWinningDudModel[] {
  // For anything but an object, all fields are `undefined`, so the missing id below rejects the
  // entry.
  const { DudId, Amount, WinAmount, Currency, Type } = isJsonObject(raw) ? raw : {};
  const dudId = asInteger(DudId);
  if (dudId === undefined) return [];
  // Apart from the id, each field may be missing without losing the bet. Type 2 gives "weekly"; a
  // missing type becomes 0, which has no entry in `types` and so gives `undefined`.
  return [
    {
      dudId,
      stake: readMoney(Amount),
      winAmount: readMoney(WinAmount),
      currency: typeof Currency === "string" ? Currency : undefined,
      type: types[asInteger(Type) ?? 0],
    },
  ];
}

/**
 * Accepts `undefined`, since an entry may lack its amounts.
 */
const readMoney = (raw: Json | undefined) => readAmount(asNumber(raw));
