import type { Delivery, Faults } from "./Faults";

export interface HttpReply {
  readonly status: number;
  readonly headers: Readonly<Record<string, string>>;
  readonly body: string | Buffer;
}

/** The client sees its connection end without an answer. */
export class BrokenConnection extends Error {}

/**
 * Carries an HTTP request in and its answer out, through whatever goes wrong on the way. Where nobody
 * ever answers, it doesn't end.
 */
export async function handleWithFaults(
  faults: Faults,
  path: string,
  body: string,
  answer: (body: string) => HttpReply | Promise<HttpReply>,
): Promise<HttpReply> {
  // The switches that would end a fault always work.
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
  // What isn't text arrives whole or not at all.
  const isText = typeof reply.body === "string";
  const answers = faults.carry("out", passage, isText ? (reply.body as string) : "");
  await arrival(answers);
  return isText ? { ...reply, body: answers[0]!.text } : reply;
}

/** Of two alike, a client of HTTP takes the first and never hears of the other. */
async function arrival([first]: readonly Delivery[]) {
  await new Promise<void>((resolve) => {
    if (!first) return;
    if (first.ms === 0) resolve();
    else setTimeout(resolve, first.ms);
  });
}
