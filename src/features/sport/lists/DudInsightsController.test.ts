/*
 * Runs the controller against a stubbed HTTP client and an in-memory message stream. The helper
 * sets the configuration, starts the controller and records requested URLs, sent actions and
 * change notifications in shared variables, which are reset before each test.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { AnswerStream } from "@/core/backend/AnswerStream";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setAppHttpClient } from "@/core/http/appHttpClient";
import { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { DudInsightsController } from "./DudInsightsController";

let answers: AnswerStream<Json>;
let sent: (Json | undefined)[];
let asked: string[];
let changes: number;
let insights: DudInsightsController;

async function start(live: boolean, reply: () => JsonObject = () => ({ match_ids: [5] })) {
  const url = { android: "http://hints", ios: "http://hints" };
  const features = {
    dud_insight: { enabled: true, url, live: { enabled: live, url: "ws://feed" } },
  };
  setSiteConfigJson({ partner: { id: 4 }, features });
  const answerCall = async ({ url }: { readonly url: string }) => {
    asked.push(url);
    return { status: 200, data: reply(), url };
  };
  setAppHttpClient(new HttpClient([answerCall]));
  insights = new DudInsightsController({ answers, send: ({ action }) => sent.push(action) });
  insights.addListener(() => changes++);
  insights.start();
  // Lets the promise chain of the stubbed request finish, so that the upcoming ids are in place
  // before a test checks them.
  await new Promise(process.nextTick);
}

const ids = () => [...insights.availableIds];

beforeEach(() => {
  answers = new AnswerStream<Json>();
  [sent, asked, changes] = [[], [], 0];
});
afterEach(() => {
  insights.dispose();
  setAppHttpClient();
});

test("each message replaces the live games; upcoming ones stay, also after a reconnect", async () => {
  await start(true);
  expect([asked, ids()]).toEqual([["http://hints/prematch/matches_with_hints?partner_id=4"], [5]]);
  // Leaves 12 and 7: the string "12" becomes a number, the second 7 collapses, and -3, "x" and ""
  // are dropped.
  answers.emit({ match_ids: ["12", 7, 7, -3, "x", ""] });
  // The same ids in another order notify nobody, so the count stays at 2: one for the upcoming
  // games, one for the first live message.
  answers.emit({ match_ids: [7, 12] });
  expect([ids(), changes]).toEqual([[5, 12, 7], 2]);
  answers.emit({ reconnect: true });
  // The error wins over the empty list beside it, so the live ids survive.
  answers.emit({ error: "closed", match_ids: [] });
  expect([ids(), sent]).toEqual([
    [5, 12, 7],
    ["subscribe", "subscribe"],
  ]);
  answers.emit({ match_ids: [] });
  insights.dispose();
  expect([ids(), sent.at(-1), answers.listenerCount]).toEqual([[5], "unsubscribe", 0]);
});

test("without the live feed, only upcoming games are requested; after a failure there are none", async () => {
  // Throws after the URL was recorded, so the request still counts as asked.
  await start(false, () => {
    throw new HttpError("Not found", 404);
  });
  expect([asked.length, sent, ids()]).toEqual([1, [], []]);
});
