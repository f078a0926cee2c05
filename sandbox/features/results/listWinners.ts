/*
 * Works out what won by offering the markets of a game that hasn't begun and settling them by the
 * play that is given. The offers are made anew on each call from the sport's rules and the teams'
 * strengths, so nothing has to be kept from before the game.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { Random } from "../../Random";
import { Lines } from "../../sport/markets/Lines";
import { MarketBook } from "../../sport/markets/MarketBook";
import type { Outcome } from "../../sport/markets/marketTypes";
import type { Offer } from "../../sport/markets/OfferList";
import { offerMarkets } from "../../sport/markets/offerMarkets";
import { settleOutcome } from "../../sport/markets/settleOutcome";
import { finalScore } from "../../sport/play/finalScore";
import { startPlay } from "../../sport/play/startPlay";
import type { PlayedGame } from "./PlayedGame";

/** The winning outcomes of all markets that were offered before the game, one row each. */
export function listWinners({ sport, teams, play }: PlayedGame): JsonObject[] {
  const { rules } = sport;
  const lead = teams[0].strength - teams[1].strength;
  const before = startPlay(rules, lead, new Random(1));
  const book = new MarketBook(rules.score, rules.period);
  const offers = offerMarkets(rules, before, { home: 1, away: 1 }, book, new Lines());
  // Puts the team's name in place of "Team 1" or "W2" at the start of a text and keeps the rest.
  // Because of `\b`, "W12" isn't taken for team 1.
  const name = (text: string) =>
    text.replace(/^(?:Team |W)([12])\b/, (_, number) => teams[Number(number) - 1]!.name);
  const place = ({ kind }: Offer) => Number(kind.fields.order);
  const sorted = [...offers].sort((a, b) => place(a) - place(b));
  return sorted.flatMap(({ kind }) => {
    // Settled by the score of the market's own scope. A market with several winning outcomes gives
    // several rows, and one without any gives none.
    const score = finalScore(play, kind.scope, rules);
    return kind.outcomes
      .filter((outcome) => settleOutcome(outcome, score) === "won")
      .map(({ fields }) => ({
        line_name: name(String(kind.fields.name)),
        events: { event_name: [name(String(fields.name)) + writeBase(fields, kind.fields.type)] },
      }));
  });
}

/** The total or handicap in brackets: "(2.5)", a handicap with its sign. */
function writeBase({ base }: Outcome["fields"], type: unknown): string {
  // A base of 1.5 gives "(+1.5)" for a handicap and "(1.5)" otherwise. Negative numbers bring
  // their own sign, and 0 gets none.
  if (typeof base !== "number") return "";
  const isHandicap = String(type).includes("Handicap");
  return ` (${isHandicap && base > 0 ? "+" : ""}${base})`;
}
