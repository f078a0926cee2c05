/*
 * Holds one list of wins, its load status and the pictures of the games. An answer is parsed,
 * pictures not yet cached are fetched, and then the list and status change together with one
 * notification. A request carries an abort signal through these steps, so a cancelled one can't
 * change the list after a wait.
 */
import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Command } from "@/core/backend/protocol";
import { requestUntilAnswered } from "@/core/backend/requestUntilAnswered";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import type { CmsClient } from "@/core/content/CmsClient";
import { log } from "@/core/diagnostics/log";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { reuseEqualItems } from "@/core/state/reuseEqualItems";
import { type CasinoWin, readCasinoWin } from "./CasinoWin";
import { fetchGameImagesByIds, type GamePicture } from "./fetchGameImagesByIds";

/** A list of wins. They stay while they're reloaded, and if that fails. */
export class WinList extends ChangeNotifier {
  wins: readonly CasinoWin[] = [];
  status: LoadStatus = "init";
  /** A cache by game id: the same games win again and again. */
  private readonly pictures = new Map<string, GamePicture>();

  constructor(
    private readonly backend: Backend,
    private readonly cms: CmsClient,
  ) {
    super();
  }

  request(command: Command) {
    // Disposing stops the wait for an answer, but one that has arrived may still be fetching
    // pictures. The signal ends that part.
    const request = new AbortController();
    const begin = () => {
      this.status = "loading";
      this.notify();
      return command;
    };
    const dispose = requestUntilAnswered(this.backend, begin, (outcome) =>
      this.take(outcome, request.signal),
    );
    this.own(() => {
      dispose();
      request.abort();
    }, "request");
  }

  /** Also cancels the running request. */
  clear() {
    // The request goes first, or its late answer could fill the list again.
    this.disposeOwned("request");
    this.wins = [];
    this.status = "init";
    this.notify();
  }

  private async take(outcome: RequestOutcome, signal: AbortSignal) {
    // A refusal or an answer without the list ends as an error and leaves the wins alone. An empty
    // list is truthy, so it counts as loaded.
    const details =
      outcome.status === "answered" && readJsonPath(outcome.answer, ["details"], "list");
    if (details) {
      const wins = details.flatMap(readCasinoWin);
      await this.findPictures(wins, signal);
      // The list may have been cleared during the wait, and then neither wins nor status may
      // change.
      if (signal.aborted) return;
      // Most wins are the same in the next answer, so their objects are reused.
      const pictured = wins.map((win) => ({ ...win, picture: this.pictures.get(win.gameId) }));
      this.wins = reuseEqualItems(this.wins, pictured);
    }
    this.status = details ? "loaded" : "error";
    this.notify();
  }

  private async findPictures(wins: readonly CasinoWin[], signal: AbortSignal) {
    // Wins in games 5, 5 and 6 ask for two pictures, or for one if 5 is cached. A game whose
    // picture wasn't found isn't cached, so it's asked for again next time.
    const ids = new Set(wins.map(({ gameId }) => gameId));
    const missing = [...ids].filter((id) => !this.pictures.has(id));
    try {
      const found = await fetchGameImagesByIds(this.cms, missing, signal);
      for (const [id, picture] of found) this.pictures.set(id, picture);
    } catch (error) {
      // The error ends here, so the wins appear without their new pictures. After an abort the
      // failure is expected and isn't logged.
      if (!signal.aborted) log("casino", `The pictures of wins didn't load: ${error}`);
    }
  }
}
