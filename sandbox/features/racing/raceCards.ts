/*
 * Serves race cards as JSON and the jockeys' colours as SVG. A card isn't stored: each request
 * finds the race and works out its details with one generator made from the race's id and one for
 * each runner, made from the runner's id. The values therefore depend on the order of the draws,
 * and a new draw in the middle shifts those after it. A card links to its pictures by runner id,
 * which the second route draws.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { Random } from "../../Random";
import { Refusal } from "../../Refusal";
import { people } from "../../sport/data/meetings";
import type { Race } from "../../sport/Race";
import type { World } from "../../World";

type Runner = Race["runners"][number];

/** The racing feed: a race card with its runners, and pictures of the jockeys' colours. */
export function raceCards(world: World) {
  world.route("GET", "/rc/:game.json", ({ segments, host }) => {
    // The id in the path is text, so the race's id is turned into text as well.
    const race = [...world.sport.racecourse.races].find(
      ({ item }) => `${item.id}` === segments.game,
    );
    // Also catches a race that wasn't found, since its kind is then undefined.
    if (race?.kind !== "horses" && race?.kind !== "greyhounds") {
      throw new Refusal(404, { message: "Not found" });
    }
    return describeRace(race, host);
  });

  world.route("GET", "/silks/:number", ({ segments }) => drawSilk(Number(segments.number)));
}

function describeRace({ item, kind, runners }: Race, host: string): JsonObject {
  const random = new Random(item.id);
  const furlongs = Math.floor(random.between(5, 24));
  // Eight furlongs are a mile, and a part that is zero is dropped: 13 gives "1m 5f", 16 gives
  // "2m", 7 gives "7f". Looking at the first character is enough because both numbers have a
  // single digit.
  const miles = [`${Math.floor(furlongs / 8)}m`, `${furlongs % 8}f`].filter((part) => +part[0]!);
  // The first prize is in whole thousands; the others are shares of it, so 10000 leads to 4000 and
  // 2000.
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

function describeRunner({ event, number }: Runner, isHorse: boolean, host: string): JsonObject {
  const random = new Random(event.id);
  // The added one makes `high` itself a possible result after rounding down.
  const whole = (low: number, high: number) => Math.floor(random.between(low, high + 1));
  // The 1 stands twice in the text, which makes it likelier than the others. Below, a dash follows
  // the first character: "1P34" becomes "1-P34".
  const form = Array.from({ length: whole(2, 6) }, () => random.pick([..."1123345678P"])).join("");
  // Made for greyhounds too, though their cards leave it out. Jockeys' names come from the first
  // six people, trainers' from the rest.
  const jockey = {
    id: event.id,
    name: random.pick(people.slice(0, 6)),
    coloursFilename: `http://${host}/silks/${event.id}`,
    allowancePounds: random.pick([0, 0, 0, 3, 5, 7]),
  };
  return {
    id: event.id,
    runnerId: `${event.id}`,
    // The feed writes names in capitals.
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

/**
 * The first colour is for the jacket, the second for the cap and the pattern.
 */
const colors = [
  ["#2B5FB8", "#F1C84B"],
  ["#7A4BB0", "#F0A03C"],
  ["#B0303A", "#F4F1E4"],
  ["#5FB3D9", "#1D4E6B"],
  ["#3E8E62", "#F1C84B"],
  ["#E8643C", "#27323F"],
  ["#F1C84B", "#20252D"],
  ["#9DB3D9", "#B0303A"],
] as const;

const patterns = [
  "M12 10l3 4-3 4-3-4z",
  "M8 10l8 9v3h-1L8 13z",
  "M10.5 9h3v13h-3z",
  "M8 13h8v3H8z",
  "M12 12a2.5 2.5 0 1 1 0 5 2.5 2.5 0 0 1 0-5z",
];

/** Draws a jockey's cap and jacket. Adjacent numbers, as within a race, always differ. */
function drawSilk(number: number): string {
  // Eight colour pairs and five patterns share no divisor, so a picture repeats only after 40
  // numbers: 41 looks like 1. Number 13 takes pair 5 and pattern 3, counted from zero.
  const [ground, part] = colors[number % colors.length]!;
  const cap = `<path fill="${part}" d="M8 6a4 4 0 0 1 8 0v1H8z"/>`;
  const jacket = `<path fill="${ground}" d="M8 9h8l5 3-2 5-3-1v6H8v-6l-3 1-2-5z"/>`;
  const pattern = `<path fill="${part}" d="${patterns[number % patterns.length]}"/>`;
  // Later shapes are painted over earlier ones, so the pattern must follow the jacket to be seen.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">${cap}${jacket}${pattern}</svg>`;
}
