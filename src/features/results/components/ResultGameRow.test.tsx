/*
 * Renders a parsed game for a guest, on a site that hides the scores of its competition, and
 * checks that neither the final score nor the part scores appear.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { parseResultGames } from "../parseResultGames";
import { ResultGameRow } from "./ResultGameRow";

test("a score that the site keeps from guests isn't among the results either", () => {
  const hidden_score_competitions = { enabled: true, competitions: [5] };
  setSiteConfigJson({ betting_options: { hidden_score_competitions } });
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  // The session isn't started and nobody logs in, so the row is rendered for a guest.
  const session = new UserSessionController(backend, preferences, secureStore);
  const teams = { team1_name: "Kites", team2_name: "Owls" };
  const game = { game_id: "7", competition_id: 5, sport_id: "1", scores: "3:1 (2:0)", ...teams };
  const [region] = parseResultGames({ data: { games: { game: [game] } } } as never);
  renderWith([session], <ResultGameRow game={region!.competitions[0]!.games[0]!} />);
  expect(screen.getAllByText("-")).toHaveLength(2);
  // Looks for a digit of the final score and for the part score. The game has no date, so no date
  // can add a 3 of its own.
  expect(screen.queryByText(/3|2:0/)).toBeNull();
});
