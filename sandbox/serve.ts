/*
 * Puts a world behind one HTTP server. An upgrade request is matched to a connection of the world,
 * and `join` then passes messages and closing both ways. Other requests go through `respond`,
 * which asks the world's routes first and the static folder second, with the world's faults
 * wrapped around both. A world created here is started and stopped together with the server.
 */
import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { type WebSocket, WebSocketServer } from "ws";
import type { Connection } from "./Connection";
import { BrokenConnection, type HttpReply, handleWithFaults } from "./handleWithFaults";
import { notFound } from "./Routes";
import { readStaticFile } from "./staticFiles";
import { World } from "./World";

export interface SandboxOptions {
  /** Default: any free port. */
  readonly port?: number;
  /** A built web app to serve beside the backend. */
  readonly folder?: string;
  /**
   * Has no effect if `world` is given.
   */
  readonly seed?: number;
  /** An existing world. Its clock is then up to the caller. */
  readonly world?: World;
}

export interface Sandbox {
  readonly port: number;
  readonly world: World;
  close(): Promise<void>;
}

/**
 * In bytes; a body of exactly this size is still accepted.
 */
const maxBody = 10_000_000;

/** Serves a world over the network: web sockets at their paths, everything else over HTTP. */
export async function serveSandbox(options: SandboxOptions = {}): Promise<Sandbox> {
  const world = options.world ?? new World({ seed: options.seed, size: "busy" });
  const sockets = new WebSocketServer({ noServer: true });
  const server = createServer((request, response) => {
    respond(world, options.folder, request, response).catch((error) => {
      // A `BrokenConnection` is an expected outcome and isn't logged. In either case the client
      // sees a dropped connection instead of an error status.
      if (!(error instanceof BrokenConnection)) {
        console.error(`The sandbox failed at "${request.url}":`, error);
      }
      response.destroy();
    });
  });
  server.on("upgrade", (request, stream, head) => {
    const connection = world.openSocket(request.url ?? "");
    // Dropping the stream before the handshake makes the client's attempt fail, rather than open
    // and close at once.
    if (!connection?.isOpen) return stream.destroy();
    sockets.handleUpgrade(request, stream, head, (socket) => join(socket, connection));
  });
  await new Promise<void>((resolve, reject) => {
    // `listen` reports a failure, such as a port in use, through this event and not by throwing.
    server.once("error", reject);
    // Port 0 lets the system choose, so the actual port is read from `address()` afterwards.
    server.listen(options.port ?? 0, resolve);
  });
  if (!options.world) world.start();
  return {
    port: (server.address() as AddressInfo).port,
    world,
    async close() {
      if (!options.world) world.stop();
      // `server.close` waits for open connections, so they are ended first. `closeAllConnections`
      // doesn't cover upgraded sockets, which therefore need `terminate`.
      for (const socket of sockets.clients) socket.terminate();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}

function join(socket: WebSocket, connection: Connection) {
  connection.onMessage = (text) => socket.send(text);
  connection.onClose = () => socket.close();
  socket.on("message", (data) => connection.send(String(data)));
  socket.on("close", () => connection.close());
  // "close" follows each error; without this listener, the error would end the process.
  socket.on("error", () => {});
}

async function respond(
  world: World,
  folder: string | undefined,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const { method = "GET", url = "/", headers } = request;
  // Set before any branch, so that preflight answers and errors such as 404 carry it too.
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
  const host = headers.host ?? "localhost";
  const reply = await handleWithFaults(world.faults, url, await readText(request), async (text) => {
    const answer = world.routes.reply({ method, url, host }, text);
    return answer ?? (await readFile(folder, url)) ?? notFound;
  });
  // With the length, downloads can show their progress.
  response.setHeader("content-length", Buffer.byteLength(reply.body));
  // For a HEAD request, Node sends the headers, length included, and leaves out the body.
  response.writeHead(reply.status, reply.headers).end(reply.body);
}

async function readFile(folder: string | undefined, url: string): Promise<HttpReply | undefined> {
  // An unknown path under "/api/" must end in `notFound`, not in a page of the web app.
  const file = folder && !url.startsWith("/api/") ? await readStaticFile(folder, url) : undefined;
  if (!file) return undefined;
  // A lasting file may be cached for a year without asking again; others must be revalidated
  // before each use.
  const caching = file.isLasting ? "public, max-age=31536000, immutable" : "no-cache";
  const headers = { "content-type": file.type, "cache-control": caching };
  return { status: 200, headers, body: file.content };
}

async function readText(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    // Thrown before the chunk is stored, so memory stays bounded. `respond` then rejects, and the
    // connection is destroyed.
    if (size > maxBody) throw new RangeError("The request's body is too large");
    chunks.push(chunk);
  }
  // Decoded only once joined, because a character of several bytes may be split between two
  // chunks.
  return Buffer.concat(chunks).toString();
}
