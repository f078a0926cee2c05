import { expect, test } from "vitest";
import type { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { FakePhone } from "~tests/FakePhone";
import { RemoteConfig } from "./RemoteConfig";

const project = { projectId: "site", appId: "1:2:android:3", apiKey: "key" };

test("what was fetched applies at the next start too, and the app signs in once", async () => {
  const phone = new FakePhone();
  const asked: string[] = [];
  let isForgotten = false;
  const answer = (url: string, token?: string) => {
    if (url.endsWith("/installations")) {
      return { fid: "abc", refreshToken: "lasting", authToken: { token: "first" } };
    }
    if (url.endsWith("/abc/authTokens:generate")) return { token: "second" };
    return { entries: { DUD_INSIGHTS: "true", seen: token } };
  };
  const postJson: HttpClient["postJson"] = async (url, body) => {
    asked.push(url.replace(/.*\//, ""));
    if (isForgotten && url.endsWith(":generate")) throw new HttpError("Not found", 404);
    return { status: 200, data: answer(url, body.app_instance_id_token as string) } as never;
  };
  const start = () =>
    new RemoteConfig({
      ...phone,
      project,
      postJson,
      defaults: { seen: "never", other: "built-in" },
    });

  const first = start();
  expect(first.readText("seen")).toBe("never");
  await first.fetchAndActivate();
  expect([first.readText("seen"), first.readText("other"), first.readText("toString")]).toEqual([
    "first",
    "built-in",
    "",
  ]);

  const second = start();
  expect(second.readFlag("DUD_INSIGHTS")).toBe(true);
  await second.fetchAndActivate();
  expect(second.readText("seen")).toBe("second");
  expect(asked).toEqual([
    "installations",
    "firebase:fetch",
    "authTokens:generate",
    "firebase:fetch",
  ]);

  isForgotten = true;
  await start().fetchAndActivate();
  expect(asked.slice(4)).toEqual(["authTokens:generate", "installations", "firebase:fetch"]);
});
