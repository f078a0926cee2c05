import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { log } from "@/core/diagnostics/log";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";

/** Looks up the game that a link names by its id in the catalogue. */
export class CasinoGameFinder extends ChangeNotifier {
  status: LoadStatus = "init";
  /** None, once loaded: the game is gone. */
  game?: CasinoGame;

  constructor(private readonly catalog: Pick<CasinoCatalog, "fetchGame">) {
    super();
  }

  async find(catalogId: string) {
    const request = new AbortController();
    const end = this.own(() => request.abort(), "request");
    this.set("loading");
    try {
      this.game = await this.catalog.fetchGame(catalogId, request.signal);
      if (request.signal.aborted) return;
      this.set("loaded");
    } catch (error) {
      if (request.signal.aborted) return;
      log("casino", `A game couldn't be looked up: ${error}`);
      this.set("error");
    }
    end();
  }

  private set(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
