/*
 * Asks the content service for recommended slots and returns them as raw JSON, with the id that
 * the app launches games by added where one can be read. A site without recommendations yields an
 * empty list; other failures reach the caller.
 */
import type { Json } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import type { CmsClient } from "@/core/content/CmsClient";
import { cmsBaseHost } from "@/core/content/cmsUrls";
import { readExternalId } from "@/core/content/parseCasinoGame";
import { HttpError } from "@/core/http/HttpError";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { currentUserId } from "@/core/session/currentUserId";
import { likelyCountry } from "@/core/session/geo";
import { imageQuery } from "../catalog/CasinoCatalog";

/** The slots that the content service recommends to this player, or to guests. */
export async function fetchAiRecommendedGames(
  cms: CmsClient,
  signal: AbortSignal,
): Promise<readonly Json[]> {
  // An empty id is falsy, so the spread below adds no `player_id` and the request is one for
  // guests.
  const playerId = currentUserId();
  const query = {
    partner_id: siteConfig().partner.id,
    lang: languageCodeFor("long"),
    is_mobile: 1,
    use_webp: 1,
    ...imageQuery(),
    country: likelyCountry().toUpperCase(),
    ...(playerId && { player_id: playerId }),
  };
  const url = `${cmsBaseHost()}/casino/getRecommendedGames`;
  const answer = await cms.fetchCmsJson(url, query, signal).catch((error) => {
    // Not every site has recommendations.
    if (error instanceof HttpError && error.status === 404) return { games: [] };
    // Other HTTP errors and an aborted request must not pass for an empty list.
    throw error;
  });
  if (!isJsonObject(answer) || !Array.isArray(answer.games)) {
    throw new TypeError("Recommended slots must be a list.");
  }
  // The app launches games by their external id, which this service names otherwise.
  return answer.games.map((game) => {
    // "0" means that there is no usable id. Such entries are passed on unchanged.
    const externalGameId = isJsonObject(game) ? readExternalId(game) : "0";
    // The id comes after the spread so that it replaces an `externalGameId` the entry may already
    // have.
    return isJsonObject(game) && externalGameId !== "0" ? { ...game, externalGameId } : game;
  });
}
