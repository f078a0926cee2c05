/*
 * Checks that `App` leads from the splash to the first page, and that a change of language raises
 * the revision without going back. Small mocks replace the real splash and navigator, so their own
 * work isn't tested here.
 */
import { act, fireEvent, render } from "@testing-library/react";
import { afterEach, test, vi } from "vitest";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import { stubNetwork } from "~tests/stubNetwork";
import { App } from "./App";

/** Shows the name of the first page, and the revision of the texts. */
vi.mock("./RootNavigator", () => ({
  RootNavigator: ({ firstPage, revision }: { firstPage: string; revision: number }) => (
    <p>{`${firstPage}, ${revision}`}</p>
  ),
}));

vi.mock("./startup/LoadPage", () => ({
  LoadPage: ({ openNext }: { openNext(page: string): void }) => (
    <button onClick={() => openNext("MainNavigationPage")}>splash</button>
  ),
}));

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test("the pages follow the splash, and a new language doesn't lead back to it", async () => {
  stubNetwork();
  const init = vi.spyOn(LanguageSystem.prototype, "init");
  const view = render(<App />);
  // Start-up is asynchronous, and `App` renders nothing before it ends. The timers are fake, so
  // the test has to move the time on.
  await act(() => vi.advanceTimersByTimeAsync(100));
  fireEvent.click(view.getByText("splash"));
  view.getByText("MainNavigationPage, 1");

  // `contexts` holds the `this` of each call, which leads to the language system that the app made
  // for itself.
  const [language] = init.mock.contexts as LanguageSystem[];
  await act(async () => language?.setAppLanguage("de_DE"));
  view.getByText("MainNavigationPage, 2");

  // The app itself never disposes its language system, nor its timers.
  view.unmount();
  language?.dispose();
  vi.clearAllTimers();
});
