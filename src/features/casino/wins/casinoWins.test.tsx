/*
 * Tests the wins from the controller's commands to the cards on screen, with a fake backend and a
 * fake source of pictures. The tests answer or refuse a command by its rid, let pending promises
 * finish with settle, and then look at the list or the rendered text.
 */
import { act, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { CmsClient } from "@/core/content/CmsClient";
import type { HttpQuery } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { navigationValues } from "@/core/navigation/navigationValues";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { FakeBackend } from "~tests/FakeBackend";
import { renderWith } from "~tests/renderWith";
import { CasinoWinsController } from "./CasinoWinsController";
import { LastWinsCard } from "./components/LastWinsCard";
import { WinsCarousel } from "./components/WinsCarousel";

const last = "CASINO_GET_PARTNER_LAST_WINS";
const big = "CASINO_GET_PARTNER_LAST_BIG_WINS";

let backend: FakeBackend;
let wins: CasinoWinsController;
let fetchCmsJson: (url: string, query: HttpQuery) => Promise<unknown>;

/**
 * Moving the timers by 0 lets waiting promises run, such as the fetch of pictures, and act applies
 * the renders they cause.
 */
const settle = () => act(() => vi.advanceTimersByTimeAsync(0));
/**
 * Loads one win in game 5 for each amount, and returns the list as it stands afterwards.
 */
async function take(...amounts: readonly number[]) {
  wins.loadLastWins();
  backend.answer(last, { details: amounts.map((WinAmount) => ({ GameId: 5, WinAmount })) });
  await settle();
  return wins.lastWins.wins;
}
const asked = () => backend.takeSent().map(({ rid }) => rid);

beforeEach(() => {
  backend = new FakeBackend();
  fetchCmsJson = async () => [{ id: 900, externalId: 5, src: { icon: "https://media.test/5" } }];
  // The function is looked up at each call, so a test can replace fetchCmsJson after the
  // controller was built.
  const cms = { fetchCmsJson: (url: string, query: HttpQuery) => fetchCmsJson(url, query) };
  wins = new CasinoWinsController(backend, cms as unknown as CmsClient);
  wins.start();
});
// The navigation values outlive a test, and a controller left undisposed would go on following
// them.
afterEach(() => wins.dispose());

test("wins load when they become visible, and after a reconnect while they are", async () => {
  // Nobody watches yet, so a reconnect sends nothing.
  backend.reconnect();
  expect(asked()).toEqual([]);
  const dispose = wins.watch();
  expect(asked()).toEqual([last, big]);
  backend.reconnect();
  expect(asked()).toEqual([last, big]);

  // The second win has no amount and the third isn't an object, so just the first is left.
  backend.answer(last, { details: [{ GameId: 5, WinAmount: 3 }, { GameId: 6 }, null] });
  await settle();
  const [win, ...others] = wins.lastWins.wins;
  expect([win?.picture?.image, others]).toEqual(["https://media.test/5", []]);
  dispose();
  // Starts a load and stops watching at once. The refusal that follows changes the status, but the
  // win from before stays.
  wins.watch()();
  backend.refuse(last);
  await settle();
  expect([wins.lastWins.status, wins.lastWins.wins]).toEqual(["error", [win]]);
});

test("unchanged wins stay the same objects, and don't re-render", async () => {
  const first = await take(3, 4);
  // The list itself is the same object, not just its items.
  expect(await take(3, 4)).toBe(first);
  // The win of 3 moves from first to second place and is still the same object, so wins are
  // matched by content and not by position.
  const next = await take(9, 3);
  expect(next.map((win) => win === first[0])).toEqual([false, true]);
});

test("ignores a late answer for the former period", async () => {
  const dispose = wins.watch();
  // Keeps the fetch of pictures open, so the answer for the day has arrived but isn't shown when
  // the period changes.
  let answerLate = (_: unknown) => {};
  fetchCmsJson = () => new Promise((resolve) => (answerLate = resolve));
  backend.answer(big, { details: [{ GameId: 5, WinAmount: 1 }] });
  backend.takeSent();
  // Index 2 is the month, which is requested as 30 days.
  navigationValues.setValue("lastBigWinPeriodIndex", { index: 2 });
  expect(backend.takeSent()).toMatchObject([{ rid: big, params: { period_type: 30 } }]);
  // The pictures for the former period come now. The list must stay empty and loading, as the
  // month has no answer yet.
  answerLate([]);
  await settle();
  expect([wins.bigWins.status, wins.bigWins.wins]).toEqual(["loading", []]);

  // When the fetch of pictures fails, the wins must appear all the same.
  fetchCmsJson = () => Promise.reject(new HttpError("offline"));
  backend.answer(big, { details: [{ GameId: 6, WinAmount: 30 }] });
  await settle();
  expect(wins.bigWins.wins.map(({ gameId }) => gameId)).toEqual(["6"]);
  dispose();
});

test("a win bears the sign of its own currency, or none", async () => {
  setCurrentCurrency("EUR");
  const dispose = wins.watch();
  backend.answer(last, {
    details: [
      { GameId: 5, WinAmount: 12.5, CurrencyId: "USD" },
      { GameId: 5, WinAmount: 1200, CurrencyId: "GBP" },
      { GameId: 5, WinAmount: 7 },
    ],
  });
  await settle();
  renderWith(
    [],
    wins.lastWins.wins.map((win) => <LastWinsCard key={String(win.winAmount)} win={win} />),
  );
  // getByText throws if nothing matches, so the search is the check. It compares the whole text,
  // so "7" passes only without a sign.
  for (const amount of ["12.50 $", "1 200 £", "7"]) screen.getByText(amount);
  dispose();
});

test("wins that are alike all go when others come", async () => {
  renderWith([], <WinsCarousel list={wins.lastWins} onRetry={vi.fn()} />);
  // Three equal wins are the hard case: React can leave old elements behind when keys repeat.
  await take(10, 10, 10);
  await take(7, 8);
  expect(screen.queryByText("10")).toBeNull();
});
