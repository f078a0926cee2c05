import type { BackendResource } from "@/core/backend/BackendResource";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";
import {
  type CalendarDay,
  type CalendarPeriod,
  today,
  toEpochSeconds,
} from "@/core/time/calendarDays";
import { timesOfLatest } from "@/core/time/timesOfLatest";
import type { BonusesController } from "../BonusesController";
import { BonusesPart } from "../BonusesPart";
import { listResource } from "../listResource";
import { tellRefusal } from "../tellOutcome";
import {
  type BonusRequestSource,
  type ClientBonusRequest,
  parseClientBonusRequests,
} from "./ClientBonusRequest";

/** Bonuses that the player asks the partner for. */
export class BonusRequests extends BonusesPart {
  /** The product that the player has chosen to request a bonus for. */
  source?: BonusRequestSource;
  /** The days that the list shows; `undefined` until the player has chosen them. */
  period?: CalendarPeriod;
  /** Opens the page on the history, for a player who wants to check a request. */
  opensWithHistory = false;
  private readonly list: BackendResource<readonly ClientBonusRequest[]>;
  private readonly order: MoneyRequest;
  /**
   * The day of the order that is under way or has an unknown outcome: it may have been sent before
   * midnight.
   */
  private dayOfOrder?: CalendarDay;

  constructor(bonuses: BonusesController) {
    super(bonuses);
    this.list = listResource(
      bonuses.backend,
      () => buildBonusRequestsRequest(this.period),
      parseClientBonusRequests,
    );
    this.order = new MoneyRequest(bonuses.backend, {
      title: "BONUSES.DOUBT.REQUEST",
      question: "BONUSES.DOUBT.REQUEST_AGAIN",
      listName: "BONUSES.DOUBT.TODAYS_REQUESTS",
      openList: () => this.openToday(),
    });
    this.include(this.list, this.order);
  }

  get status() {
    return this.list.status;
  }

  get entries() {
    return this.list.value;
  }

  get isCreating() {
    return this.order.isUnderWay;
  }

  chooseSource(source: BonusRequestSource) {
    this.source = source;
    this.notify();
  }

  /**
   * Call it directly in the tap handler, so that it requests the bonus that the player saw. Success
   * shows no message.
   */
  create({ code }: BonusRequestSource) {
    if (!this.order.isOpen) this.dayOfOrder = today();
    this.order.send(buildCreateBonusRequestRequest(code), (outcome) => {
      tellRefusal("BONUSES.ERROR.BONUS_REQUEST.TITLE", outcome);
    });
  }

  readonly load = () => this.list.load();

  loadPeriod(period: CalendarPeriod) {
    this.period = period;
    this.list.clear();
    this.load();
  }

  override forget() {
    this.source = undefined;
    this.period = undefined;
    this.opensWithHistory = false;
    this.list.clear();
  }

  private openToday() {
    this.loadPeriod({ start: this.dayOfOrder ?? today(), end: today() });
    this.opensWithHistory = true;
    closePage("BonusRequestPage");
    openPage("BonusRequestPage");
  }
}

const buildCreateBonusRequestRequest = (sourceCode: number) => ({
  command: "create_client_bonus_request",
  params: { bonus_source: sourceCode },
  rid: "CREATE_CLIENT_BONUS_REQUEST",
});

/** Unlike other commands, this one takes milliseconds. */
function buildBonusRequestsRequest(period: CalendarPeriod = { start: today(), end: today() }) {
  const { start, end } = toEpochSeconds(period);
  // If the phone's clock is slow, a request made just now may already be dated tomorrow.
  const last = period.end === today() ? Math.max(end, timesOfLatest().to_date) : end;
  return {
    command: "get_client_bonus_requests",
    params: { from_date: start * 1000, to_date: last * 1000 + 999 },
    rid: "GET_CLIENT_BONUS_REQUEST",
  };
}
