/*
 * Runs the page stack in a rendered navigator and compares the names of its routes, from bottom to
 * top, after pages open, close, merge or wait. The tests request pages, let timers and promises
 * run with `settle`, then read the stack with `pages`. Tickets, gates, tabs and listeners live in
 * modules, not in the window, so they outlast an unmounted navigator; some tests rely on that, and
 * others undo what they registered.
 */
import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { renderNavigator } from "~tests/renderNavigator";
import { handleAppLink } from "../links/handleAppLink";
import { openWebPages } from "../platform/openWebPages";
import { appGate } from "./appGate";
import { closeDrawerAndPopToRoot, setDrawerCloser } from "./closeDrawerAndPopToRoot";
import { closePage } from "./closePage";
import { mainTabs } from "./MainTabsService";
import { openCasinoGame } from "./openCasinoGame";
import { openMyBetsPage, registerMyBetsView } from "./openMyBetsPage";
import { navigator, openFirstPage, openPage, topPage, watchRoutes } from "./openPage";
import { openDocumentsPage } from "./pageOpeners";
import { returnToPage } from "./returnTo";
import { whenAppIsOpen } from "./whenAppIsOpen";

/**
 * Needs fake timers. Moving them on inside `act` lets React apply the updates that timers and
 * promises cause.
 */
const settle = () => act(() => vi.advanceTimersByTimeAsync(1000));
const pages = () =>
  navigator.getRootState()?.routes.map(({ params }) => (params as { name: string }).name);

async function open() {
  const view = renderNavigator("LoadPage");
  await settle();
  return view;
}

test("a page closes wherever it lies, and the way back to the first closes all", async () => {
  const closeDrawer = vi.fn();
  setDrawerCloser(closeDrawer);
  await open();
  const login = openPage("LoginPage");
  openPage("GamePage", { gameId: 1 });
  await settle();
  act(() => closePage("LoginPage"));
  await settle();
  expect([await login, pages()]).toEqual([undefined, ["LoadPage", "GamePage"]]);

  // The first page can't be closed: `LoadPage` is still there afterwards, and only `GamePage`
  // goes.
  act(() => closePage("LoadPage"));
  act(() => closeDrawerAndPopToRoot());
  await settle();
  expect(pages()).toEqual(["LoadPage"]);
  expect(closeDrawer).toHaveBeenCalledOnce();
  setDrawerCloser();
});

test("the page on top isn't opened again over itself, and both who asked get its result", async () => {
  await open();
  const { visits } = topPage;
  const results = [openPage("GamePage", { gameId: 1 }), openPage("GamePage", { gameId: 1 })];
  // The second call finds an equal page on top, so it raises `visits` by one instead of pushing a
  // route. Its promise is chained to the first one's, which is why both resolve below.
  expect(topPage.visits).toBe(visits + 1);
  openPage("GamePage", { gameId: 2 });
  await settle();
  expect(pages()).toEqual(["LoadPage", "GamePage", "GamePage"]);
  act(() => closeDrawerAndPopToRoot());
  await settle();
  expect(await Promise.all(results)).toEqual([undefined, undefined]);
});

const comet = { gameId: "1", title: "Comet", mode: "real" } as const;
const openComet = () =>
  openPage("CasinoGamePage", { ...comet, cover: { image: "comet.png", providerTitle: "Brass" } });
const league = { competitionId: 5, regionId: 2, sportId: 1 };

// `count` is the number of pages above `LoadPage`. `place`, `cover` and `sportName` don't count in
// the comparison, nor does an argument that is `false`: both competitions come down to the same
// three ids, so one page opens. A missing title matches any, but "Born" and "Issued" differ, which
// makes two.
test.each<[what: string, count: number, one: () => unknown, other: () => unknown]>([
  ["a casino game that is tapped twice", 1, openComet, openComet],
  [
    "a casino game for money, and for fun",
    2,
    openComet,
    () => openPage("CasinoGamePage", { ...comet, mode: "fun" }),
  ],
  [
    "tournaments, and a link to them",
    1,
    () => openPage("TournamentsPage", { place: "home", title: "Win more" }),
    () => openPage("TournamentsPage", { place: "deeplink" }),
  ],
  [
    "a competition, and a link to it",
    1,
    () => openPage("CompetitionPage", { ...league, sportName: "Football", isEsport: false }),
    () => openPage("CompetitionPage", league),
  ],
  [
    "two questions for a day",
    2,
    () => openPage("CustomCalendar", { title: "Born" }),
    () => openPage("CustomCalendar", { title: "Issued" }),
  ],
])("%s: %i open", async (_, count, openOne, openOther) => {
  await open();
  openOne();
  openOther();
  await settle();
  expect(pages()).toHaveLength(1 + count);
  act(() => closeDrawerAndPopToRoot());
  await settle();
});

