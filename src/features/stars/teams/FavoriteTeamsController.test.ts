/*
 * Checks how the followed teams are loaded, edited and saved when answers are refused, late or
 * lost. Each test starts with a player whose profile has loaded, so a request for the stored teams
 * is already waiting for `load` to answer it. `state` gives the saved ids first and the edited ids
 * second, which shows whether a change is still unsaved.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { FavoriteTeamsController } from "./FavoriteTeamsController";

let backend: FakeBackend;
let player: FakePlayer;
let teams: FavoriteTeamsController;

beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
  teams = new FavoriteTeamsController(backend, player);
  teams.start();
  player.load();
});
// The alert queue is shared between tests, so an alert left open would be counted by a later one.
afterEach(() => {
  teams.dispose();
  for (const alert of alertQueue.alerts) alertQueue.close(alert);
});

const team = (id: number) => ({ id, name: `Team ${id}`, sportId: 1, sportName: "Football" });
const stored = (...ids: number[]): JsonObject =>
  Object.fromEntries(
    ids.map((id) => [
      id,
      { SportName: "Football", SportId: 1, TeamId: id, TeamName: `Team ${id}` },
    ]),
  );
const load = (...ids: number[]) => {
  // Without ids the answer has no entry at all, as for a player who has never stored teams. That
  // still counts as loaded.
  const data = ids.length > 0 ? { sportFavoriteTeams: { _id: "d1", configs: stored(...ids) } } : {};
  backend.answer("SPORT_FAVORITE_TEAMS", { details: { data } });
  backend.takeSent();
};
const idsOf = (list: readonly { readonly id: number }[]) => list.map(({ id }) => id);
const state = () => [idsOf(teams.savedTeams), idsOf(teams.editedTeams)];

test("nothing is saved over teams that didn't load", () => {
  backend.refuse("SPORT_FAVORITE_TEAMS");
  backend.takeSent();
  // Ignored, as the stored teams aren't known yet, so the save below has nothing to send.
  teams.toggleTeam(team(1));
  teams.save();
  expect([teams.status, backend.takeSent()]).toEqual(["error", []]);
  teams.load();
  load(5);
  expect(state()).toEqual([[5], [5]]);
});

test("what was sent is saved; what changed meanwhile isn't", () => {
  load(5);
  teams.toggleTeam(team(1));
  teams.save();
  expect(backend.takeSent()[0]?.params?.configs).toEqual(stored(1, 5));
  teams.toggleTeam(team(2));
  backend.answer("SAVE_FAVORITE_TEAMS");
  expect([...state(), teams.isChanged]).toEqual([[5, 1], [5, 1, 2], true]);
  teams.reset();
  expect(teams.isChanged).toBe(false);

  // Team 2 is sent, then removed before the answer. The edit equals the old saved teams, [5, 1],
  // but has to survive, as the answer makes [5, 1, 2] the saved ones.
  teams.toggleTeam(team(2));
  teams.save();
  teams.toggleTeam(team(2));
  backend.answer("SAVE_FAVORITE_TEAMS");
  expect([...state(), teams.isChanged]).toEqual([[5, 1, 2], [5, 1], true]);
});

test("a list loaded before a save doesn't undo it", () => {
  load(5);
  // Starts a second load before the save. Its list has only team 5 and mustn't replace [5, 1].
  player.load();
  teams.toggleTeam(team(1));
  teams.save();
  backend.answer("SAVE_FAVORITE_TEAMS");
  load(5);
  expect(state()).toEqual([
    [5, 1],
    [5, 1],
  ]);
});

test("a refusal undoes the change and says so; without an answer, the stored teams are reloaded", () => {
  load(5);
  teams.toggleTeam(team(1));
  teams.save();
  backend.refuse("SAVE_FAVORITE_TEAMS");
  expect([...state(), alertQueue.alerts.length]).toEqual([[5], [5], 1]);

  teams.toggleTeam(team(1));
  teams.save();
  // After this time the save counts as lost. It may have been stored all the same, so the
  // controller loads again, and here the backend did have team 1.
  vi.advanceTimersByTime(31_000);
  load(1, 5);
  expect(state()).toEqual([
    [1, 5],
    [1, 5],
  ]);
});

test("without teams the stored list goes, and can come again", () => {
  load(5);
  teams.toggleTeam(team(5));
  teams.save();
  // No team is left and the stored id is known, so the entry is deleted by that id.
  expect(backend.takeSent()[0]?.params).toEqual({ _id: "d1" });
  backend.answer("DELETE_FAVORITE_TEAMS");
  teams.toggleTeam(team(3));
  teams.save();
  backend.answer("SAVE_FAVORITE_TEAMS");
  backend.takeSent();
  teams.toggleTeam(team(3));
  teams.save();
  // The deletion cleared the id and the save after it brought no new one, so an empty list is
  // saved instead of a deletion.
  expect(backend.takeSent()[0]?.params?.configs).toEqual({});
});

test("ten teams are the most", () => {
  load();
  for (let id = 1; id <= 11; id++) teams.toggleTeam(team(id));
  expect(idsOf(teams.editedTeams)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
});

test("the next player inherits nothing, not even by a late answer", () => {
  load(5);
  teams.toggleTeam(team(1));
  teams.save();
  // The logout drops the pending save, so the answer below changes nothing.
  player.forget();
  backend.answer("SAVE_FAVORITE_TEAMS");
  expect([...state(), teams.isSaving]).toEqual([[], [], false]);
  player.load();
  expect(teams.isKnown).toBe(false);
  load(2);
  expect(state()).toEqual([[2], [2]]);
});
