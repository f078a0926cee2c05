/*
 * Checks how race cards are loaded and read, without a network: `getJson` of a new `HttpClient` is
 * replaced by a spy, and that client is set as the app's own. The first test has answers that end
 * the loading at once, the second has failures that lead to another attempt, and the last reads a
 * damaged card and matches its runners to outcomes. The second needs fake timers to be on already.
 */
import { expect, test, vi } from "vitest";
import { setAppHttpClient } from "@/core/http/appHttpClient";
import { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import type { HttpAnswer } from "@/core/http/HttpInterceptor";
import { emptyEvent } from "@/core/sport/EventModel";
import { takeErrors } from "~tests/reportedErrors";
import { fetchRaceInfoFrom } from "./fetchRaceInfo";
import {
  emptyRaceInfo,
  readRaceInfoModel,
  runnerForOutcome,
  runnerForUpcomingOutcome,
} from "./RaceInfoModel";

const nothing = { title: "", distanceText: "", prizes: [], runners: [] };

test("a race whose card is missing or unreadable is shown without it", async () => {
  const http = new HttpClient();
  const getJson = vi.spyOn(http, "getJson");
  setAppHttpClient(http);
  const fetchRaceInfo = fetchRaceInfoFrom("https://races.test");
  const { signal } = new AbortController();
  const answer = (data: unknown) => getJson.mockResolvedValueOnce({ data } as HttpAnswer);

  // `going` is missing from the expected card, so this also checks that unknown fields are
  // dropped.
  answer({ title: "Harbour Stakes", distanceText: "2m 4f", going: "soft" });
  const found = { ...nothing, title: "Harbour Stakes", distanceText: "2m 4f" };
  expect(await fetchRaceInfo(7, signal)).toEqual(found);
  expect(getJson).toHaveBeenCalledWith("https://races.test/rc/7.json", { signal });

  // Only a missing status or one from 500 up counts as a feed that is down. A 404 therefore gives
  // the empty card without a pause.
  getJson.mockRejectedValueOnce(new HttpError("The server answered 404.", 404));
  expect(await fetchRaceInfo(8, signal)).toEqual(nothing);
  expect(takeErrors()).toEqual([]);

  answer("<html></html>");
  expect(await fetchRaceInfo(9, signal)).toEqual(nothing);
});

test("requests to a feed that is down are retried until aborted", async () => {
  const http = new HttpClient();
  const getJson = vi.spyOn(http, "getJson");
  setAppHttpClient(http);
  // An error without a status counts as down, so both requests below go into the pause.
  getJson.mockRejectedValue(new HttpError("The server wasn't reached."));
  const [page, left] = [new AbortController(), new AbortController()];
  const card = fetchRaceInfoFrom("")(7, page.signal);
  const unwanted = fetchRaceInfoFrom("")(8, left.signal);
  await vi.advanceTimersByTimeAsync(1000);
  // The abort has to end the pause itself: the clock stands still during the next await, so the 20
  // seconds would never pass.
  left.abort();
  await unwanted;
  getJson.mockResolvedValue({ data: { title: "Harbour Stakes" } } as HttpAnswer);
  await vi.advanceTimersByTimeAsync(60_000);
  expect((await card).title).toBe("Harbour Stakes");
  // One request for race 8, and two for race 7: the failed one and the one after 20 seconds. The
  // rest of the minute adds none.
  expect(getJson).toHaveBeenCalledTimes(3);
});

test("an unreadable value loses neither the runner nor the card", () => {
  const { runners, prizes } = readRaceInfoModel({
    title: ["Stakes"],
    prizes: [null, { amount: 12_000 }],
    selections: [
      "runner",
      { name: "SEA BREEZE", startingPrice: 5, jockeyInfo: { name: "R. Marlowe" } },
      { runnerNum: 4, age: "five", jockeyInfo: { coloursFilename: "javascript:alert(1)" } },
    ],
  });
  expect(prizes).toEqual([12_000]);
  // The bare string among the selections is dropped, while a runner whose jockey has no name
  // stays, with an empty one.
  expect(runners.map(({ jockeyInfo }) => jockeyInfo?.name)).toEqual(["R. Marlowe", ""]);
  expect(runners[1]).toMatchObject({ age: 0, jockeyInfo: { coloursFilename: "" } });

  const race = { ...emptyRaceInfo, runners };
  const breeze = { ...emptyEvent, name: "Sea Breeze", originalOrder: 4 };
  const renamed = { ...breeze, name: "Breeze (late change)" };
  // The name decides first, whatever its case: the order 4 would lead to the other runner. Once
  // renamed, the outcome is found by that number, but only by the function for upcoming races.
  expect(runnerForUpcomingOutcome(race, breeze)).toBe(runners[0]);
  expect(runnerForUpcomingOutcome(race, renamed)).toBe(runners[1]);
  expect(runnerForOutcome(race, renamed)).toBeUndefined();
});