test("one casino game runs at a time, and a look at the player's bets doesn't end it", async () => {
  await open();
  openCasinoGame(comet);
  openPage("MyTeamsEditPage");
  openCasinoGame({ ...comet, gameId: "2" });
  openCasinoGame({ ...comet, gameId: "2" });
  await settle();
  expect(pages()).toEqual(["LoadPage", "MyTeamsEditPage", "CasinoGamePage"]);

  // This way back would pop to the root and end the game. While a web page counts as open, the
  // bets go on a page above the game instead.
  const disposers = [openWebPages.add(), registerMyBetsView(closeDrawerAndPopToRoot)];
  openMyBetsPage();
  await settle();
  expect(pages()?.slice(2)).toEqual(["CasinoGamePage", "MyBetsPage"]);
  for (const dispose of disposers) dispose();
  act(() => closeDrawerAndPopToRoot());
  await settle();
});

// Each row holds a link, the pages it leaves above the payment, and the tab selected afterwards.
// `SettingsPage` lies above the payment, so it closes in every row.
test.each([
  ["sport/live/", [], "live"],
  ["sport?game=7", ["GamePage"], "live"],
  ["sport?competition=5", ["CompetitionPage"], "top"],
])("a link to %s ends no payment, but a logout does", async (link, above, tab) => {
  mainTabs.tabs = ["top", "live"];
  mainTabs.selectTabByKind("top");
  await open();
  openPage("PaymentWebPage");
  openPage("SettingsPage");
  await settle();
  act(() => handleAppLink(`dud://app/${link}`));
  await settle();
  expect([pages(), mainTabs.current]).toEqual([["LoadPage", "PaymentWebPage", ...above], tab]);
  act(() => closeDrawerAndPopToRoot());
  await settle();
  expect(pages()).toEqual(["LoadPage"]);
});

test("the way back to a page stops at a payment above it, and the page opens there", async () => {
  await open();
  for (const name of ["DocumentsPage", "PaymentWebPage", "SettingsPage"] as const) openPage(name);
  await settle();
  // `returnToPage` must give `false` here, though a `DocumentsPage` lies below the payment: only
  // then is a second one pushed.
  act(() => openDocumentsPage());
  await settle();
  expect(pages()).toEqual(["LoadPage", "DocumentsPage", "PaymentWebPage", "DocumentsPage"]);
});

test("nothing but its own end takes away the page on which players confirm who they are", async () => {
  const window = await open();
  openPage("GamePage", { gameId: 1 });
  const onClosed = vi.fn();
  openPage("KycProcessPage").then(onClosed);
  // This game has to wait while the confirmation is pending, whereas the calendar may open above
  // it.
  openPage("GamePage", { gameId: 2 });
  openPage("CustomCalendar", { title: "Birthday" });
  await settle();
  const held = ["LoadPage", "GamePage", "KycProcessPage"];
  expect(pages()).toEqual([...held, "CustomCalendar"]);

  act(() => closeDrawerAndPopToRoot());
  expect([pages(), returnToPage("GamePage")]).toEqual([held, false]);
  openPage("LoginPage");
  act(() => navigator.goBack());
  await settle();
  expect(pages()).toEqual(held);
  window.unmount();
  // The new window starts with `LoadPage` alone. The confirmation is shown again under its old
  // ticket, so its promise stays pending.
  await open();
  expect([pages(), onClosed.mock.calls.length]).toEqual([["LoadPage", "KycProcessPage"], 0]);

  // Ending the confirmation lets the waiting login through. Game 2, requested before the pop to
  // the root, doesn't open any more.
  act(() => closePage("KycProcessPage"));
  await settle();
  expect([pages(), onClosed.mock.calls.length]).toEqual([["LoadPage", "LoginPage"], 1]);
});

test("route listeners survive when the phone destroys the window and opens another", async () => {
  const window = await open();
  const onChange = vi.fn();
  const dispose = watchRoutes(onChange);
  window.unmount();
  await open();
  // Forgets the calls made while the windows changed, so that only the login page can satisfy the
  // check.
  onChange.mockClear();
  openPage("LoginPage");
  await settle();
  expect(onChange).toHaveBeenCalled();
  dispose();
});

test("what comes from outside waits for the main pages, a login and the lock, in order", async () => {
  await open();
  const ran: string[] = [];
  whenAppIsOpen(() => ran.push("link"));
  const cancel = whenAppIsOpen(() => ran.push("cancelled"));
  whenAppIsOpen(() => ran.push("message"));
  cancel();
  // A page that was opened above the splash stays above the main pages.
  openPage("LoginPage");
  await settle();
  act(() => openFirstPage("MainNavigationPage"));
  await settle();
  expect(pages()).toEqual(["MainNavigationPage", "LoginPage"]);
  // The lock closes before the login gate opens, so one of them still holds the callbacks back.
  appGate.set("lock", true);
  appGate.set("login", false);
  expect(ran).toEqual([]);
  appGate.set("lock", false);
  expect(ran).toEqual(["link", "message"]);
});
