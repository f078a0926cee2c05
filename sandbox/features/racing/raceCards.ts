import type { JsonMap } from "../../../src/core/backend/protocol";
import { Random } from "../../Random";
import { Refusal } from "../../Refusal";
import { people } from "../../sport/data/meetings";
import type { Race } from "../../sport/Race";
import type { World } from "../../World";
import { drawSilk } from "./drawSilk";

type Runner = Race["runners"][number];

/** The racing feed: a card for each race, with the colours of its jockeys. */
export function raceCards(world: World) {
  world.route("GET", "/rc/:game.json", ({ segments, host }) => {
    const race = [...world.sport.racecourse.races].find(
      ({ item }) => `${item.id}` === segments.game,
    );
    if (race?.kind !== "horses" && race?.kind !== "greyhounds") {
      throw new Refusal(404, { message: "Not found" });
    }
    return describeRace(race, host);
  });

  world.route("GET", "/silks/:number", ({ segments }) => drawSilk(Number(segments.number)));
}

function describeRace({ item, kind, runners }: Race, host: string): JsonMap {
  const random = new Random(item.id);
  const furlongs = Math.floor(random.between(5, 24));
  const miles = [`${Math.floor(furlongs / 8)}m`, `${furlongs % 8}f`].filter((part) => +part[0]!);
  const first = Math.floor(random.between(4, 30)) * 1000;
  return {
    id: item.id,
    title: item.fields.team1_name,
    country: item.parent?.parent?.fields.name,
    venue: item.parent?.fields.name,
    distanceText: kind === "horses" ? miles.join(" ") : `${random.pick([270, 480, 660])}m`,
    going: "Good",
    numOfRunners: runners.length,
    prizes: [1, 0.4, 0.2].map((part, index) => ({ position: index + 1, amount: first * part })),
    selections: runners.map((runner) => describeRunner(runner, kind === "horses", host)),
  };
}

function describeRunner({ event, number }: Runner, isHorse: boolean, host: string): JsonMap {
  const random = new Random(event.id);
  const whole = (low: number, high: number) => Math.floor(random.between(low, high + 1));
  const form = Array.from({ length: whole(2, 6) }, () => random.pick([..."1123345678P"])).join("");
  const jockey = {
    id: event.id,
    name: random.pick(people.slice(0, 6)),
    coloursFilename: `http://${host}/silks/${event.id}`,
    allowancePounds: random.pick([0, 0, 0, 3, 5, 7]),
  };
  return {
    id: event.id,
    runnerId: `${event.id}`,
    // The feed has its own way with names.
    name: String(event.fields.name).toUpperCase(),
    runnerNum: number,
    drawn: number,
    age: isHorse ? whole(3, 9) : whole(2, 4),
    lastRunDays: whole(5, 120),
    formFigures: `${form.slice(0, 1)}-${form.slice(1)}`,
    startingPrice: 0.5,
    weightStones: isHorse ? whole(8, 11) : 0,
    weightPounds: isHorse ? whole(0, 13) : 0,
    raceHistoryStat: [{ type: "CD" }, { type: "D" }, { type: "BF" }].filter(
      () => isHorse && random.next() < 0.25,
    ),
    jockeyInfo: isHorse ? jockey : null,
    trainerInfo: { id: event.id, name: random.pick(people.slice(6)) },
  };
}
