/*
 * Runs `GamesBySport` on a real subscription whose backend is a fake, so each test plays the
 * server: it answers or refuses the request, then pushes changes. What the player would see is
 * checked after each step. The subscription is opened before rendering, so every test starts with
 * a request that is still unanswered. Buttons and messages are found by their text keys.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { GameListSubscription } from "@/core/sport/GameListSubscription";

import { FakeBackend } from "~tests/FakeBackend";
import { gameCardControllers } from "~tests/gameCardControllers";
import { mockLayout } from "~tests/mockLayout";
import { renderWith } from "~tests/renderWith";
import { GamesBySport } from "./GamesBySport";

let backend: FakeBackend;
let list: GameListSubscription;

/**
 * The game's id also serves as the id of its market and event, so a test can address a price by
 * one number.
 */
const gameOf = (id: number, team: string, price: number): JsonObject => ({
  id,
  team1_name: team,
  market: { [id]: { id, display_key: "WINNER", event: { [id]: { id, name: "1", price } } } },
});

/** A game of each sport. */
const treeOf = (games: Record<number, JsonObject | null>): JsonObject => ({
  sport: Object.fromEntries(
    Object.entries(games).map(([id, game]) => {
      // Region and competition have the same ids under each sport, and the game takes its sport's
      // id: key 4 gives game 4 in sport 4.
      const competition = { 3: { id: 3, game: { [id]: game } } };
      return [id, { id: Number(id), order: Number(id), region: { 2: { id: 2, competition } } }];
    }),
  ),
});

beforeEach(() => {
  mockLayout();
  backend = new FakeBackend();
  list = new GameListSubscription(backend);
  list.open(() => ({ command: "get", rid: "GAMES" }));
  renderWith(gameCardControllers(backend), <GamesBySport list={list} source="search_sport" />);
});

afterEach(() => {
  list.dispose();
  vi.restoreAllMocks();
});

/**
 * The answer names the subscription "7", under which `push` sends later changes. `act` lets the
 * re-render finish before the next check.
 */
const answer = (data: JsonObject) => act(() => backend.answer("GAMES", { subid: "7", data }));
const push = (data: JsonObject) => act(() => backend.push("7", data));
const isLocked = () => screen.queryByRole("button", { name: "ODDS.LOCKED" }) !== null;

test("a list that failed to load can be retried, and may be empty", () => {
  act(() => backend.refuse("GAMES"));
  fireEvent.click(screen.getByRole("button", { name: "LOADING.TRY_AGAIN" }));
  answer({});
  screen.getByText("SPORT.EMPTY_LIST_GAME.TITLE");
  push(treeOf({ 1: gameOf(1, "Kites", 2) }));
  screen.getByText("Kites");
});

test("a sport that comes before the shown one doesn't take its place", () => {
  // Sport 4 is alone at first and becomes the selected tab. Sport 1 then sorts before it, but the
  // page must stay on sport 4.
  answer(treeOf({ 4: gameOf(4, "Vera Lund", 3) }));
  push(treeOf({ 1: gameOf(1, "Kites", 2) }));
  expect(screen.getAllByRole("tab")).toHaveLength(2);
  screen.getByText("Vera Lund");
  expect(screen.queryByText("Kites")).toBeNull();
});

test("each sport has its tab; if a reload fails, the games stay, with their prices locked", () => {
  answer(treeOf({ 1: gameOf(1, "Kites", 2), 4: gameOf(4, "Vera Lund", 3) }));
  screen.getByText("2.00");
  // Only the price is sent, and it is merged into the known game: 2.00 becomes 2.50.
  push(treeOf({ 1: { market: { 1: { event: { 1: { price: 2.5 } } } } } }));
  screen.getByText("2.50");
  fireEvent.click(screen.getAllByRole("tab")[1]!);
  // The page changes one tick after its tab.
  act(() => vi.advanceTimersByTime(1));
  screen.getByText("Vera Lund");

  // Waiting for a reload doesn't lock the prices yet; only its refusal does.
  act(() => list.refresh());
  expect(isLocked()).toBe(false);
  act(() => backend.refuse("GAMES"));
  expect(isLocked()).toBe(true);
  fireEvent.click(screen.getAllByRole("button", { name: "LOADING.TRY_AGAIN" })[0]!);
  // A full answer replaces the games instead of merging with them, so Kites, which it lacks, must
  // vanish.
  answer(treeOf({ 4: gameOf(4, "Vera Lund", 3) }));
  expect(isLocked()).toBe(false);
  screen.getByText("3.00");
  expect(screen.queryByText("Kites")).toBeNull();
});
