/*
 * Plays three starts of the app against a simulated Firebase, to check when the client registers,
 * renews its token or registers anew. The secure store outlasts the starts, while each start gets
 * a new client and an empty list of requests.
 */
import { expect, test } from "vitest";
import type { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { FakePhone } from "~tests/FakePhone";
import { RemoteValuesClient } from "./RemoteValuesClient";

const project = { projectId: "site", appId: "1:2:android:3", apiKey: "key" };

test("registers the installation once, and again if Firebase has deleted it", async () => {
  const { secureStore } = new FakePhone();
  let asked: string[] = [];
  let isForgotten = false;
  const answer = (url: string, token?: string) => {
    if (url.endsWith("/installations")) {
      return { fid: "abc", refreshToken: "lasting", authToken: { token: "first" } };
    }
    if (url.endsWith("/abc/authTokens:generate")) return { token: "second" };
    // Sends back the token that came with the request, so the values show which one the client
    // used.
    return { entries: { seen: token } };
  };
  const postJson: HttpClient["postJson"] = async (url, body) => {
    asked.push(url.replace(/.*\//, ""));
    if (isForgotten && url.endsWith(":generate")) throw new HttpError("Not found", 404);
    return { status: 200, data: answer(url, body.app_instance_id_token as string) } as never;
  };
  const start = async () => {
    asked = [];
    const values = await new RemoteValuesClient({ secureStore, project, postJson }).fetchValues();
    return [values, ...asked];
  };

  expect(await start()).toEqual([{ seen: "first" }, "installations", "firebase:fetch"]);
  expect(await start()).toEqual([{ seen: "second" }, "authTokens:generate", "firebase:fetch"]);
  isForgotten = true;
  // The values are left out here. The 404 for the renewal leads to a new registration within the
  // same fetch.
  expect((await start()).slice(1)).toEqual([
    "authTokens:generate",
    "installations",
    "firebase:fetch",
  ]);
});
