/*
 * Checks, through one concrete product, how the tabs are derived from the providers of four games
 * on a single catalogue page.
 */
import { expect, test } from "vitest";
import type { CmsClient } from "@/core/content/CmsClient";
import { CasinoCatalog } from "../catalog/CasinoCatalog";
import { TvGamesController } from "./TvGamesController";

test("each maker has a tab, called by its title as soon as one game tells it, else by its key", async () => {
  const makers = [{ provider: "orbit" }, { provider: { name: "orbit", title: "Orbit" } }];
  // The index gives each game its own id, as games with equal ids would be merged. The last game
  // has no provider: it counts among the four but adds no tab.
  const data = [...makers, { provider: "quill" }, {}].map((game, id) => ({ id, ...game }));
  const fetchCmsJson = async () => ({ data, total: data.length, currentPage: 1, lastPage: 1 });
  const games = new TvGamesController(new CasinoCatalog({ fetchCmsJson } as unknown as CmsClient));
  await games.load();
  expect(games.value.games).toHaveLength(4);
  expect(games.value.tabs).toEqual([
    { key: "orbit", title: "Orbit" },
    { key: "quill", title: "quill" },
  ]);
  games.dispose();
});
