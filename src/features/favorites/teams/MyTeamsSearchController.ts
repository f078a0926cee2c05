import { HttpResource } from "@/core/http/HttpResource";
import type { FavoriteTeamModel } from "@/core/sport/FavoriteTeamModel";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { TeamSearchService } from "./TeamSearchService";

/** Finds teams while the player types. Each search aborts the one before. */
export class MyTeamsSearchController extends ChangeNotifier {
  /** The text in the field, untrimmed. */
  text = "";
  readonly results: HttpResource<readonly FavoriteTeamModel[]>;

  constructor(service: Pick<TeamSearchService, "searchTeams">) {
    super();
    const fetch = (signal: AbortSignal) => service.searchTeams(this.text.trim(), signal);
    this.results = new HttpResource(fetch, [], "search for teams");
    this.include(this.results);
  }

  readonly search = (text: string) => {
    this.text = text;
    this.results.clear();
    if (text.trim() !== "") this.results.load();
  };
}
