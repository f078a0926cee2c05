/*
 * Runs the main page with real controllers on top of a fake backend, a fake phone and a stubbed
 * fetch. Each test starts from fresh controllers, and open() sets the site's configuration, builds
 * the tabs from it and renders. Time moves by pass(), so page loads, animations and delayed taps
 * need an explicit wait. Pages opened through the navigator aren't shown: their names are
 * collected in a list that the tests compare.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { useState } from "react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { ContentAudience } from "@/core/content/ContentAudience";
import { ContentCache } from "@/core/content/ContentCache";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { HttpClient } from "@/core/http/HttpClient";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { navigator, type RouteParams } from "@/core/navigation/openPage";
import { setIdentityDocumentsSent } from "@/core/navigation/openPendingUserActionPage";
import type { Routes } from "@/core/navigation/PageProps";
import { setCurrentUserId } from "@/core/session/currentUserId";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { useController } from "@/core/state/useController";
import { pause as wait } from "@/core/time/timers";
import { MessagesController } from "@/features/account/messages/MessagesController";
import { AvatarController } from "@/features/account/user_page/AvatarController";
import { AppUpdateChecker } from "@/features/app_update/AppUpdateChecker";
import { PushTokenController } from "@/features/auth/PushTokenController";
import { PasscodeController } from "@/features/auth/passcode/PasscodeController";
import { SavedPasscode } from "@/features/auth/passcode/SavedPasscode";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { ChatWidgetController } from "@/features/chat/ChatWidgetController";
import { BannerService } from "@/features/content/BannerService";
import { CmsLogosController } from "@/features/content/CmsLogosController";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { MenuCache } from "@/features/content/MenuCache";
import { PopupController } from "@/features/notices/popups/PopupController";
import { RateAppController } from "@/features/notices/rating/RateAppController";
import { WhatsNewController } from "@/features/notices/WhatsNewController";
import { SportFilterController } from "@/features/sport/lists/SportFilterController";
import { FavoritesController } from "@/features/stars/FavoritesController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { LiteModeController } from "@/page_frame/LiteModeController";
import { RoutesProvider } from "@/page_frame/PageHost";
import { PageSlotsProvider } from "@/page_frame/PageSlots";
import { createBonuses } from "~tests/createBonuses";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { SocialLinksController } from "../drawer/SocialLinksController";
import { pageSlots } from "../pageSlots";
import { PostInitialization } from "../startup/PostInitialization";
import { MainNavigationPage } from "./MainNavigationPage";

let phone: FakePhone;
let backend: FakeBackend;
let betslip: BetslipController;
let controllers: ChangeNotifier[];

/**
 * Names of the pages pushed through the navigator, oldest first.
 */
const opened: string[] = [];
const draws = { HomePage: 0, LivePage: 0 };

/** Counts its renders, and keeps the number of taps as its state. */
const pageOf = (name: keyof typeof draws) => async () =>
  function Page() {
    draws[name] += 1;
    // Each pick changes this number and so redraws a tab that is listening; a hidden tab shows by
    // its unchanged count of draws that it isn't.
    const count = useController(BetslipController, ({ selections }) => selections.length);
    const [taps, setTaps] = useState(0);
    return (
      <button onClick={() => setTaps(taps + 1)}>{`${name}: ${count} picks, ${taps} taps`}</button>
    );
  };

const routes: Routes = { HomePage: pageOf("HomePage"), LivePage: pageOf("LivePage") };

/**
 * Timers advance inside act, so the state changes they cause are rendered before the next line
 * looks at the screen.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const tab = (name: string) => screen.getByRole("tab", { name: new RegExp(`TABS.${name}$`) });
/**
 * Picks need different event ids here, so that each adds a selection of its own.
 */
const pick = (eventId: number) =>
  act(async () => betslip.addSelection({ eventId, marketId: 1, gameId: 1, price: 2 }));

/**
 * The spread is shallow: a site with options of its own replaces the default ones whole, and must
 * name its main_tabs again.
 */
async function open(site: object = {}) {
  setSiteConfigJson({ options: { main_tabs: ["top", "live", "coupon"] }, ...site });
  // The tabs come from the configuration just set, so this has to follow it and precede the
  // render.
  mainTabs.initPages();
  renderWith(
    controllers,
    <PageSlotsProvider value={pageSlots}>
      <RoutesProvider value={routes}>
        <MainNavigationPage />
      </RoutesProvider>
    </PageSlotsProvider>,
  );
  await pass(1000);
}

