import { leagues } from "../football/leagues";
import { type Ground, Match, type Team } from "../football/Match";
import { type Item, ItemStore } from "../ItemStore";
import type { World } from "../World";

const levels = ["sport", "region", "competition", "game", "market", "event"];
const minute = 60_000;

/** Kick-offs of the first games in minutes from the start; the past ones are being played. */
const firstKickOffs = [-5, 4, -28, 90, -43, 30, -66, 24 * 60, -84, 3 * 60, -102, 48 * 60];

/** The betting source: football that is played, ends and goes on with the next game. */
export function sport(world: World) {
  const store = new ItemStore(levels, "game");
  let lastId = 100;
  const nextId = () => ++lastId;
  const ground: Ground = { clock: world.clock, random: world.random("sport"), store, nextId };
  world.source("betting", () => store);

  const football = store.add({ id: 1, name: "Football", alias: "Soccer", order: 1, type: 0 });
  const regions = new Map<string, Item>();
  const competitions = leagues.map((league, index) => {
    const { region: name, alias } = league;
    const order = regions.size + 1;
    const region = regions.get(name) ?? store.add({ id: nextId(), name, alias, order }, football);
    regions.set(name, region);
    const competition = store.add(
      { id: nextId(), name: league.name, order: index + 1, favorite: true, favorite_order: index },
      region,
    );
    return { competition, idle: league.teams.map((team): Team => ({ id: nextId(), name: team })) };
  });

  const matches = new Set<Match>();

  function announce({ competition, idle }: (typeof competitions)[number], kickOff: number) {
    const draw = () => idle.splice(idle.indexOf(ground.random.pick(idle)), 1)[0]!;
    const match: Match = new Match(ground, competition, [draw(), draw()], kickOff, () => {
      matches.delete(match);
      idle.push(...match.teams);
      const soon = world.clock.now + 10 * minute;
      const isQuiet = [...matches].filter((one) => one.kickOff < soon).length < 6;
      const wait = isQuiet ? ground.random.between(1, 10) : ground.random.between(120, 1440);
      announce({ competition, idle }, world.clock.now + Math.round(wait) * minute);
    });
    matches.add(match);
  }

  for (const [index, kickOff] of firstKickOffs.entries()) {
    announce(competitions[index % competitions.length]!, world.clock.now + kickOff * minute);
  }
}
