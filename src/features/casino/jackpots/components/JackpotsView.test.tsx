/*
 * Renders the jackpots' page with three jackpots, types a search and then removes the first
 * jackpot. The real games controller is used, so the test covers the path from the list of ids
 * through the selected games key to the search text.
 */
import { act, fireEvent } from "@testing-library/react";
import { useState } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { expect, test, vi } from "vitest";
import { AnswerStream } from "@/core/backend/AnswerStream";
import type { CmsClient } from "@/core/content/CmsClient";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { CasinoCatalog } from "../../catalog/CasinoCatalog";
import { readJackpot } from "../Jackpot";
import { JackpotController } from "../JackpotController";
import { JackpotGamesController } from "../JackpotGamesController";
import { JackpotsView } from "./JackpotsView";

/**
 * With initial metrics, SafeAreaProvider renders its children at once and doesn't wait for a
 * measurement.
 */
const frame = { x: 0, y: 0, width: 390, height: 844 };
const insets = { top: 0, left: 0, right: 0, bottom: 0 };

test("a search stays when the jackpot before this one is gone", async () => {
  const jackpots = new JackpotController(
    { answers: new AnswerStream(), send() {}, setPaused() {} },
    new FakeBackend(),
    new FakePlayer(),
  );
  // Replaces the watching of amounts with a stub. It still returns a function, since the caller
  // expects one for stopping.
  vi.spyOn(jackpots, "watch").mockReturnValue(() => undefined);
  // Fills the controller directly under the keys "7", "9" and "11", the same strings that the page
  // passes as ids.
  jackpots.mergedPools = new Map([7, 9, 11].map((id) => [`${id}`, readJackpot({ JackpotId: id })]));
  const client = { fetchCmsJson: async () => ({ data: [] }) } as unknown as CmsClient;
  const games = new JackpotGamesController(new CasinoCatalog(client));
  // Page puts its state setter here on each render, so the test can change the ids from outside.
  let setIds = (_ids: readonly string[]) => {};
  function Page() {
    const [ids, change] = useState<readonly string[]>(["7", "9", "11"]);
    setIds = change;
    return <JackpotsView ids={ids} startId="9" />;
  }
  const page = (
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <Page />
    </SafeAreaProvider>
  );
  const view = renderWith([jackpots, games], page);
  fireEvent.change(view.getByRole("textbox"), { target: { value: "comet" } });
  // Lets 300 ms of the search's timers run before the list changes.
  await act(async () => vi.advanceTimersByTime(300));
  // Jackpot "9" moves from index 1 to 0. A view that remembered the index would now show "11" and
  // select other games.
  await act(async () => setIds(["9", "11"]));
  expect(games.searchQuery).toBe("comet");
});
