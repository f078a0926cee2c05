import type { Json, JsonObject } from "../src/core/backend/protocol";
import { Connection } from "./Connection";
import type { Faults } from "./Faults";
import { isJsonObject } from "./query/conditions";

/**
 * Handles a client's message and returns the answer. Further messages can follow through
 * `connection.tell`.
 */
export type MessageHandler = (
  message: JsonObject,
  connection: AuxiliaryConnection,
) => Json | undefined;

/** A web socket beside the backend's, with a message format of its own. */
export class AuxiliaryEndpoint {
  readonly connections = new Set<AuxiliaryConnection>();

  constructor(
    readonly path: string,
    readonly onMessage: MessageHandler,
    readonly faults: Faults,
  ) {}

  connect(): AuxiliaryConnection {
    const connection = new AuxiliaryConnection(this);
    this.connections.add(connection);
    if (this.faults.refusesConnection({ path: this.path })) connection.close();
    return connection;
  }

  /** Sends the message to every connected client. */
  tell(message: Json) {
    for (const connection of this.connections) connection.tell(message);
  }
}

/** One client's connection to an auxiliary endpoint. */
export class AuxiliaryConnection extends Connection {
  language: string | undefined;

  constructor(private readonly socket: AuxiliaryEndpoint) {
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
    try {
      const answer = this.socket.onMessage(message, this);
      if (answer !== undefined) this.deliver(this.passageOf(text), answer);
    } catch (error) {
      console.error(`The sandbox failed at "${this.socket.path}":`, error);
    }
  }

  protected onDisconnect() {
    this.socket.connections.delete(this);
  }
}

function readMessage(text: string): JsonObject | undefined {
  try {
    const message = JSON.parse(text);
    return isJsonObject(message) ? message : undefined;
  } catch {
    return undefined;
  }
}