beforeEach(() => {
  // A new Response for each call, because a body can be read just once.
  vi.stubGlobal("fetch", async () => new Response("{}"));
  phone = new FakePhone();
  backend = new FakeBackend();
  const { preferences, secureStore } = phone;
  const session = new UserSessionController(backend, preferences, secureStore);
  betslip = new BetslipController(backend, session);
  // Fills constructor places whose value these tests don't rely on.
  const unused = {} as never;
  const liteMode = new LiteModeController(preferences);
  const audience = new ContentAudience(backend, session, session, preferences);
  // The session has to stay first: the test about owed documents takes it from index 0.
  controllers = [
    session,
    betslip,
    liteMode,
    new PasscodeController(
      backend,
      preferences,
      new SavedPasscode(secureStore, preferences),
      unused,
      session,
    ),
    new PostInitialization(preferences, { add() {} } as never, () => "other" as never),
    new CmsSettingsService(new HttpClient([])),
    new CmsLogosController(),
    new IncognitoController(),
    new AvatarController(preferences),
    new PushTokenController(backend, session, unused),
    new MessagesController(backend, session),
    createBonuses(backend),
    new WhatsNewController(preferences),
    new SportFilterController(),
    new FavoritesController(preferences),
    new SocialLinksController(),
    new PopupController(backend, session, preferences),
    new RateAppController(preferences, () => "sideload"),
    new AppUpdateChecker(unused),
    new BannerService(audience, new ContentCache(preferences)),
    new CmsMenuController(audience, new MenuCache(preferences)),
    new ChatWidgetController(session),
  ];
  // Both records are changed in place, since the page components and the dispatch mock hold on to
  // these very objects.
  opened.length = 0;
  Object.assign(draws, { HomePage: 0, LivePage: 0 });
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  // Reads the page's name from the pushed action and goes no further, so the main page stays on
  // screen and keeps its focus.
  vi.spyOn(navigator, "dispatch").mockImplementation((push) => {
    opened.push((push as { payload: { params: RouteParams } }).payload.params.name);
  });
});

