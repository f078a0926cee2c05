/*
 * Drives the pages that embed web sites through a watched frame and checks what a site can make
 * the app do. The helpers open and openSite render a page with fake storage, backend or chat; the
 * tests then play the site by calling the frame's handlers. What onNavigate returns tells whether
 * the frame itself goes on to the address: true if so, false if the app took it over. Load events
 * matter, too, since they tell the page which site the frame shows.
 */
import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { appGate } from "@/core/navigation/appGate";
import * as outside from "@/core/platform/openExternalUrl";
import { openWebPages } from "@/core/platform/openWebPages";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { BrowsingDataController } from "@/features/auth/BrowsingDataController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import * as appBar from "@/page_frame/app_bar/MainAppBar";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { tryAsHostilePage } from "~tests/tryAsHostilePage";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { InformationPageController } from "../content/InformationPageController";
import { AppWebPage } from "./AppWebPage";
import { BlogPage } from "./BlogPage";
import { LeagueCentrePage } from "./LeagueCentrePage";

/**
 * The partner's address has to be set before the render, because both pages build their own from
 * it.
 */
async function open(name: "BlogPage" | "LeagueCentrePage") {
  setSiteConfigJson({ partner: { id: 4, base_url: { android: "brand.test" } } });
  vi.spyOn(appBar, "MainAppBar").mockReturnValue(null as never);
  const frame = watchWebFrame();
  const close = vi.fn();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(new FakeBackend(), preferences, secureStore);
  const props = { arguments: undefined, close };
  const traces = { deletePagePhotos() {}, async clearBrowsingData() {} };
  renderWith(
    [session, new BrowsingDataController(session, preferences, traces)],
    name === "BlogPage" ? (
      <BlogPage name={name} {...props} />
    ) : (
      <LeagueCentrePage name={name} {...props} />
    ),
  );
  await act(() => vi.advanceTimersByTimeAsync(300));
  // Taken from the address that the frame really started with. If none was started, new URL throws
  // and the test ends here.
  const site = new URL(frame.started[0] ?? "").origin;
  return { frame, close, session, site };
}

test.each(["BlogPage", "LeagueCentrePage"] as const)(
  "on the %s, a hostile page gets nothing",
  async (name) => {
    // The player is logged in before the page opens, so that there's something to get: an id and a
    // token.
    setCurrentUserId("7");
    setCurrentAuthToken("secret");
    const { frame, close, site } = await open(name);
    act(() => frame.props.onLoad?.(`${site}/`, ""));
    expect(tryAsHostilePage(frame, site, close)).toEqual([]);
  },
);

test("the blog leads to games and texts in the app, after a visit elsewhere, too", async () => {
  const { frame, site } = await open("BlogPage");
  const { opened } = watchPages();
  const link = `${site}/en/sports/pre-match/event-view/Soccer/11/22`;
  // Moves the frame to a foreign site first. From there the link to the game is an ordinary one
  // that stays in the frame, and nothing opens in the app.
  frame.props.onNavigate?.("https://news.test/", true);
  act(() => frame.props.onLoad?.("https://news.test/", ""));
  expect(frame.props.onNavigate?.(link, true)).toBe(true);
  act(() => frame.props.onLoad?.(`${site}/blog`, ""));
  // Back on the blog, the same link is taken over. It has /pre-match in its path and so opens the
  // game, while the next one gets to its page by the common rules.
  expect(frame.props.onNavigate?.(link, true)).toBe(false);
  expect(frame.props.onNavigate?.(`${site}/en/#/information/rules`, true)).toBe(false);
  expect(opened.map(({ name }) => name)).toEqual(["GamePage", "InformationPage"]);
});

test("another app's link changes nothing for the page, and a browser waits below the lock", async () => {
  const { frame, site } = await open("BlogPage");
  const { opened } = watchPages();
  const left = vi.spyOn(outside, "openExternalUrl").mockImplementation(() => undefined);
  act(() => frame.props.onLoad?.(`${site}/blog`, ""));
  frame.props.onNavigate?.("whatsapp://send?text=Look", true);
  // Still opens in the app, which shows that the page counts as the blog's after the link to
  // another app.
  frame.props.onNavigate?.(`${site}/information/terms`, true);
  expect(opened.map(({ name }) => name)).toEqual(["InformationPage"]);

  // While the lock is set, nothing may leave the app. Of the two addresses followed meanwhile,
  // only the later one, the phone number, goes out once it's lifted.
  appGate.set("lock", true);
  for (const address of ["https://m.youtube.com/watch?v=1", "tel:+4930123"]) {
    frame.props.onNavigate?.(address, true);
  }
  expect(left).not.toHaveBeenCalled();
  appGate.set("lock", false);
  expect(left.mock.calls).toEqual([["tel:+4930123"]]);
  left.mockRestore();
});

