/*
 * Turns a client's text frames into commands and sends back answers and pushes. A frame is parsed,
 * checked against faults, known commands and the session, and then carried out; the result or
 * refusal becomes the answer. After that the world pushes on all its connections, so that every
 * client sees what the command changed. Commands share the session, player and subscriptions kept
 * here.
 */
import type { Command, Json, JsonObject } from "../src/core/backend/protocol";
import { Connection } from "./Connection";
import { DelayedResult } from "./DelayedResult";
import type { Session } from "./features/session";
import type { ItemStore } from "./ItemStore";
import type { Player } from "./Player";
import { isJsonObject } from "./query/conditions";
import { staleChangeOf } from "./query/difference";
import type { Query } from "./query/Query";
import { codes, Refusal } from "./Refusal";
import type { World } from "./World";

const push = { command: "push" };

/** One client's connection to the backend: its session, its player and its subscriptions. */
export class WorldConnection extends Connection {
  /**
   * While this is unset, every command except `request_session` is refused.
   */
  session: Session | undefined;
  player: Player | undefined;
  /** By subscription id. */
  readonly subscriptions = new Map<string, Query>();

  constructor(private readonly world: World) {
    super(world.faults);
  }

  get language() {
    return this.session?.language;
  }

  /** Ends the subscriptions that read this store; without a store, ends all of them. */
  endSubscriptions(store?: ItemStore) {
    // Deleting the current entry while looping over a Map doesn't make the loop skip others.
    for (const [id, query] of this.subscriptions) {
      if (store && query.store !== store) continue;
      query.end();
      this.subscriptions.delete(id);
    }
  }

  /** Sends the client all changes in its subscriptions as one frame. */
  push() {
    const data: { [subscription: string]: JsonObject } = {};
    const staleChanges: { [subscription: string]: JsonObject } = {};
    for (const [id, query] of this.subscriptions) {
      // Must be read before `changes()` is called, as the stale change is worked out from the
      // earlier state.
      const before = query.tree;
      const changes = query.changes();
      if (!changes) continue;
      data[id] = changes;
      const stale = staleChangeOf(before, changes);
      // The fault is asked only if a stale change exists, so other changes don't consult it.
      if (stale && this.faults.sendsStalePush()) staleChanges[id] = stale;
    }
    // The stale frame goes out second, so that it overwrites newer data at the client. An empty
    // frame isn't sent.
    for (const each of [data, staleChanges]) {
      if (Object.keys(each).length > 0) this.deliver(push, { code: 0, data: each });
    }
  }

  /** Pushes a message to the store's subscribers, besides the data that they selected. */
  tell(store: ItemStore, changes: JsonObject) {
    for (const [id, query] of this.subscriptions) {
      if (query.store === store) this.deliver(push, { code: 0, data: { [id]: changes } });
    }
  }

  protected passageOf(text: string) {
    return { command: readCommand(text)?.command ?? "" };
  }

  protected receive(text: string) {
    const command = readCommand(text);
    if (!command) return this.deliver({ command: "" }, { code: codes.badRequest, data: {} });
    this.reply(command, () => this.carryOut(command));
  }

  protected onDisconnect() {
    this.endSubscriptions();
    this.world.connections.delete(this);
  }

  private reply(command: Command, act: () => Json | DelayedResult) {
    const { code, data } = this.judge(command, act);
    if (data instanceof DelayedResult) {
      // Waits on the world's clock, then passes through `judge` again: the continuation may still
      // be refused, fail or ask for another delay.
      this.world.clock.after(data.ms, () => this.reply(command, data.goOn));
      return;
    }
    // A command without a `rid` is carried out but not answered. The answer goes out before the
    // push with the command's effects.
    if (command.rid !== undefined) this.deliver(command, { code, rid: command.rid, data });
    this.world.push();
  }

  private judge({ command }: Command, act: () => Json | DelayedResult) {
    try {
      return { code: 0, data: act() };
    } catch (error) {
      // A `Refusal` is an expected outcome and carries its own code. Any other error is logged and
      // answered as unavailable, so the client isn't left waiting.
      if (error instanceof Refusal) return { code: error.code, data: error.data };
      console.error(`The sandbox failed at "${command}":`, error);
      return { code: codes.serviceUnavailable, data: {} };
    }
  }

  private carryOut({ command, params = {} }: Command): Json | DelayedResult {
    // Comes first, so a fault can refuse any command, even an unknown one or one sent without a
    // session.
    const refusal = this.faults.refusalOf({ command });
    if (refusal !== undefined) throw new Refusal(refusal);
    const carryOut = this.world.commands.get(command);
    if (!carryOut) {
      console.error(`The sandbox doesn't know the command "${command}".`);
      throw new Refusal(codes.invalidCommand, { command });
    }
    if (!this.session && command !== "request_session") throw new Refusal(codes.sessionNotFound);
    return carryOut(params, this);
  }
}

/**
 * JSON such as `null` can't be destructured; that error is caught too and counts as unreadable. A
 * `rid` that isn't a string is dropped, so its command gets no answer.
 */
function readCommand(text: string): Command | undefined {
  try {
    const { command, params, rid } = JSON.parse(text);
    if (typeof command !== "string" || (params !== undefined && !isJsonObject(params)))
      return undefined;
    return { command, params, rid: typeof rid === "string" ? rid : undefined };
  } catch {
    return undefined;
  }
}
