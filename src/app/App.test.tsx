import { act, fireEvent, render } from "@testing-library/react";
import { afterEach, test, vi } from "vitest";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import type { PageName } from "@/core/navigation/pages";
import { App } from "./App";
import { StartSequence } from "./startup/StartSequence";
import { useService } from "./useService";

/** Names the page on which the app opens; a tap on it ends the start. */
vi.mock("./RootNavigator", () => ({
  RootNavigator({ firstPage }: { firstPage: PageName }) {
    const sequence = useService(StartSequence);
    const finish = () => {
      sequence.isFinished = true;
    };
    return <button onClick={finish}>{firstPage}</button>;
  },
}));

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test("a new language leads back to the main pages, not to the splash", async () => {
  vi.stubGlobal("fetch", async () => new Response("{}"));
  const init = vi.spyOn(LanguageSystem.prototype, "init");
  const view = render(<App />);
  await act(() => vi.advanceTimersByTimeAsync(100));
  fireEvent.click(view.getByText("LoadPage"));

  const [language] = init.mock.contexts as LanguageSystem[];
  await act(async () => language?.setAppLanguage("de_DE"));
  view.getByText("MainNavigationPage");

  // The app itself never ends.
  view.unmount();
  language?.dispose();
  vi.clearAllTimers();
});
