import type { LoadStatus } from "@/core/backend/LoadStatus";
import { log } from "@/core/diagnostics/log";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { FavoriteTeamModel } from "./FavoriteTeamModel";
import type { TeamSearchService } from "./TeamSearchService";

/** Finds teams while the player types. The last text decides: it ends the search before. */
export class MyTeamsSearchController extends ChangeNotifier {
  /** As the field has it. */
  text = "";
  results: readonly FavoriteTeamModel[] = [];
  status: LoadStatus = "init";

  constructor(private readonly service: Pick<TeamSearchService, "searchTeams">) {
    super();
  }

  readonly search = async (text: string) => {
    const request = new AbortController();
    this.own(() => request.abort(), "search");
    this.text = text;
    const query = text.trim();
    this.show(query === "" ? "init" : "loading");
    if (query === "") return;
    try {
      const results = await this.service.searchTeams(query, request.signal);
      if (!request.signal.aborted) this.show("loaded", results);
    } catch (error) {
      if (request.signal.aborted) return;
      log("teams", `The search failed: ${error}`);
      this.show("error");
    }
  };

  private show(status: LoadStatus, results: readonly FavoriteTeamModel[] = []) {
    this.status = status;
    this.results = results;
    this.notify();
  }
}
