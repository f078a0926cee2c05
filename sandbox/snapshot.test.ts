/*
 * Checks that logins from one world still work in a second one that takes over its snapshot. Each
 * request uses a client and session of its own, so a restored login can rest only on the token and
 * user id sent with it.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "../src/core/backend/protocol";
import { connectClient } from "./connectClient";
import { restoreSnapshot, takeSnapshot } from "./snapshot";
import { World } from "./World";

async function request(world: World, command: string, params: JsonObject) {
  const client = connectClient(world);
  await client.openSession();
  const { code, data } = await client.request(command, params);
  return { code, ...(data as JsonObject) };
}

const logIn = (world: World, username: string, password = "demo") =>
  request(world, "login", { username, password });

test("players stay logged in when the sandbox restarts", async () => {
  const former = new World({ startsAt: 1000 });
  const account = { username: "anna", password: "secret", first_name: "Anna" };
  await request(former, "register_user", { user_info: account });
  const anna = await logIn(former, "anna", "secret");
  // The second login of the same player replaces this token, so restoring it must fail with code
  // 12.
  const replaced = await logIn(former, "demo");
  const demo = await logIn(former, "demo");

  const next = new World({ startsAt: 2000 });
  // The round trip through JSON shows that a snapshot survives being stored as text.
  restoreSnapshot(next, JSON.parse(JSON.stringify(takeSnapshot(former))));
  // Both worlds draw the same random numbers, but no two players may get the same login token.
  const dollar = await logIn(next, "demo-dollar");
  const restore = ({ auth_token = "", user_id = 0 }: JsonObject) =>
    request(next, "restore_login", { auth_token, user_id });
  // `dollar` logged in after the restart, so its token must differ from the two taken over.
  for (const login of [anna, demo, dollar]) expect(await restore(login)).toEqual(login);
  expect(await restore(replaced)).toMatchObject({ code: 12 });
  expect(next.players.get("anna")?.profile.fields).toMatchObject({ first_name: "Anna" });
});
