import { Decimal } from "decimal.js";
import type { Outcome } from "@/core/backend/askOver";
import type { Backend } from "@/core/backend/Backend";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { reportError } from "@/core/diagnostics/reportError";
import { readAmount } from "@/core/formats/readAmount";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { every } from "@/core/time/timers";
import { type CasinoSessionPnl, readCasinoSessionPnl } from "./CasinoSessionPnl";

/** So often the backend is asked what the game has brought, in seconds. */
const netWinPause = 5;

/** The question whether the player wants to go on. */
export interface RealityCheck {
  /** Seconds of play. */
  readonly elapsed: number;
  /** Nothing where the backend couldn't say it. */
  readonly pnl?: CasinoSessionPnl;
}

/** How long a casino game has been open, what it has brought, and when to remind the player of both. */
export class CountdownController extends ChangeNotifier {
  /** Seconds since the game began, also those that the player spent elsewhere. */
  elapsed = 0;
  netWin = new Decimal(0);
  /** Waits for the player's answer. */
  realityCheck?: RealityCheck;

  private gameId = "";
  private startedAt = 0;
  private realityCheckInterval = 0;
  /** Seconds of play at the last reality check. */
  private checkedAt = 0;
  private isChecking = false;
  private nextNetWinAt = 0;

  constructor(private readonly backend: Backend) {
    super();
  }

  /** Each game has a clock of its own. `tracksNetWin`: somebody shows what the game brings. */
  startForGame(gameId: string, tracksNetWin: boolean) {
    this.gameId = gameId;
    this.startedAt = Date.now();
    this.nextNetWinAt = tracksNetWin ? netWinPause : Number.POSITIVE_INFINITY;
    this.own(every(1000, () => this.tick()));
  }

  /** How many seconds of play the player wants between two reality checks; 0: none. */
  setRealityCheckInterval(seconds: number) {
    this.realityCheckInterval = seconds;
  }

  /** The player has seen the reality check, and plays on. */
  continuePlaying() {
    this.realityCheck = undefined;
    this.isChecking = false;
    this.checkedAt = this.elapsed;
    this.notify();
  }

  private tick() {
    this.elapsed = Math.floor((Date.now() - this.startedAt) / 1000);
    if (this.elapsed >= this.nextNetWinAt) this.askForNetWin();
    const interval = this.realityCheckInterval;
    const isDue = interval > 0 && this.elapsed >= this.checkedAt + interval;
    if (isDue && !this.isChecking) this.askForRealityCheck();
    this.notify();
  }

  private askForNetWin() {
    this.nextNetWinAt = Number.POSITIVE_INFINITY;
    const now = Math.floor(Date.now() / 1000);
    const params = { from_date: now - this.elapsed, to_date: now, game_id: this.gameId };
    const command = { command: "get_net_winning_report", params, rid: "GET_NET_WINNING_REPORT" };
    this.own(
      this.backend.ask(command, (outcome) => {
        this.nextNetWinAt = this.elapsed - (this.elapsed % netWinPause) + netWinPause;
        if (outcome.status !== "answered") return;
        // The backend spells it so.
        const path = ["details", "Result", "NetWiniing"];
        this.netWin = readAmount(`${readJsonPath(outcome.answer, path, "any")}`) ?? new Decimal(0);
        this.notify();
      }),
      "net win",
    );
  }

  /** Whatever becomes of the question, the player is reminded. */
  private askForRealityCheck() {
    this.isChecking = true;
    const rid = "GET_CLIENT_CURRENT_SESSION_SLOT_PL";
    this.own(
      this.backend.ask({ command: rid.toLowerCase(), params: {}, rid }, (outcome) => {
        this.realityCheck = { elapsed: this.elapsed, pnl: readPnl(outcome) };
        this.notify();
      }),
      "reality check",
    );
  }
}

function readPnl(outcome: Outcome): CasinoSessionPnl | undefined {
  if (outcome.status !== "answered") return undefined;
  try {
    return readCasinoSessionPnl(outcome.answer);
  } catch (error) {
    reportError(error, "reality check");
    return undefined;
  }
}
