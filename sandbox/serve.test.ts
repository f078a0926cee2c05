import { mkdir, mkdtemp, rm, symlink, writeFile } from "node:fs/promises";
import { request } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, expect, test } from "vitest";
import { WebSocket } from "ws";
import { type Sandbox, serveSandbox } from "./serve";
import { World } from "./World";

let base: string;
let sandbox: Sandbox;

beforeAll(async () => {
  base = await mkdtemp(join(tmpdir(), "sandbox-"));
  await mkdir(join(base, "site"));
  await writeFile(join(base, "secret.txt"), "secret");
  await writeFile(join(base, "site", "index.html"), "home");
  await writeFile(join(base, "site", "app.js"), "code");
  await symlink(join(base, "secret.txt"), join(base, "site", "link.txt"));
  sandbox = await serveSandbox({ folder: join(base, "site"), world: new World() });
});

afterAll(async () => {
  await sandbox.close();
  await rm(base, { recursive: true });
});

/** Unlike fetch, it sends the path as it stands. */
function get(path: string): Promise<{ status?: number; body: string }> {
  return new Promise((resolve, reject) => {
    request({ port: sandbox.port, path }, async (response) => {
      let body = "";
      for await (const chunk of response) body += chunk;
      resolve({ status: response.statusCode, body });
    })
      .on("error", reject)
      .end();
  });
}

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

test("the site's configuration leads to the socket, and faults reach it", async () => {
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
        resolve(JSON.parse(String(text)).rid);
        socket.close();
      });
      socket.on("error", () => resolve("refused"));
    });
  }
  expect(await connect()).toBe("CREATE_SESSION");
  await fetch(`http://localhost:${sandbox.port}/sandbox/faults`, {
    method: "POST",
    body: '{"kind":"refuse_connections","frames":1}',
  });
  expect(await connect()).toBe("refused");
  expect(await connect()).toBe("CREATE_SESSION");
});

test("a busy port is an ordinary error", async () => {
  await expect(serveSandbox(sandbox)).rejects.toMatchObject({ code: "EADDRINUSE" });
});