afterEach(() => {
  // Disposed before the mocks are undone, so that whatever a controller does on its way out still
  // meets the stubs.
  for (const controller of controllers) controller.dispose();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test("a tab mounts on the player's first visit, and doesn't re-render while it's hidden", async () => {
  await open();
  // The live tab is in the bar already, but its page hasn't been drawn at all.
  expect(draws.LivePage).toBe(0);
  fireEvent.click(screen.getByText("HomePage: 0 picks, 0 taps"));

  fireEvent.click(tab("LIVE"));
  await pass(1000);
  // Taken once the home tab is hidden, so draws caused by the switch itself don't count.
  const { HomePage } = draws;
  await pick(1);
  await pick(2);
  screen.getByText("LivePage: 2 picks, 0 taps");
  // Two picks have redrawn the live tab, while the hidden home tab still stands at the count from
  // before them.
  expect(draws.HomePage).toBe(HomePage);

  act(() => mainTabs.selectTabByKind("top"));
  await pass(1000);
  screen.getByText("HomePage: 2 picks, 1 taps");
  // Coming back costs one draw for both picks together, and the tap made earlier is still there:
  // the page was kept, not mounted anew.
  expect(draws.HomePage).toBe(HomePage + 1);
  expect(tab("TOP").getAttribute("aria-selected")).toBe("true");

  // The site has no casino tab, so the request leaves the selection as it was.
  act(() => mainTabs.selectTabByKind("casino"));
  expect(tab("TOP").getAttribute("aria-selected")).toBe("true");
});

test("feature switches that change with a login re-render a tab once it's hidden", async () => {
  await open();
  // The number of taps lives in the page's own state, so a fall back to 0 reveals that the page
  // was mounted anew.
  fireEvent.click(screen.getByText("HomePage: 0 picks, 0 taps"));
  fireEvent.click(tab("LIVE"));
  await pass(1000);
  fireEvent.click(screen.getByText("LivePage: 0 picks, 0 taps"));

  // New settings first, then the tabs: initPages reads what is set at that moment.
  setSiteConfigJson({
    options: { main_tabs: ["top", "live"] },
    features: { tinder: { enabled: true } },
  });
  act(() => mainTabs.initPages(true));
  // The visible tab keeps its tap, now and after the wait, so a player isn't interrupted. The
  // hidden home tab has lost its own.
  screen.getByText("LivePage: 0 picks, 1 taps");
  await pass(1000);
  screen.getByText("LivePage: 0 picks, 1 taps");
  screen.getByText("HomePage: 0 picks, 0 taps");

  fireEvent.click(tab("TOP"));
  await pass(1000);
  // Once it is hidden, the live tab is mounted anew as well, and its tap is gone.
  screen.getByText("LivePage: 0 picks, 0 taps");
});

// Each row lists the menus asked for by 1000, 2300 and 3300 ms after the start. In the first,
// home's menu is requested at 1000 ms and answered at 2400 ms, so the games menu is still absent
// at 2300 ms and present at 3300 ms. Without a home menu the games are fetched later on their own,
// a stored list makes the request needless, and starting on the live tab fetches them at once.
test.each<[tab: string, index: number, hasMenu: boolean, stored: [] | undefined, asked: string[]]>([
  ["home", 0, true, undefined, ["main", "main", "main games"]],
  ["home without a menu", 0, false, undefined, ["", "", "games"]],
  ["home", 0, true, [], ["main", "main", "main"]],
  ["live games", 1, false, undefined, ["games", "games", "games"]],
])(
  "the sports page's buttons load ahead, after those of home: from %s (%i, %j), stored: %j",
  async (_, default_tab_index, hasMenu, stored, expected) => {
    const asked: string[] = [];
    vi.stubGlobal("fetch", async (url: string) => {
      // Keeps the menu's name alone: everything up to "menus/" goes, and so does everything from
      // the next character that can't be part of a word.
      if (url.includes("/menus/")) asked.push(url.replace(/.*menus\/|\W.*/g, ""));
      await wait(1400);
      return Response.json({ data: [] });
    });
    // Even an empty list counts as stored, which is what the third row relies on.
    if (stored) new MenuCache(phone.preferences).save("sport", stored);
    const options = { main_tabs: ["top", "live"], default_tab_index };
    await open({ options, cms: { menu: { top: "main", sport: "games" } } });
    const menus = controllers.find((one) => one instanceof CmsMenuController);
    // As the home page does.
    if (hasMenu) menus?.itemsFor("top");
    const seen: string[] = [];
    // The waits add to the 1000 ms that open() has already let pass.
    for (const ms of [0, 1300, 1000]) {
      await pass(ms);
      seen.push(asked.join(" "));
    }
    expect(seen).toEqual(expected);
    // Lets the answers still under way arrive before the controllers are disposed.
    await pass(2000);
  },
);

test("a tab that the site names twice is lit once, and has one page", async () => {
  await open({ options: { main_tabs: ["top", "live", "top"] } });
  const tabs = screen.getAllByRole("tab");
  // Both the first and the last tab are "top", yet only the first is marked as selected.
  expect(tabs.map((item) => item.getAttribute("aria-selected"))).toEqual([
    "true",
    "false",
    "false",
  ]);
  expect(screen.getAllByText(/^HomePage/)).toHaveLength(1);
});

test("the chat's button floats over every tab but the slip, which has its own there", async () => {
  const site = { base_url: { android: "casinobrand.test" } };
  const fab = { enabled: true, social_engine_chat: { enabled: true } };
  await open({ partner: site, main_fab_button: fab });
  // A query, unlike a get, returns null when nothing matches, so absence can be recorded as false.
  const isOffered = () => screen.queryByRole("button", { name: "MAIN_FAB_TOOLTIP.CHAT" }) !== null;
  const offers = [isOffered()];
  for (const name of ["COUPON", "LIVE"]) {
    fireEvent.click(tab(name));
    await pass(1000);
    offers.push(isOffered());
  }
  // In order: the first tab, the slip, the live tab.
  expect(offers).toEqual([true, false, true]);
});

test("the menu shows guests what is open to them, and closes without a choice", async () => {
  await open({ features: { lite_mode: { enabled: true } } });
  const openMenu = () => fireEvent.click(screen.getByTestId("MainAppBarDrawerButton"));
  // Returns an empty list when nothing matches, which lets the same helper prove that the menu is
  // closed.
  const titles = () =>
    screen.queryAllByText(/^LEFT_DRAWER\.[A-Z_]+$/).map((title) => title.textContent);
  openMenu();
  await pass(1000);
  expect(titles()).toEqual([
    "LEFT_DRAWER.LIVE_CALENDAR",
    "LEFT_DRAWER.RESULTS_MATCHES",
    "LEFT_DRAWER.PROMOTIONS",
    "LEFT_DRAWER.LITE_MODE",
    "LEFT_DRAWER.SETTINGS",
    "LEFT_DRAWER.INFORMATION",
    "LEFT_DRAWER.BLOG",
    "LEFT_DRAWER.HELP",
  ]);
  // Focus moves into the menu when it opens, so keyboards and screen readers start at its heading.
  expect(document.activeElement).toBe(screen.getByRole("heading", { name: "APP_BAR.MENU" }));
  fireEvent.click(screen.getByRole("switch"));
  // The switch takes effect on the phone at once, with nothing to confirm.
  expect(phone.stored.get("LITE_MODE")).toBe("true");

  fireEvent.click(screen.getByLabelText("LEFT_DRAWER.CLOSE"));
  await pass(1000);
  expect(titles()).toEqual([]);
  // Opened again to try the second way out, the Escape key, after the close button.
  openMenu();
  fireEvent.keyDown(document.body, { key: "Escape" });
  await pass(1000);
  expect(titles()).toEqual([]);
});

// A tap on the settings opens them after a short delay, and a further tap within it cancels that.
// Taps 150 ms apart are too close and open nothing, while at 300 ms each has its own effect. Seven
// quick ones lead to the developer settings instead.
test.each([
  [1, 0, ["SettingsPage"]],
  [2, 150, []],
  [2, 300, ["SettingsPage", "SettingsPage"]],
  [7, 100, ["DeveloperSettingsPage"]],
])("%s taps on the settings, %s ms apart", async (taps, pause, pages) => {
  await open();
  fireEvent.click(screen.getByTestId("MainAppBarDrawerButton"));
  await pass(1000);
  for (let tap = 0; tap < taps; tap += 1) {
    // The wait falls between taps, so seven of them at 100 ms span 600 ms.
    if (tap > 0) await pass(pause);
    fireEvent.click(screen.getByText("LEFT_DRAWER.SETTINGS"));
  }
  // Gives the last tap time to take effect before the pages are compared.
  await pass(1000);
  expect(opened).toEqual(pages);
});

test("a player logs out only after a second thought", async () => {
  // Has to come before the render, so that the menu is built for a player and not for a guest.
  setCurrentUserId("7");
  await open();
  fireEvent.click(screen.getByTestId("MainAppBarDrawerButton"));
  await pass(1000);
  screen.getByText("LEFT_DRAWER.WALLET");
  // Opening the menu loads messages and bonuses.
  const asked = backend.takeSent().map(({ command }) => command);
  expect(asked).toEqual(expect.arrayContaining(["user_messages", "get_bonus_details"]));
  fireEvent.click(screen.getByText("LEFT_DRAWER.SIGN_OUT_BUTTON"));
  // The tap has merely raised a question; the backend hasn't been told anything yet.
  expect(backend.takeSent()).toEqual([]);
  // The order of the buttons matters here: the one that logs out comes first.
  const [logOut, stay] = alertQueue.alerts[0]?.actions ?? [];
  expect(stay?.onPressed).toBeUndefined();
  // Replaced on the prototype, because the controller already exists by now. This keeps the
  // passcode's own clean-up out of the check.
  vi.spyOn(PasscodeController.prototype, "resetPasscode").mockReturnValue();
  act(() => logOut?.onPressed?.());
  expect(backend.takeSent().map(({ command }) => command)).toEqual(["logout"]);
});

test("a player who owes documents is asked for them, and again at every tab, until they are sent", async () => {
  setCurrentUserId("7");
  await open();
  const session = controllers[0] as UserSessionController;
  session.start();
  const profile = { id: 7, active_step: 27, active_step_state: 5 };
  const load = () => {
    // The request goes out first, as the fake backend then answers it by its command.
    session.reloadUserInfo();
    backend.answer("GETUSERINFO", { data: { profile: { 7: profile } } });
  };
  act(load);
  act(load);
  // Two loads ask once: the page reacts to the profile becoming loaded, not to each fresh copy of
  // it.
  expect(opened).toEqual(["UkDocumentCheckPage"]);
  // The home tab is already selected, and a tap on it asks again all the same.
  fireEvent.click(tab("TOP"));
  setIdentityDocumentsSent();
  fireEvent.click(tab("LIVE"));
  // The tap on the live tab adds no third entry, since the documents now count as sent.
  expect(opened).toEqual(["UkDocumentCheckPage", "UkDocumentCheckPage"]);
  // This flag lives outside the controllers, so beforeEach doesn't reset it and it would leak into
  // later tests.
  setIdentityDocumentsSent(false);
});
