/*
 * Gives tests a connection on which answers are matched to requests by `rid`: each request gets a
 * fresh number, and a frame whose `rid` no request has used lands in `pushes`.
 */
import type { Frame, JsonObject } from "../src/core/backend/protocol";
import type { World } from "./World";

/** A minimal client for tests: `request` waits for the answer, `pushes` collects everything else. */
export function connectClient(world: World) {
  const connection = world.connect();
  const waiting = new Map<string, (frame: Frame) => void>();
  const pushes: Frame[] = [];
  let requests = 0;
  connection.onMessage = (text) => {
    const frame: Frame = JSON.parse(text);
    const take = waiting.get(frame.rid ?? "");
    if (take) take(frame);
    else pushes.push(frame);
  };
  function request(command: string, params: JsonObject = {}): Promise<Frame> {
    const rid = `REQUEST_${++requests}`;
    return new Promise((resolve) => {
      // Must come before `send`, so that an answer arriving during that call already finds its
      // resolver. A frame that reports a refusal resolves the promise, too.
      waiting.set(rid, resolve);
      connection.send(JSON.stringify({ command, params, rid }));
    });
  }
  return {
    connection,
    pushes,
    request,
    openSession: () => request("request_session", { site_id: 4 }),
  };
}