test("the league centre hears who plays as soon as somebody does, and closes when they leave", async () => {
  const { frame, close, session, site } = await open("LeagueCentrePage");
  expect(frame.started[0]).toBe(
    "https://league.brand.test/en/?integrationMode=1&leagueCenterCompetitionId=1992",
  );
  // Empties the record on each call, so each check sees only the messages since the last one.
  const told = () =>
    frame.post.mock.calls.splice(0).map(([{ action, data }, to]) => [action, data, to]);
  act(() => frame.props.onLoad?.(`${site}/`, ""));
  // Nobody is logged in yet, so authData is empty. Both messages must be addressed to the site's
  // origin.
  expect(told()).toMatchObject([
    ["initialConfig", { site_id: 4, authData: {} }, site],
    ["setPreferences", { hideBalance: false }, site],
  ]);

  // The id is stored as the text "7" but reaches the site as a number.
  const login = { auth_token: "secret", user_id: 7 };
  act(() => session.storeSessionTokens("secret", "7"));
  act(() => session.setRememberMe(false));
  expect(told()).toEqual([["restore_login", login, site]]);
  // The site asks again after the login, and this time the settings contain it.
  frame.props.onMessage?.("handleAppReady", undefined);
  expect(told()[0]).toMatchObject(["initialConfig", { authData: login }, site]);

  expect(close).not.toHaveBeenCalled();
  act(() => session.clearSession());
  expect(close).toHaveBeenCalledOnce();
});

/**
 * The support page is a full address here, as AppWebPage compares it with the page's own. The fake
 * chat takes no help pages and only records calls for support.
 */
async function openSite(url: string) {
  setSiteConfigJson({ cms: { pages: { support: "https://brand.test/help" } } });
  vi.spyOn(appBar, "MainAppBar").mockReturnValue(null as never);
  const frame = watchWebFrame();
  const askSupport = vi.fn();
  const chat = { takesHelpPages: false, setContent() {}, open() {}, askSupport };
  renderWith(
    [new InformationPageController(chat)],
    <AppWebPage name="AppWebPage" arguments={{ title: "", url }} close={() => {}} />,
  );
  await act(() => vi.advanceTimersByTimeAsync(300));
  // Reports the page as loaded, so that the links that follow are judged as coming from it.
  act(() => frame.props.onLoad?.(url, ""));
  return { frame, askSupport };
}

test("the site's help page doesn't hold up the chat: the last player's cookies can go", async () => {
  await openSite("https://brand.test/help");
  // The help page is rendered as idle and therefore isn't counted among the open web pages.
  expect(openWebPages.count).toBe(0);
});

test("a link to the live chat opens it on the site's help page, and the help page elsewhere", async () => {
  const links = ["help?", "information/help?", "#?", "en/#/help?"].map(
    (path) => `https://brand.test/${path}action=openLiveChat`,
  );
  const help = await openSite("https://brand.test/help");
  const { opened } = watchPages();
  expect(links.map((link) => help.frame.props.onNavigate?.(link, true))).not.toContain(true);
  help.frame.props.onOpenWindow?.(links[0]!);
  // Five calls: four links followed in the frame and one opened as a new window. No page opens
  // besides.
  expect([help.askSupport.mock.calls.length, opened]).toEqual([5, []]);

  const { frame, askSupport } = await openSite("https://brand.test/care");
  // Away from the help page, the two links with a help path open it in the app, while the two with
  // a hash stay in the frame.
  expect(links.map((link) => frame.props.onNavigate?.(link, true))).toEqual([
    false,
    false,
    true,
    true,
  ]);
  expect(askSupport).not.toHaveBeenCalled();
  expect(opened.map(({ name }) => name)).toEqual(["AppWebPage", "InformationPage"]);
});
