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
import { AppWebPage } from "./AppWebPage";
import { BlogPage } from "./BlogPage";
import { LeagueCentrePage } from "./LeagueCentrePage";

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
  const site = new URL(frame.started[0] ?? "").origin;
  return { frame, close, session, site };
}

test.each(["BlogPage", "LeagueCentrePage"] as const)(
  "on the %s, a hostile page gets nothing",
  async (name) => {
    setCurrentUserId("7");
    setCurrentAuthToken("secret");
    const { frame, close, site } = await open(name);
    act(() => frame.props.onLoad?.(`${site}/`, ""));
    expect(tryAsHostilePage(frame, site, close)).toEqual([]);
  },
);

test("the blog leads to games in the app, after a visit elsewhere, too", async () => {
  const { frame, site } = await open("BlogPage");
  const { opened } = watchPages();
  const link = `${site}/en/sports/pre-match/event-view/Soccer/11/22`;
  frame.props.onNavigate?.("https://news.test/", true);
  act(() => frame.props.onLoad?.("https://news.test/", ""));
  expect(frame.props.onNavigate?.(link, true)).toBe(true);
  act(() => frame.props.onLoad?.(`${site}/blog`, ""));
  expect(frame.props.onNavigate?.(link, true)).toBe(false);
  expect(opened.map(({ name }) => name)).toEqual(["GamePage"]);
});

test("another app's link changes nothing for the page, and a browser waits below the lock", async () => {
  const { frame, site } = await open("BlogPage");
  const { opened } = watchPages();
  const left = vi.spyOn(outside, "openExternalUrl").mockImplementation(() => undefined);
  act(() => frame.props.onLoad?.(`${site}/blog`, ""));
  frame.props.onNavigate?.("whatsapp://send?text=Look", true);
  frame.props.onNavigate?.(`${site}/information/terms`, true);
  expect(opened.map(({ name }) => name)).toEqual(["InformationPage"]);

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
  const told = () =>
    frame.post.mock.calls.splice(0).map(([{ action, data }, to]) => [action, data, to]);
  act(() => frame.props.onLoad?.(`${site}/`, ""));
  expect(told()).toMatchObject([
    ["initialConfig", { site_id: 4, authData: {} }, site],
    ["setPreferences", { hideBalance: false }, site],
  ]);

  const login = { auth_token: "secret", user_id: 7 };
  act(() => session.storeSessionTokens("secret", "7"));
  act(() => session.setRememberMe(false));
  expect(told()).toEqual([["restore_login", login, site]]);
  frame.props.onMessage?.("handleAppReady", undefined);
  expect(told()[0]).toMatchObject(["initialConfig", { authData: login }, site]);

  expect(close).not.toHaveBeenCalled();
  act(() => session.clearSession());
  expect(close).toHaveBeenCalledOnce();
});

test("the site's help page doesn't hold up the chat: the last player's cookies can go", () => {
  const url = "https://brand.test/help";
  setSiteConfigJson({ cms: { pages: { support: url } } });
  vi.spyOn(appBar, "MainAppBar").mockReturnValue(null as never);
  watchWebFrame();
  renderWith(
    [],
    <AppWebPage name="AppWebPage" arguments={{ title: "Help", url }} close={() => {}} />,
  );
  expect(openWebPages.count).toBe(0);
});
