/*
 * Checks that navigation survives a reload by starting and stopping it three times against one
 * FakePhone's preferences. The first run opens pages, the second expects them back, and the third
 * opens its own page before login ends and expects the stored ones to stay away.
 */
import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { appGate } from "@/core/navigation/appGate";
import { mainTabs } from "@/core/navigation/MainTabsService";
import {
  openPage,
  openRoutes,
  openSheet,
  type RouteParams,
  resetPages,
} from "@/core/navigation/openPage";
import { FakePhone } from "~tests/FakePhone";
import { renderNavigator } from "~tests/renderNavigator";
import { persistNavigation } from "./persistNavigation";

/**
 * Needs fake timers. Running them inside act also applies the React updates they cause before the
 * next check.
 */
const settle = () => act(() => vi.advanceTimersByTimeAsync(1000));

/**
 * Keeps just the values that should survive a reload, so that routes of two runs can be compared
 * with toEqual.
 */
const listPages = () =>
  openRoutes().map(({ name, params }) => {
    const { name: page, arguments: given, sheet } = params as RouteParams;
    return [name, page, given, sheet];
  });

test("after a reload, the main tab and the open pages are back, unless another page is open", async () => {
  const { preferences } = new FakePhone();
  async function start(whileLoggingIn = () => {}) {
    resetPages();
    const stop = persistNavigation(preferences);
    mainTabs.tabs = ["live", "casino"];
    mainTabs.selectTabByKind("live");
    const view = renderNavigator("MainNavigationPage");
    appGate.set("start", false);
    whileLoggingIn();
    await settle();
    act(() => appGate.set("login", false));
    await settle();
    return () => {
      view.unmount();
      stop();
    };
  }

  const endFirst = await start();
  mainTabs.selectTabByKind("casino");
  openPage("GamePage", { gameId: 71 });
  openSheet("MyBetsFilter", undefined, { isTall: true });
  await settle();
  const pages = listPages();
  // Three: the main page, GamePage and the MyBetsFilter sheet.
  expect(pages).toHaveLength(3);
  // Not restored: this page shows what was chosen on another one.
  openPage("DepositMakeMethod");
  await settle();
  endFirst();

  const endSecond = await start();
  expect([mainTabs.current, listPages()]).toEqual(["casino", pages]);
  endSecond();

  // SettingsPage opens between the two gates, so two routes are open when the restore runs, and it
  // skips the stored pages.
  const endThird = await start(() => void openPage("SettingsPage"));
  expect(listPages().map(([, page]) => page)).toEqual(["MainNavigationPage", "SettingsPage"]);
  endThird();
});
