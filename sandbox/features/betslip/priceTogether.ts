import type { JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import type { Bet, Outcome } from "./Bet";
import { listOf } from "./listOf";

/** Average number of goals for each side. */
const usual = { home: 1.5, away: 1.2 };

const maxGoals = 9;

/** Every final score with its probability, as if both sides scored independently. */
const scores = Array.from({ length: maxGoals + 1 }, (_, home) =>
  Array.from({ length: maxGoals + 1 }, (_, away) => ({
    home,
    away,
    chance: poisson(usual.home, home) * poisson(usual.away, away),
  })),
).flat();

function poisson(mean: number, count: number): number {
  let chance = Math.exp(-mean);
  for (let goal = 1; goal <= count; goal++) chance *= mean / goal;
  return chance;
}

/** Whether an outcome wins at a score, by its type. Only for markets that can be combined. */
const wins: Readonly<Record<string, (home: number, away: number, base: number) => boolean>> = {
  P1: (home, away) => home > away,
  X: (home, away) => home === away,
  P2: (home, away) => home < away,
  Over: (home, away, base) => home + away > base,
  Under: (home, away, base) => home + away < base,
  Yes: (home, away) => Math.min(home, away) > 0,
  No: (home, away) => Math.min(home, away) === 0,
};

/** Whether the market can be combined: some of those for the whole game can. */
export const isBuildable = ({ market: { fields } }: Pick<Outcome, "market">): boolean =>
  fields.available_for_betbuilder === true && fields.sequence === undefined;

/**
 * The price for several outcomes of one game together, 0 if they can't all win. They depend on each
 * other: a home win and many goals go together more often than by chance, so the price is lower than the
 * product of both.
 */
export function priceTogether(outcomes: readonly Outcome[]): number {
  const chanceOf = (some: readonly Outcome[]) =>
    scores
      .filter(({ home, away }) => some.every((outcome) => isWon(outcome, home, away)))
      .reduce((sum, { chance }) => sum + chance, 0);
  const together = chanceOf(outcomes);
  if (together === 0) return 0;
  const odds = outcomes.reduce(
    (odds, outcome) => odds * outcome.price * chanceOf([outcome]),
    1 / together,
  );
  return Math.floor(odds * 100) / 100;
}

const isWon = ({ event: { fields } }: Outcome, home: number, away: number): boolean =>
  wins[String(fields.type)]?.(home, away, Number(fields.base ?? 0)) ?? false;

/** Ids of games from which the order combines several outcomes at one price. */
export const findBuiltGames = ({ Events: events }: JsonObject): ReadonlySet<number> =>
  new Set(
    listOf(events).flatMap((event) => {
      const id = isJsonObject(event) ? event.DudBuilderMatchId : undefined;
      return typeof id === "number" ? [id] : [];
    }),
  );

/** The price of each single outcome, and one for each game with combined outcomes. */
export function listPrices({ order, outcomes }: Bet): readonly number[] {
  const built = findBuiltGames(order);
  return [
    ...outcomes.filter(({ game }) => !built.has(game.id)).map(({ price }) => price),
    ...[...built].map((id) => priceTogether(outcomes.filter(({ game }) => game.id === id))),
  ];
}
