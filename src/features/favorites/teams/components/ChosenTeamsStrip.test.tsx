/*
 * Checks that two quick taps on a chosen team's row remove the team once. Two teams are added to
 * the controller, the strip is rendered with it, and the row is tapped twice before any timer
 * runs. Only the other team may be left.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { FavoriteTeamsController } from "@/features/stars/teams/FavoriteTeamsController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { ChosenTeamsStrip } from "./ChosenTeamsStrip";

test("a second tap on a row that closes doesn't bring its team back", () => {
  const backend = new FakeBackend();
  const teams = new FavoriteTeamsController(backend, new FakePlayer());
  teams.load();
  backend.answer("SPORT_FAVORITE_TEAMS");
  // The index serves as the id, so Ada is 0 and Bo is 1.
  const [ada, bo] = ["Ada", "Bo"].map((name, id) => ({ id, name, sportId: 1, sportName: "" }));
  teams.toggleTeam(ada!);
  teams.toggleTeam(bo!);
  renderWith([teams], <ChosenTeamsStrip />);
  const row = screen.getByRole("button", { name: /Ada/ });
  fireEvent.click(row);
  fireEvent.click(row);
  // Inside act, so that state changes made by the timers are rendered before the check.
  act(() => vi.runAllTimers());
  expect(teams.editedTeams).toEqual([bo]);
  teams.dispose();
});
