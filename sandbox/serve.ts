import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { type WebSocket, WebSocketServer } from "ws";
import type { Json } from "../src/core/backend/protocol";
import { readStaticFile } from "./staticFiles";
import { World } from "./World";
import type { WorldConnection } from "./WorldConnection";

export interface SandboxOptions {
  /** 0, or none, takes any free port. */
  readonly port?: number;
  /** A built web app to serve beside the backend. */
  readonly folder?: string;
  readonly seed?: number;
  /** A world of one's own; its time is then left to its owner. */
  readonly world?: World;
}

export interface Sandbox {
  readonly port: number;
  readonly world: World;
  close(): Promise<void>;
}

const largestBody = 10_000_000;

/** Opens the world's doors: the socket at /socket, and HTTP for everything else. */
export async function serveSandbox(options: SandboxOptions = {}): Promise<Sandbox> {
  const world = options.world ?? new World({ seed: options.seed, size: "busy" });
  const sockets = new WebSocketServer({ noServer: true });
  const server = createServer((request, response) => {
    respond(world, options.folder, request, response).catch((error) => {
      console.error(`The sandbox failed at "${request.url}":`, error);
      response.destroy();
    });
  });
  server.on("upgrade", (request, stream, head) => {
    if (request.url?.split("?")[0] !== "/socket") return stream.destroy();
    const connection = world.connect();
    if (!connection.isOpen) return stream.destroy();
    sockets.handleUpgrade(request, stream, head, (socket) => join(socket, connection));
  });
  await new Promise<void>((resolve, reject) => {
    server.once("error", reject);
    server.listen(options.port ?? 0, resolve);
  });
  if (!options.world) world.start();
  return {
    port: (server.address() as AddressInfo).port,
    world,
    async close() {
      if (!options.world) world.stop();
      for (const socket of sockets.clients) socket.terminate();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}

function join(socket: WebSocket, connection: WorldConnection) {
  connection.onMessage = (text) => socket.send(text);
  connection.onClose = () => socket.close();
  socket.on("message", (data) => connection.send(String(data)));
  socket.on("close", () => connection.close());
  // A broken line closes next; without a listener it would end the process.
  socket.on("error", () => {});
}

async function respond(
  world: World,
  folder: string | undefined,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const { method = "GET", url = "/", headers } = request;
  response.setHeader("access-control-allow-origin", "*");
  if (method === "OPTIONS") {
    response.setHeader("access-control-allow-methods", "GET, POST, PUT, PATCH, DELETE");
    response.setHeader(
      "access-control-allow-headers",
      headers["access-control-request-headers"] ?? "*",
    );
    response.writeHead(204).end();
    return;
  }
  const body = await readBody(request);
  const answer = world.routes.answer({ method, url, host: headers.host ?? "localhost", body });
  if (typeof answer?.body === "string") {
    // A text is a page or a script; everything else is data.
    const type = /\.js(?:\?|$)/.test(url) ? "text/javascript" : "text/html";
    response.writeHead(answer.status, { "content-type": `${type}; charset=utf-8` });
    response.end(answer.body);
    return;
  }
  if (answer) return sendJson(response, answer.status, answer.body);
  const file = folder && !url.startsWith("/api/") ? await readStaticFile(folder, url) : undefined;
  if (!file) return sendJson(response, 404, { message: "Not found" });
  const caching = file.isLasting ? "public, max-age=31536000, immutable" : "no-cache";
  response
    .writeHead(200, { "content-type": file.type, "cache-control": caching })
    .end(file.content);
}

function sendJson(response: ServerResponse, status: number, body: Json) {
  response.writeHead(status, { "content-type": "application/json" }).end(JSON.stringify(body));
}

/** JSON when it is JSON, else the text as it came. */
async function readBody(request: IncomingMessage): Promise<Json | undefined> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size > largestBody) throw new RangeError("The request's body is too large");
    chunks.push(chunk);
  }
  const text = Buffer.concat(chunks).toString();
  try {
    return text === "" ? undefined : JSON.parse(text);
  } catch {
    return text;
  }
}
