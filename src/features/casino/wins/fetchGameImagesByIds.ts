import type { CasinoGame } from "@/core/content/CasinoGame";
import type { CmsClient } from "@/core/content/CmsClient";
import { cmsAnswerItems } from "@/core/content/cmsAnswerItems";
import { cmsImageSource } from "@/core/content/cmsImageSource";
import { cmsIconsUrl } from "@/core/content/cmsUrls";
import { imageQuery } from "../catalog/CasinoCatalog";

export type GamePicture = Pick<CasinoGame, "image" | "fallbackImage">;

/** Fetches pictures by the ids that launch the games. Games that the catalogue lacks are missing. */
export async function fetchGameImagesByIds(
  cms: CmsClient,
  ids: readonly string[],
  signal: AbortSignal,
): Promise<ReadonlyMap<string, GamePicture>> {
  if (ids.length === 0) return new Map();
  const query = { ...imageQuery(), ids: ids.join(",") };
  const found = await cms.fetchCmsJson(cmsIconsUrl(), query, signal);
  return new Map(
    cmsAnswerItems(found).map((item) => {
      // The typo is the service's.
      const id = item.externalId ?? item.extearnal_game_id ?? item.id;
      return [String(id), cmsImageSource(item)];
    }),
  );
}
