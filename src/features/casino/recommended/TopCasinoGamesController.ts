/*
 * Loads two lists of at most four games each, one from a fixed category and one without a
 * category. Both are the same for all players, so they don't follow the session or wait for a
 * profile. While a list is watched and empty, it's requested again every ten seconds.
 */
import type { CmsClient } from "@/core/content/CmsClient";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { cmsGamesUrl } from "@/core/content/cmsUrls";
import type { HttpQuery } from "@/core/http/HttpClient";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { imageQuery } from "../catalog/CasinoCatalog";
import { ChosenGames } from "./ChosenGames";

/** Games in a row on the widest screen. */
const limit = 4;
/** The catalogue's id for the slots that the site promotes. */
const topSlotsCategory = "36";

/** The first games of the catalogue, for the home page. */
export class TopCasinoGamesController extends ChangeNotifier {
  readonly topSlots: ChosenGames;
  readonly topGames: ChosenGames;

  constructor(
    session: Pick<UserSessionController, "follow">,
    cms: CmsClient,
    audience: ContentAudience,
  ) {
    super();
    const choose = (query: HttpQuery) =>
      new ChosenGames(
        { session, audience },
        {
          async fetchGames(signal) {
            // `limit` comes last, so that no query can replace it.
            const asked = { ...imageQuery(), ...query, limit };
            const games = await cms.fetchCmsJson(cmsGamesUrl(), asked, signal);
            // Makes an answer of another shape a failure instead of an empty list.
            if (!Array.isArray(games)) throw new TypeError("Top casino games must be a list.");
            // Keeps to four even if the service sends more.
            return games.slice(0, limit);
          },
          isForAll: true,
        },
      );
    this.topSlots = choose({ category: topSlotsCategory });
    this.topGames = choose({});
    this.own(() => this.topSlots.dispose());
    this.own(() => this.topGames.dispose());
  }

  start() {
    this.topSlots.follow();
    this.topGames.follow();
  }
}
