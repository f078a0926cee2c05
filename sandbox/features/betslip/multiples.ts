import type { JsonObject } from "../../../src/core/backend/protocol";
import { lazy } from "../../lazy";
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import { listOf } from "./listOf";
import { refuse } from "./refuse";

const names = ["The big evening", "Safe and sound", "Long shots"];

/** Number of outcomes in each multiple. */
const sizes = [3, 2, 4];

/** Bonus for each multiple, in percent of its whole payout. */
export const bonusPercents: Readonly<Record<string, number>> = {
  "day-1": 5,
  "day-2": 10,
  "day-3": 15,
};

const day = 24 * 3600;

/**
 * The multiples of the day: outcomes of coming games, combined by the bookmaker, with a bonus. Returns a
 * check for orders: it throws if one names such a multiple, but has other outcomes.
 */
export function multiples(world: World) {
  const ofTheDay = lazy(() => {
    const games = [...world.sport.games].filter((game) => !game.isLive && !game.isOver);
    return names.map((Name, index): JsonObject => {
      const id = `day-${index + 1}`;
      const start = sizes.slice(0, index).reduce((sum, size) => sum + size, 0);
      return {
        Id: id,
        Order: names.length - index,
        DudType: 2,
        Name,
        BonusPercent: bonusPercents[id],
        BonusType: 1,
        ExpiresAt: new Date((world.clock.seconds + day) * 1000).toISOString(),
        Selections: games.slice(start, start + (sizes[index] ?? 0)).map(({ item }) => {
          const [market] = item.children.values();
          const [event] = market?.children.values() ?? [];
          return {
            MatchId: item.id,
            SelectionId: event?.id,
            SportId: item.parent?.parent?.parent?.id,
            MarketId: market?.id,
          };
        }),
      };
    });
  });

  world.command("get_predefined_multiples", () => ({ details: ofTheDay() }));

  return ({ PredefinedMultipleId: id, Events: events }: JsonObject) => {
    if (id === undefined) return;
    const meant = ofTheDay().find((multiple) => multiple.Id === id);
    const ids = (list: JsonObject[string]) =>
      listOf(list).map((one) => (isJsonObject(one) ? one.SelectionId : undefined));
    if (!meant || ids(meant.Selections).join() !== ids(events).join())
      throw refuse("ObjectNotFound");
  };
}
