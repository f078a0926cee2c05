import { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { readAmount } from "@/core/formats/readAmount";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { every } from "@/core/time/timers";

/** Seconds between two requests for the net win. */
const netWinPause = 5;

/** How long a casino game has been open, and what the player has won or lost in it. */
export class CountdownController extends ChangeNotifier {
  /** Seconds since the game began, even those that the app spent in the background. */
  elapsed = 0;
  netWin = new Decimal(0);

  private gameId = "";
  private startedAt = 0;
  private nextNetWinAt = 0;

  constructor(private readonly backend: Backend) {
    super();
  }

  /** Call it once: each game has a controller of its own. `tracksNetWin` if the net win is shown. */
  startForGame(gameId: string, tracksNetWin: boolean) {
    this.gameId = gameId;
    this.startedAt = Date.now();
    this.nextNetWinAt = tracksNetWin ? netWinPause : Number.POSITIVE_INFINITY;
    this.own(every(1000, () => this.tick()));
  }

  private tick() {
    this.elapsed = Math.floor((Date.now() - this.startedAt) / 1000);
    if (this.elapsed >= this.nextNetWinAt) this.askForNetWin();
    this.notify();
  }

  private askForNetWin() {
    this.nextNetWinAt = Number.POSITIVE_INFINITY;
    const now = Math.floor(Date.now() / 1000);
    const params = { from_date: now - this.elapsed, to_date: now, game_id: this.gameId };
    const command = { command: "get_net_winning_report", params, rid: "GET_NET_WINNING_REPORT" };
    this.own(
      this.backend.request(command, (outcome) => {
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
}
