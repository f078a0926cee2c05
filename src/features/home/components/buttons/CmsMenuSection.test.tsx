/*
 * Checks when the home page's menu buttons may appear, given that banners above them could push
 * them down. Real banner and menu controllers run on a faked audience and a fetch that answers
 * with empty data. The tests read either what the section reports to the page's wait or the
 * buttons that are on screen, while moving the clock by hand.
 */
import { act } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { homeValues } from "@/core/brand/homeValues";
import { cmsMenuItem } from "@/core/content/CMSMenuModel";
import { cmsBanner } from "@/core/content/CmsBanner";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { ViewVisibility, ViewVisibilityProvider } from "@/core/navigation/ViewVisibility";
import { BannerService } from "@/features/content/BannerService";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { SectionWaitProvider } from "@/ui_kit/states/useSectionWait";
import { renderWith } from "~tests/renderWith";
import { CmsMenuSection } from "./CmsMenuSection";

let banners: BannerService;
let menus: CmsMenuController;

beforeEach(() => {
  // Just the parts that the controllers need, hence the cast. Everything is meant for this player,
  // and no change of audience is ever announced.
  const audience = {
    revision: 0,
    player: { id: "" },
    includes: () => true,
    addListener: () => () => undefined,
  } as unknown as ContentAudience;
  // Stands for the saved copy of the last answer. The banners get none and the menu an empty one,
  // so it's the banners that are waited for.
  const lastOf = (known?: []) => ({ read: () => known, save: () => undefined }) as never;
  vi.stubGlobal("fetch", async () => Response.json({ data: [] }));
  banners = new BannerService(audience, lastOf());
  menus = new CmsMenuController(audience, lastOf([]));
});

// The controllers go first, while fetch is still replaced.
afterEach(() => {
  banners.dispose();
  menus.dispose();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * Returns the function that the section calls with true or false as its waiting changes.
 */
function open() {
  const setWaiting = vi.fn();
  renderWith(
    [banners, menus],
    <SectionWaitProvider value={setWaiting}>
      <CmsMenuSection />
    </SectionWaitProvider>,
  );
  return setWaiting;
}

test("the menu's buttons wait for the banners above them, which would move them", async () => {
  const setWaiting = open();
  expect(setWaiting).toHaveBeenLastCalledWith(true);
  // Enough for the empty answers to arrive, which ends the wait.
  await act(() => vi.advanceTimersByTimeAsync(10));
  expect(setWaiting).toHaveBeenLastCalledWith(false);
});

test("the menu's buttons wait 0.3 s for banners; later ones show once the page was covered", async () => {
  const poker = cmsMenuItem({ type: "product", value: "poker", title: "Cards" }, "item");
  const bannersFor = vi.spyOn(banners, "bannersFor").mockReturnValue([]);
  // The banners never finish by themselves here, so only the time limit can end the wait.
  const isWaiting = vi.spyOn(banners, "isWaiting").mockReturnValue(true);
  vi.spyOn(menus, "itemsFor").mockReturnValue([poker]);
  const visibility = new ViewVisibility(true);
  const view = renderWith(
    [banners, menus],
    <ViewVisibilityProvider value={visibility}>
      <CmsMenuSection />
    </ViewVisibilityProvider>,
  );
  // Moves the clock on, then names the buttons by their label or, without one, by their text.
  const look = async (ms: number) => {
    await act(() => vi.advanceTimersByTimeAsync(ms));
    return view
      .queryAllByRole("button")
      .map((it) => it.getAttribute("aria-label") ?? it.textContent);
  };
  // At 299 ms nothing shows; one more makes 300, and the menu appears without the banners.
  expect(await look(299)).toEqual([]);
  expect(await look(1)).toEqual(["Cards"]);
  await look(1);
  isWaiting.mockReturnValue(false);
  bannersFor.mockReturnValue([cmsBanner({ id: 1, title: "Cup" }, "banner")]);
  act(() => banners.reload("topPage"));
  // A banner that comes after the limit stays out even 2 s later, as it would shift buttons the
  // player may be about to tap.
  expect(await look(2000)).toEqual(["Cards"]);
  // Covering the page and coming back lets it in, as nobody sees the buttons move.
  act(() => visibility.setShown(false));
  act(() => visibility.setShown(true));
  expect(await look(0)).toEqual(["Cup", "Cards"]);
});

// The section then renders null, so nothing below it mounts that could report a wait, not even a
// false one.
test("a brand without buttons has nothing to wait for", () => {
  vi.spyOn(homeValues, "hasHomeButtons", "get").mockReturnValue(false);
  expect(open()).not.toHaveBeenCalled();
});
