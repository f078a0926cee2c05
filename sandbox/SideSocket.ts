import type { Json, JsonMap } from "../src/core/backend/protocol";
import type { Faults } from "./Faults";
import { Line } from "./Line";
import { isMap } from "./query/conditions";

/** Takes a client's message. What it returns is the answer; it may also tell the line more later. */
export type MessageHandler = (message: JsonMap, line: SideLine) => Json | undefined;

/** A socket beside the backend's, with messages in a form of its own. */
export class SideSocket {
  readonly lines = new Set<SideLine>();

  constructor(
    readonly path: string,
    readonly onMessage: MessageHandler,
    readonly faults: Faults,
  ) {}

  connect(): SideLine {
    const line = new SideLine(this);
    this.lines.add(line);
    if (this.faults.refusesConnection({ path: this.path })) line.close();
    return line;
  }

  /** Tells every client. */
  tell(message: Json) {
    for (const line of this.lines) line.tell(message);
  }
}

/** One client's line to such a socket. */
export class SideLine extends Line {
  language: string | undefined;

  constructor(private readonly socket: SideSocket) {
    super(socket.faults);
  }

  tell(message: Json) {
    this.deliver({ path: this.socket.path, command: "push" }, message);
  }

  protected passageOf(text: string) {
    const { command, Command = command } = readMessage(text) ?? {};
    return { path: this.socket.path, command: String(Command ?? "") };
  }

  protected receive(text: string) {
    const message = readMessage(text);
    if (!message) return;
    const answer = this.socket.onMessage(message, this);
    if (answer !== undefined) this.deliver(this.passageOf(text), answer);
  }

  protected leave() {
    this.socket.lines.delete(this);
  }
}

function readMessage(text: string): JsonMap | undefined {
  try {
    const message = JSON.parse(text);
    return isMap(message) ? message : undefined;
  } catch {
    return undefined;
  }
}
