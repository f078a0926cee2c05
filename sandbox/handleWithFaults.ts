import type { Delivery, Faults } from "./Faults";

export interface HttpReply {
  readonly status: number;
  readonly headers: Readonly<Record<string, string>>;
  readonly body: string | Buffer;
}

/** Thrown when the connection must close without an answer. */
export class BrokenConnection extends Error {}

/**
 * Handles an HTTP request, with the active faults applied to it and to its answer. Never settles if one
 * of them is dropped.
 */
export async function handleWithFaults(
  faults: Faults,
  path: string,
  body: string,
  answer: (body: string) => HttpReply | Promise<HttpReply>,
): Promise<HttpReply> {
  // Requests that switch faults on and off are exempt, or a fault could never be cleared.
  if (path.startsWith("/sandbox/")) return answer(body);
  const passage = { path };
  const refusal = faults.refusalOf(passage);
  if (refusal !== undefined) return { status: refusal, headers: {}, body: "" };
  if (faults.breaks("before", passage)) throw new BrokenConnection();

  const requests = faults.carry("in", passage, body);
  await arrival(requests);
  const replies = await Promise.all(requests.map(({ text }) => answer(text)));
  if (faults.breaks("during", passage)) throw new BrokenConnection();

  const reply = replies[0]!;
  // Pictures and other binary bodies arrive whole or not at all.
  const isText = typeof reply.body === "string";
  const answers = faults.carry("out", passage, isText ? (reply.body as string) : "");
  await arrival(answers);
  return isText ? { ...reply, body: answers[0]!.text } : reply;
}

/** Waits until the request or answer arrives. If it was doubled, an HTTP client only sees the first. */
async function arrival([first]: readonly Delivery[]) {
  await new Promise<void>((resolve) => {
    if (!first) return;
    if (first.ms === 0) resolve();
    else setTimeout(resolve, first.ms);
  });
}
