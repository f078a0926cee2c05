import { buildSettings } from "@/core/config/buildSettings";
import { httpGetJson } from "@/core/http/httpGetJson";
import { type FavoriteTeamModel, readFavoriteTeams } from "@/core/sport/FavoriteTeamModel";

/** A few are enough: players who don't find their team go on typing. */
const maxFound = 5;

/** Finds teams in the statistics service, which also knows those that have no games at the moment. */
export class TeamSearchService {
  /** Throws as `httpGetJson` does, and if the answer is no list. */
  async searchTeams(text: string, signal: AbortSignal): Promise<readonly FavoriteTeamModel[]> {
    const { url, key } = buildSettings.teamSearch;
    const address = `${url}/api/en/900/${key}/Utility/GetTeamSearchResult`;
    const { data } = await httpGetJson(address, {
      query: { searchString: text, take: maxFound },
      signal,
    });
    if (!Array.isArray(data)) throw new TypeError("The teams found must be a list.");
    return readFavoriteTeams(data);
  }
}
