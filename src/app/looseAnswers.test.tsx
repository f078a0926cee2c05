/*
 * Plays the same visit twice, first against a backend that answers as usual and then against one
 * with loosely typed answers, and expects identical results. Each run logs in, bets on a live game
 * and opens a list of pages, while it collects the texts, the states of controls and the messages
 * sent. Both runs must start alike, so stored data, texts and the clock are set anew, and random
 * ids are removed from what is compared.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { setTexts } from "@/core/localization/translate";
import type { PageName } from "@/core/navigation/pages";
import { enterWorld } from "~tests/enterWorld";
import { resetValues } from "~tests/resetValues";
import { World } from "../../sandbox/World";
import { networkOf } from "../../tests/phones/network";
import { builtInTexts } from "./texts/builtInTexts";

const place = { place: "menu" };

/** The pages that the player opens after the bet. */
const pages: readonly (readonly [PageName, unknown?])[] = [
  ["MyBetsPage"],
  ["PopularBetsPage", place],
  ["UserPage"],
  ["DepositPage", { balance: "sport" }],
  ["WithdrawalPage"],
  ["BalanceHistoryPage"],
  ["SlotsPage"],
  ["JackpotsPage"],
  ["TournamentsPage"],
  ["BonusesPage"],
  ["LoyaltyProgramPage", place],
  ["AchievementsPage"],
  ["MessagesPage"],
  ["PersonalInformationPage"],
  ["LimitsPage"],
  ["DocumentsPage"],
];

/** Random ids, which differ each time the app is played. */
const madeUp = /[0-9a-f]{8}-[0-9a-f-]{27}|[0-9a-f]{32}/g;

/** Logs in, bets and looks around. Returns what the player sees, and what the app sends meanwhile. */
async function play(world: World) {
  const found: (string | null)[] = [];
  // Moves the clock on by 900 ms in three steps. Each step lets React render what the last one
  // brought, so that timers started by that render can run in the next.
  const pass = async () => {
    for (let turn = 0; turn < 3; turn++) await act(() => vi.advanceTimersByTimeAsync(300));
  };
  const network = networkOf(world);
  class WatchedSocket extends network.WebSocket {
    override send(text: string) {
      // Only the recorded copy loses its random ids; the backend gets the message whole. Otherwise
      // two equal runs would differ.
      found.push(text.replace(madeUp, ""));
      super.send(text);
    }
  }
  vi.stubGlobal("WebSocket", WatchedSocket);
  vi.stubGlobal("fetch", network.fetch);
  // Removes what the first run stored, which the second would otherwise start with.
  localStorage.clear();
  setTexts(builtInTexts.english);
  const app = await enterWorld(world, pass);

  // Opens a page, acts on it if asked, and records its name, text and controls. The final cleanup
  // removes the page, so the next record holds only the next page's text.
  async function visit(name: PageName, pageArguments?: unknown, doThere = async () => {}) {
    await app.show(name, pageArguments);
    await pass();
    await doThere();
    // Text alone misses states such as a pressed button. A missing attribute leaves its place
    // blank: a pressed button labelled "Draw 3.40" gives "Draw 3.40,,,,true".
    const controls = [...document.querySelectorAll("[role]")].map(({ attributes }) =>
      ["aria-label", "aria-selected", "aria-checked", "aria-disabled", "aria-pressed"]
        .map((key) => attributes.getNamedItem(key)?.value)
        .join(),
    );
    found.push(name, document.body.textContent, ...controls);
    cleanup();
  }

  const game = world.sport.find(1, "live");
  // Fixes the prices so that the button can be found by name: the draw's 3.4 is shown as "3.40".
  game.setPrices("P1XP2", 2, 3.4, 4);
  await visit("GamePage", { gameId: game.item.id }, async () => {
    fireEvent.click(screen.getAllByRole("button", { name: "Draw 3.40" })[0]!);
    await pass();
  });
  await visit("ExpandedCouponPage", undefined, async () => {
    fireEvent.change(screen.getByLabelText(/^Stake: Draw/), { target: { value: "10" } });
    await pass();
    fireEvent.click(screen.getByRole("button", { name: /^Place bet/ }));
    await pass();
    // The backend accepts a live bet only after a delay.
    world.advance(10_000);
    await pass();
  });
  for (const [name, pageArguments] of pages) await visit(name, pageArguments);

  app.leave();
  resetValues();
  return found;
}

afterEach(() => vi.unstubAllGlobals());

// In ms: the test renders all pages twice.
const timeout = 180_000;

test("booleans sent as 0 and 1, and ids as texts, make the same app", { timeout }, async () => {
  const startsAt = Date.now();
  const usual = await play(new World({ startsAt }));
  // Makes sure that the first run got as far as showing real data, as two equally blank runs would
  // also match.
  expect(usual.join()).toContain("240.50");
  // The first run moved the fake clock on. Set back, it shows the second run the same times.
  vi.setSystemTime(startsAt);
  const world = new World({ startsAt });
  for (const path of [undefined, "/"]) world.faults.add({ kind: "loose", path });
  // Compares entry by entry, so a message sent in another order fails as well.
  expect(await play(world)).toEqual(usual);
});
