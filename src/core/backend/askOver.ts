import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";
import type { AnswerStream } from "./AnswerStream";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { Command } from "./protocol";

/**
 * How a question ended. `notSent`: the backend never got it, so it may be asked again. `lost`: it
 * left, and nobody knows what became of it.
 */
export type Outcome =
  | { readonly status: "answered" | "refused" | "notSent"; readonly answer: CustomCorvexAnswer }
  | { readonly status: "lost" };

export type OnOutcome = (outcome: Outcome) => void;

/** What left and is not answered after so long is lost. */
const longestWait = 30_000;

/** Names of requests without an answer. A second one of the same name gets a number behind it. */
export class RequestNames {
  private readonly taken = new Set<string>();

  take(name: string): string {
    let free = name;
    for (let number = 2; this.taken.has(free); number++) free = `${name}_${number}`;
    this.taken.add(free);
    return free;
  }

  release(name: string) {
    this.taken.delete(name);
  }
}

interface Line {
  readonly answers: AnswerStream;
  readonly names: RequestNames;
  send(command: Command): void;
}

/** Sends a command and hands on how it ended, once. The result stops waiting for that. */
export function askOver(line: Line, command: Command, onOutcome: OnOutcome): End {
  const rid = line.names.take(command.rid ?? command.command.toUpperCase());
  let isWanted = true;
  const leave = () => {
    isWanted = false;
    stopWaiting();
  };
  const settle = (outcome: Outcome) => {
    if (!isWanted) return;
    leave();
    onOutcome(outcome);
  };
  const stopWaiting = after(longestWait, () => settle({ status: "lost" }));
  // It listens on after the end: the name is free once its answer is there, or can't come any more.
  const stopListening = line.answers.listen((answer) => {
    if (answer.rid !== rid && answer.rid !== "RECONNECT") return;
    stopListening();
    line.names.release(rid);
    if (answer.rid === rid) settle({ status: statusOf(answer), answer });
    else settle({ status: "lost" });
  });
  line.send({ ...command, rid });
  return leave;
}

const statusOf = ({ isFromClient, error }: CustomCorvexAnswer) => {
  if (isFromClient) return "notSent";
  return error ? "refused" : "answered";
};
