/*
 * Serves a fixed set of bonus journeys to two demo players. The journeys are built once, when the
 * module loads, with step turning short task tuples into the format of the answer. Nothing a
 * player does changes them, so both players see the same progress.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { World } from "../../World";
import { playerOf } from "../players";

type Task = readonly [subject: string, body: string, isPassed: boolean];

/**
 * A step is passed when all its tasks are. The check of the length is needed because `every` is
 * true for an empty list, which would mark the step without tasks as passed. Task ids are made
 * from the step's: step 12 has 120, 121 and 122. More than ten tasks would run into the ids of
 * step 13.
 */
const step = (id: number, subject: string, body: string, tasks: readonly Task[]): JsonObject => ({
  Id: id,
  Subject: subject,
  Body: body,
  OrderKey: id,
  IsPassed: tasks.length > 0 && tasks.every(([, , isPassed]) => isPassed),
  Icon: { Family: "XQZIcons", ClassName: "star", CharCode: "\\e91a" },
  SubSteps: tasks.map(([Subject, Body, IsPassed], index) => ({
    ...{ Id: 10 * id + index, OrderKey: index },
    ...{ Subject, Body, IsPassed },
  })),
});

/** One journey with one of its four steps done, and one without steps. */
const journeys: readonly JsonObject[] = [
  {
    Id: 1,
    Subject: "Three steps to your first 30 €",
    Body: "At your own pace: the steps stay open until the end of the season.\n",
    Steps: [
      step(11, "Settle in", "Brings 5 free spins", [
        ["Confirm your email", "Your address is confirmed: we can write to you.", true],
        ["Choose your favourite teams", "Their games are on a page of their own now.", true],
      ]),
      step(12, "Have a look around", "Brings a free bet of 5.00 €", [
        ["Place a bet on a live game", "You bet on a game while it was played.", true],
        ["Build a combination from three games", "", false],
        ["Try a casino game in demo mode", "", false],
      ]),
      step(13, "Make it yours", "Brings a bonus of 20.00 €", [
        ["Set your own deposit limit", "", false],
        ["Play a tournament", "", false],
      ]),
      step(14, "", "A surprise for those who have come so far", []),
    ],
  },
  {
    Id: 2,
    Subject: "Something new is coming",
    Body: "For those who like to know early.",
    Steps: [],
  },
];

/** Bonus journeys: small tasks, with a bonus at the end. */
export function bonusJourneys(world: World) {
  // Other players get an empty list and not an error.
  const walkers = ["demo", "demo-bonus"];
  world.command("get_customer_journeys", (_params, connection) => ({
    details: { Data: walkers.includes(playerOf(connection).username) ? journeys : [] },
  }));
}
