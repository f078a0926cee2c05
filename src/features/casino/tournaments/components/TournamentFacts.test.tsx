/*
 * Checks that the player count appears exactly once, whether the translated text has a slot for it
 * or not.
 */
import { expect, test } from "vitest";
import { setTexts } from "@/core/localization/translate";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { parseTournament } from "../Tournament";
import type { TournamentRepository } from "../TournamentRepository";
import { TournamentsController } from "../TournamentsController";
import { TournamentFacts } from "./TournamentFacts";

test.each([["Players"], ["Players {players}"]])(
  "with the text %j, the number is there once",
  (text) => {
    setTexts({ TOURNAMENTS: { TOURNAMENT_DETAILS: { PLAYERS: text } } });
    // Neither started nor watched, so it loads nothing and an empty repository will do. The
    // component only asks it who has joined.
    const all = new TournamentsController(
      new FakeBackend(),
      new FakePlayer(),
      {} as TournamentRepository,
    );
    const tournament = parseTournament({ Id: 2, Name: "Cup", JoinedPlayersCount: 57 }, "casino");
    const view = renderWith([all], <TournamentFacts tournament={tournament} />);
    // Allows a space before the number, and the lookahead rejects a second 57 after it.
    expect(view.container.textContent).toMatch(/Players ?57(?!.*57)/);
    all.dispose();
  },
);
