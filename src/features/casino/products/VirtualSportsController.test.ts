/*
 * Runs the controller on a real catalogue over a mocked CMS client, so the checks cover the whole
 * way from a selected provider to the requests sent and the resulting list. Selecting starts a
 * load at once, so each test prepares the mock's answer first.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { CmsClient } from "@/core/content/CmsClient";
import type { HttpQuery } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import type { VirtualSportsProvider } from "@/core/navigation/pages";
import { CasinoCatalog } from "../catalog/CasinoCatalog";
import { VirtualSportsController } from "./VirtualSportsController";

const fetchCmsJson = vi.fn<(url: string, query: HttpQuery) => Promise<unknown>>();
let sports: VirtualSportsController;

beforeEach(() => {
  const client = { fetchCmsJson } as unknown as CmsClient;
  sports = new VirtualSportsController(new CasinoCatalog(client));
});
afterEach(() => {
  sports.dispose();
  // The mock is shared by all tests: without the reset, `asked` would also report the calls of
  // earlier ones.
  fetchCmsJson.mockReset();
});

/**
 * The name doubles as the id, so the same name on two pages makes a duplicate.
 */
const page = (...names: readonly string[]) => ({
  data: names.map((name) => ({ id: name, name })),
  total: names.length,
  currentPage: 1,
  lastPage: 1,
});
const select = (kind: VirtualSportsProvider["kind"], key: string) =>
  sports.selectProvider({ title: "", kind, key });
const asked = () =>
  fetchCmsJson.mock.calls.map(([url, query]) => {
    // Left out so that the table below states only what the provider's key decides.
    const { use_modern_src: _, ...rest } = query;
    return [url.split("/games/").at(-1), rest];
  });

// The first three keys are translated to the catalogue's own, and "lpg" also gets a category
// because it has other games too. The last needs no request: the controller supplies its single
// entry itself.
test.each<[VirtualSportsProvider["kind"], string, readonly unknown[]]>([
  ["product", "virtual_sports_flg", [["pages/1", { provider: "flg" }]]],
  ["product", "virtual_sports_lig", [["pages/1", { provider: "lpg", category: 35 }]]],
  ["game", "virtual_sport_ds", [["dsv", {}]]],
  ["product", "virtual_sports_xqz", []],
])("a %s called %s", async (kind, key, requests) => {
  fetchCmsJson.mockImplementation(async (url) =>
    url.endsWith("pages/1") ? page("Derby", "Hounds") : { id: "Derby", name: "Derby" },
  );
  await select(kind, key);
  expect([asked(), sports.games.status]).toEqual([requests, "loaded"]);
  expect(sports.selectedGame).toBe(sports.games.value[0]);
  // Needed besides the check above, which would also pass if both sides were undefined.
  expect(sports.selectedGame).toBeDefined();
});

test("a deleted game gives an empty list, and a failure can be retried", async () => {
  // Only the 404 means that the game is gone and counts as loaded; the error without a status,
  // further down, stays an error.
  fetchCmsJson.mockRejectedValueOnce(new HttpError("Gone", 404));
  await select("game", "derby");
  expect([sports.games.status, sports.selectedGame]).toEqual(["loaded", undefined]);
  fetchCmsJson.mockRejectedValueOnce(new HttpError("offline"));
  await select("product", "flg");
  expect(sports.games.status).toBe("error");
  fetchCmsJson.mockResolvedValueOnce(page("Derby"));
  // Returns no promise, hence the polling on the next line.
  sports.reload();
  await vi.waitFor(() => expect(sports.selectedGame?.name).toBe("Derby"));
});

test("removes duplicates across pages", async () => {
  fetchCmsJson.mockImplementation(async (url) => ({
    ...(url.endsWith("pages/1") ? page("Derby", "Hounds") : page("Hounds", "Karts")),
    lastPage: 2,
  }));
  await select("product", "flg");
  expect(sports.games.value.map(({ name }) => name)).toEqual(["Derby", "Hounds", "Karts"]);
});

test("ignores a late answer for the former maker", async () => {
  // Keeps the first request open until the second provider has loaded, so its answer arrives last.
  let answerFirst = (_page: unknown) => {};
  fetchCmsJson.mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)));
  const first = select("product", "flg");
  fetchCmsJson.mockResolvedValueOnce(page("Hounds"));
  await select("product", "dsv");
  answerFirst(page("Derby"));
  await first;
  expect(sports.games.value.map(({ name }) => name)).toEqual(["Hounds"]);
});
