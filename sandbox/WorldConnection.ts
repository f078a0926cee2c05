import type { Command, Frame, JsonMap } from "../src/core/backend/protocol";
import type { Player } from "./features/players";
import type { Session } from "./features/session";
import type { ItemStore } from "./ItemStore";
import { isMap } from "./query/conditions";
import type { Query } from "./query/Query";
import { codes, Refusal } from "./Refusal";
import type { World } from "./World";

/** One client's line to the world. Nothing arrives before `send` has returned. */
export class WorldConnection {
  onMessage?: (text: string) => void;
  onClose?: () => void;
  /** False from the start when the world refuses connections. */
  isOpen = true;
  session: Session | undefined;
  player: Player | undefined;
  /** By subscription id. */
  readonly subscriptions = new Map<string, Query>();

  constructor(private readonly world: World) {}

  send(text: string) {
    if (!this.isOpen) return;
    const name = readCommand(text)?.command ?? "";
    if (this.world.faults.breaksOn(name)) return this.close();
    for (const delivery of this.world.faults.carry("in", name, text)) {
      if (delivery.ms > 0) setTimeout(() => this.receive(delivery.text), delivery.ms);
      else this.receive(delivery.text);
    }
  }

  close() {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.endSubscriptions();
    this.world.connections.delete(this);
    setTimeout(() => this.onClose?.(), 0);
  }

  /** Ends those that read the store, or all. */
  endSubscriptions(store?: ItemStore) {
    for (const [id, query] of this.subscriptions) {
      if (store && query.store !== store) continue;
      query.end();
      this.subscriptions.delete(id);
    }
  }

  /** Tells the client what changed in its subscriptions, all in one frame. */
  push() {
    const data: { [subscription: string]: JsonMap } = {};
    for (const [id, query] of this.subscriptions) {
      const changes = query.changes();
      if (changes) data[id] = changes;
    }
    if (Object.keys(data).length > 0) this.deliver("push", { code: 0, data });
  }

  private receive(text: string) {
    if (!this.isOpen) return;
    const command = readCommand(text);
    if (!command) return this.deliver("", { code: codes.badRequest, data: {} });
    const answer = this.answer(command);
    if (command.rid !== undefined) {
      const { code, data } = answer;
      this.deliver(command.command, { code, rid: command.rid, data });
    }
    this.world.push();
  }

  private answer({ command, params = {} }: Command): Frame {
    try {
      const refusal = this.world.faults.refusalOf(command);
      if (refusal !== undefined) throw new Refusal(refusal);
      const carryOut = this.world.commands.get(command);
      if (!carryOut) throw new Refusal(codes.invalidCommand);
      if (!this.session && command !== "request_session") throw new Refusal(codes.sessionNotFound);
      return { code: 0, data: carryOut(params, this) };
    } catch (error) {
      if (error instanceof Refusal) return { code: error.code, data: error.data };
      console.error(`The sandbox failed at "${command}":`, error);
      return { code: codes.serviceUnavailable, data: {} };
    }
  }

  private deliver(command: string, frame: Frame) {
    for (const { text, ms } of this.world.faults.carry("out", command, JSON.stringify(frame))) {
      setTimeout(() => {
        if (this.isOpen) this.onMessage?.(text);
      }, ms);
    }
  }
}

function readCommand(text: string): Command | undefined {
  try {
    const { command, params, rid } = JSON.parse(text);
    if (typeof command !== "string" || (params !== undefined && !isMap(params))) return undefined;
    return { command, params, rid: typeof rid === "string" ? rid : undefined };
  } catch {
    return undefined;
  }
}
