import type { JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import type { Bet, Outcome } from "./Bet";
import { listOf } from "./listOf";

/** Goals that a side shoots on average. */
const usual = { home: 1.5, away: 1.2 };

const maxGoals = 9;

/** Every final score with its chance, as if the sides didn't mind each other. */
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

/** What wins at which score, for the markets that go together. */
const wins: Readonly<Record<string, (home: number, away: number, base: number) => boolean>> = {
  P1: (home, away) => home > away,
  X: (home, away) => home === away,
  P2: (home, away) => home < away,
  Over: (home, away, base) => home + away > base,
  Under: (home, away, base) => home + away < base,
  Yes: (home, away) => Math.min(home, away) > 0,
  No: (home, away) => Math.min(home, away) === 0,
};

/** Whether the bet builder knows the market: those of the whole game, and not all of them. */
export const isBuildable = ({ market: { fields } }: Pick<Outcome, "market">): boolean =>
  fields.available_for_betbuilder === true && fields.sequence === undefined;

/**
 * What outcomes of one game pay together, 0 if they can't all win. A home win and many goals go
 * together more often than by chance, so they pay less than one price times the other.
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

/** The games of which an order holds several outcomes at one price. */
export const findBuiltGames = ({ Events: events }: JsonObject): ReadonlySet<number> =>
  new Set(
    listOf(events).flatMap((event) => {
      const id = isJsonObject(event) ? event.DudBuilderMatchId : undefined;
      return typeof id === "number" ? [id] : [];
    }),
  );

/** Of each outcome, and one of all that are combined in one game. */
export function listPrices({ order, outcomes }: Bet): readonly number[] {
  const built = findBuiltGames(order);
  return [
    ...outcomes.filter(({ game }) => !built.has(game.id)).map(({ price }) => price),
    ...[...built].map((id) => priceTogether(outcomes.filter(({ game }) => game.id === id))),
  ];
}
