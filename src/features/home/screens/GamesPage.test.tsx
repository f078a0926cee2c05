/*
 * Tests when the games page shows its banners and buttons if the content service answers late.
 * `open` renders the page with services whose reading methods are spied on, so a test decides what
 * they return. The `answer…` helpers change those returns and then notify the service's listeners,
 * and `look` lets time pass before it lists the buttons found. All this needs fake timers.
 */
import { act } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import type { BannerPlacement } from "@/core/content/BannerPlacement";
import { cmsMenuItem } from "@/core/content/CMSMenuModel";
import { cmsBanner } from "@/core/content/CmsBanner";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { ViewVisibility, ViewVisibilityProvider } from "@/core/navigation/ViewVisibility";
import { BannerService } from "@/features/content/BannerService";
import { BannerGames } from "@/features/content/banners/BannerGames";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { FakeBackend } from "~tests/FakeBackend";
import { renderWith } from "~tests/renderWith";
import { GamesPage } from "./GamesPage";

afterEach(() => vi.restoreAllMocks());

const buttons = [cmsMenuItem({ type: "product", value: "poker", title: "Cards" }, "item")];
/**
 * One shared array, so repeated reads return the same reference and don't look like a change to
 * code that compares by identity.
 */
const noBanners: never[] = [];
const editorsBanners = [cmsBanner({ id: 1, title: "Cup" }, "banner")];

/** Opens the page before the content service has answered, with or without stored buttons. */
function open(stored: typeof buttons) {
  // Has nothing stored and drops what it's given, so the services start empty.
  const none = { read: () => undefined, save: () => undefined } as never;
  const banners = new BannerService({} as ContentAudience, none);
  const menus = new CmsMenuController({} as ContentAudience, none);
  // With `retry` stubbed in both services, answers come from the helpers below alone.
  vi.spyOn(banners, "retry").mockReturnValue();
  vi.spyOn(menus, "retry").mockReturnValue();
  vi.spyOn(menus, "statusOf").mockReturnValue("loading");
  const isWaiting = vi.spyOn(banners, "isWaiting").mockReturnValue(true);
  const bannersFor = vi.spyOn(banners, "bannersFor").mockReturnValue(noBanners);
  const itemsFor = vi.spyOn(menus, "itemsFor").mockReturnValue(stored);
  const visibility = new ViewVisibility(true);
  const view = renderWith(
    [banners, menus, new BannerGames(new FakeBackend())],
    <PageFrameProvider value={{ kind: "tab", close: vi.fn() }}>
      <ViewVisibilityProvider value={visibility}>
        <GamesPage />
      </ViewVisibilityProvider>
    </PageFrameProvider>,
  );
  // Looks `notify` up by name, past TypeScript's access checks, and calls it on its own service.
  // `act` has React render the result before the test goes on.
  const tell = (service: object) => act(() => Reflect.get(service, "notify").call(service));
  return {
    visibility,
    answerBanners(placement: BannerPlacement) {
      isWaiting.mockReturnValue(false);
      bannersFor.mockImplementation((place) => (place === placement ? editorsBanners : noBanners));
      tell(banners);
    },
    // Keeps the banners of "games" while it adds those of "gamesPage", which the page counts as
    // buttons.
    answerButtons() {
      bannersFor.mockImplementation((place) =>
        place === "games" || place === "gamesPage" ? editorsBanners : noBanners,
      );
      tell(banners);
    },
    answerMenu() {
      itemsFor.mockReturnValue(buttons);
      tell(menus);
    },
    /** What can be tapped, from top to bottom, after another while. */
    async look(ms: number) {
      // Each part has its own `act`, so a timer that starts with one part's render can still run
      // in the next. The two extra milliseconds count: `look(290)` ends at 292 ms, and `look(10)`
      // after it at 304, on either side of the 300 ms limit.
      for (const part of [ms, 1, 1]) await act(() => vi.advanceTimersByTimeAsync(part));
      return view
        .queryAllByRole("button")
        .map((it) => it.getAttribute("aria-label") ?? it.textContent);
    },
  };
}

test.each(["games", "gamesPage"] as const)(
  "the buttons wait 0.3 s for the banners of %s; later ones show once the page was covered",
  async (placement) => {
    const { look, answerBanners, visibility } = open(buttons);
    expect(await look(290)).toEqual([]);
    expect(await look(10)).toEqual(["Cards"]);
    answerBanners(placement);
    expect(await look(5000)).toEqual(["Cards"]);
    // Hiding and showing the page stands for another page that covers it and goes away again.
    act(() => visibility.setShown(false));
    act(() => visibility.setShown(true));
    expect(await look(0)).toEqual(["Cup", "Cards"]);
  },
);

test("banners wait for no buttons", async () => {
  const { look, answerBanners, answerMenu } = open([]);
  await look(1000);
  answerBanners("games");
  expect(await look(0)).toEqual(["Cup"]);
  // The buttons appear beneath the banners, so they move nothing and needn't wait.
  answerMenu();
  expect(await look(0)).toEqual(["Cup", "Cards"]);
});

test("buttons below banners wait for no other page", async () => {
  const { look, answerBanners, answerButtons } = open([]);
  await look(1000);
  answerBanners("games");
  expect(await look(100)).toEqual(["Cup"]);
  answerButtons();
  // Both placements return the same fixture: the first "Cup" is in the carousel, the second among
  // the buttons.
  expect(await look(0)).toEqual(["Cup", "Cup"]);
});

test("late banners show at once if the menu has no button for this app", async () => {
  // This item yields no cell, so the page has no buttons that late banners could push away.
  const { look, answerBanners } = open([cmsMenuItem({ type: "group", title: "Others" }, "item")]);
  await look(1000);
  answerBanners("games");
  expect(await look(0)).toEqual(["Cup"]);
});
