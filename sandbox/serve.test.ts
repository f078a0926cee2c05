/*
 * Runs the sandbox as a real server on a free port and talks to it over HTTP and web sockets. All
 * tests share one server and one world, so what a test changes there, such as settings or faults,
 * lasts until it is reset or used up. The last test needs that server still listening.
 */
import { mkdir, mkdtemp, rm, symlink, writeFile } from "node:fs/promises";
import { request } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import { type Sandbox, serveSandbox } from "./serve";
import { World } from "./World";

let base: string;
let sandbox: Sandbox;

beforeAll(async () => {
  base = await mkdtemp(join(tmpdir(), "sandbox-"));
  await mkdir(join(base, "site"));
  // This file lies beside the served folder, not in it. The requests with ".." and the link below
  // try to reach it from inside.
  await writeFile(join(base, "secret.txt"), "secret");
  await writeFile(join(base, "site", "index.html"), "home");
  await writeFile(join(base, "site", "app.js"), "code");
  await symlink(join(base, "secret.txt"), join(base, "site", "link.txt"));
  // Because a world is passed in, `serveSandbox` neither starts nor stops its clock.
  sandbox = await serveSandbox({ folder: join(base, "site"), world: new World() });
});

afterAll(async () => {
  await sandbox.close();
  await rm(base, { recursive: true });
});

/** Unlike `fetch`, sends the path without normalising it, ".." included. */
function get(path: string): Promise<{ status?: number; body: string }> {
  return new Promise((resolve, reject) => {
    request({ port: sandbox.port, path }, async (response) => {
      let body = "";
      // The promise resolves only after the last chunk, so callers see the whole body.
      for await (const chunk of response) body += chunk;
      resolve({ status: response.statusCode, body });
    })
      .on("error", reject)
      .end();
  });
}

const closeOf = (socket: WebSocket) =>
  new Promise((resolve) => {
    // An "error" event without a listener would throw. The "close" that follows it resolves the
    // promise, so refused and broken connections both count as closed.
    socket.on("error", () => {});
    socket.on("close", () => resolve("closed"));
  });

// A path without a file extension gets the start page, as in "/live/71", while a missing script
// gives 404. Paths under "/api/" never fall back to the page. Rows with an undefined body check
// the status alone.
test.each([
  ["/", 200, "home"],
  ["/app.js?v=1", 200, "code"],
  ["/live/71", 200, "home"],
  ["/missing.js", 404, undefined],
  ["/../secret.txt", 404, undefined],
  ["/..%2fsecret.txt", 404, undefined],
  ["/link.txt", 404, undefined],
  ["/%", 404, undefined],
  ["/api/public/v1/eng/nothing", 404, undefined],
])("GET %s gives %i", async (path, status, body) => {
  const answer = await get(path);
  expect(answer.status).toBe(status);
  if (body) expect(answer.body).toBe(body);
});

test("a HEAD request checks that a page exists, without running its handler", async () => {
  const pay = vi.fn(() => "paid");
  sandbox.world.route("GET", "/pay/:id", pay);
  const ask = async (path: string) => {
    const { status } = await fetch(`http://localhost:${sandbox.port}${path}`, { method: "HEAD" });
    return status;
  };
  // The three paths stand for a route, a static file and neither of them.
  expect([await ask("/pay/7"), await ask("/app.js"), await ask("/api/none")]).toEqual([
    200, 200, 404,
  ]);
  expect(pay).not.toHaveBeenCalled();
});

test("clients connect to the URL in the site's configuration, unless a fault refuses them", async () => {
  const path = "/api/v1/zqmr/realms/master/partners/rivolo/configs/1.0.0";
  const { response } = JSON.parse((await get(path)).body);
  const url = response.config.corvex.url.android;

  async function connect() {
    const socket = new WebSocket(url);
    socket.on("open", () => {
      socket.send('{"command":"request_session","params":{"site_id":4},"rid":"CREATE_SESSION"}');
    });
    return new Promise((resolve) => {
      socket.on("message", (text) => {
        // The first message decides the result, and a later "error" can't change a promise that
        // has settled.
        resolve(JSON.parse(String(text)).rid);
        socket.close();
      });
      socket.on("error", () => resolve("refused"));
    });
  }
  expect(await connect()).toBe("CREATE_SESSION");
  // The fault covers a single connection: the next attempt is refused, and the one after it
  // succeeds.
  await fetch(`http://localhost:${sandbox.port}/sandbox/faults`, {
    method: "POST",
    body: '{"kind":"refuse_connections","frames":1}',
  });
  expect(await connect()).toBe("refused");
  expect(await connect()).toBe("CREATE_SESSION");
});

test("the site's settings can be changed at runtime, and reset", async () => {
  const address = `http://localhost:${sandbox.port}`;
  const readJackpot = async () => {
    const { response } = JSON.parse(
      (await get("/api/v1/zqmr/realms/master/partners/a/configs/1")).body,
    );
    return response.config.jackpot;
  };
  const before = await readJackpot();
  const body = JSON.stringify({ jackpot: { enabled: true, clickable: null } });
  await fetch(`${address}/sandbox/settings/site`, { method: "POST", body });
  // The null in the posted settings removes `clickable`, while keys that weren't posted keep their
  // values.
  const { clickable: _, ...others } = before;
  expect(await readJackpot()).toEqual({ ...others, enabled: true });
  await fetch(`${address}/sandbox/settings/site`, { method: "DELETE" });
  expect(await readJackpot()).toEqual(before);
});

test("an auxiliary socket answers, broadcasts, and has faults of its own", async () => {
  const { world } = sandbox;
  // A handler that returns undefined sends no answer.
  const echo = world.socket("/echo", (message) => (message.silent ? undefined : message));
  const address = `ws://localhost:${sandbox.port}`;
  expect(await closeOf(new WebSocket(`${address}/nowhere`))).toBe("closed");

  const socket = new WebSocket(`${address}/echo`);
  const heard: string[] = [];
  socket.on("message", (text) => heard.push(String(text)));
  // `send` throws while the socket is still connecting.
  await new Promise((resolve) => socket.once("open", resolve));
  // Neither the malformed text nor the silent message may produce an answer or end the connection,
  // so only the third is heard.
  for (const text of ["{{", '{"silent":1}', '{"command":"a"}']) socket.send(text);
  await vi.waitFor(() => expect(heard).toEqual(['{"command":"a"}']));
  echo.tell({ to: "all" });
  await vi.waitFor(() => expect(heard).toHaveLength(2));
  // The fault names both path and command. The connection closes without echoing "b", which is why
  // `heard` still has two entries at the end.
  world.faults.add({ kind: "break", path: "/echo", command: "b" });
  socket.send('{"command":"b"}');
  // Listening after `send` is early enough, since the close can only arrive in a later turn of the
  // event loop.
  expect(await closeOf(socket)).toBe("closed");
  world.faults.clear();
  expect(heard).toEqual(['{"command":"a"}', '{"to":"all"}']);
});

test("a port in use rejects the promise", async () => {
  // The running sandbox serves as options here: its `port` is the one already taken, and its
  // `world` is reused.
  await expect(serveSandbox(sandbox)).rejects.toMatchObject({ code: "EADDRINUSE" });
});
