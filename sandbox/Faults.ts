import type { JsonObject } from "../src/core/backend/protocol";
import type { Clock } from "./Clock";
import type { Random } from "./Random";
import { codes, Refusal } from "./Refusal";
import { writeLoosely } from "./writeLoosely";

const kinds = [
  "drop",
  "delay",
  "double",
  "garble",
  "refuse",
  "break",
  "refuse_connections",
  "stale_push",
  "loose",
] as const;

const moments = ["before", "during", "after"] as const;

/**
 * A fault, active until its limits are used up or it is cleared. Without limits it stays: a permanent
 * "drop" is a backend that accepts connections and never answers.
 */
export interface Fault {
  /**
   * "break" closes all connections at once. Limited to a command or path, it closes the connection that
   * sends such a frame. "stale_push": after a push that removes something, an outdated change of the
   * removed item arrives. "loose" sends booleans as 0 and 1, and ids as texts.
   */
  readonly kind: (typeof kinds)[number];
  /** "in": frames from the app; "out": frames to it; unset: both. */
  readonly way?: "in" | "out";
  /** Only this command and its answers. Pushes to subscriptions count as the command "push". */
  readonly command?: string;
  /** Only HTTP paths and auxiliary sockets that begin with this; unset: the backend's socket alone. */
  readonly path?: string;
  /**
   * When a "break" on a command or path closes the connection: "before" the command is carried out (the
   * default), "during" (carried out, but the answer is lost) or "after" the answer has arrived.
   */
  readonly moment?: (typeof moments)[number];
  /** For "refuse": the refusal's code, or the HTTP status. */
  readonly code?: number;
  /** For "delay": how much later a frame arrives. */
  readonly ms?: number;
  /** The fault ends after it has hit this many frames. */
  readonly frames?: number;
  /** The fault ends after this many seconds of the world's clock. */
  readonly seconds?: number;
  /** Probability from 0 to 1 that the fault hits a frame. */
  readonly chance?: number;
}

interface ActiveFault extends Fault {
  readonly until: number;
  left: number;
}

/** The command or path that a frame belongs to. The path is unset on the backend's own socket. */
export interface Passage {
  readonly command?: string;
  readonly path?: string;
}

/** A frame as it arrives, and after how many milliseconds. */
export interface Delivery {
  readonly text: string;
  readonly ms: number;
}

/** Everything that can go wrong between app and backend, switched on and off at will. */
export class Faults {
  private active: ActiveFault[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly random: Random,
    private readonly breakConnections: () => void,
  ) {}

  get list(): readonly Fault[] {
    this.active = this.active.filter((fault) => fault.left > 0 && fault.until > this.clock.now);
    return this.active.map(({ until, left, ...fault }) => ({
      ...fault,
      ...(fault.frames !== undefined && { frames: left }),
      ...(fault.seconds !== undefined && { seconds: (until - this.clock.now) / 1000 }),
    }));
  }

  add(fault: Fault) {
    if (fault.kind === "break" && !fault.command && !fault.path) return this.breakConnections();
    const { frames = Number.POSITIVE_INFINITY, seconds = Number.POSITIVE_INFINITY } = fault;
    this.active.push({ ...fault, left: frames, until: this.clock.now + seconds * 1000 });
  }

  clear() {
    this.active = [];
  }

  refusesConnection(passage: Passage): boolean {
    return this.strike("refuse_connections", passage) !== undefined;
  }

  breaks(moment: Fault["moment"], passage: Passage): boolean {
    return this.strike("break", passage, "in", moment) !== undefined;
  }

  refusalOf(passage: Passage): number | undefined {
    const fault = this.strike("refuse", passage, "in");
    return fault && (fault.code ?? (passage.path ? 503 : codes.serviceUnavailable));
  }

  sendsStalePush(): boolean {
    return this.strike("stale_push", { command: "push" }, "out") !== undefined;
  }

  /**
   * Applies the active faults to a frame. Returns its deliveries: none if it's lost, two if it's
   * doubled.
   */
  carry(way: "in" | "out", passage: Passage, text: string): readonly Delivery[] {
    if (this.active.length === 0) return [{ text, ms: 0 }];
    if (this.strike("drop", passage, way)) return [];
    const written = way === "out" && this.strike("loose", passage) ? writeLoosely(text) : text;
    const delivery = {
      text: text !== "" && this.strike("garble", passage, way) ? this.garble(written) : written,
      ms: this.strike("delay", passage, way)?.ms ?? 0,
    };
    return this.strike("double", passage, way) ? [delivery, delivery] : [delivery];
  }

  /** Finds an active fault of this kind for the frame, and uses up one of its `frames`. */
  private strike(
    kind: Fault["kind"],
    { command, path }: Passage,
    way?: "in" | "out",
    moment?: Fault["moment"],
  ) {
    const fault = this.active.find(
      (one) =>
        one.kind === kind &&
        one.left > 0 &&
        one.until > this.clock.now &&
        (one.way ?? way) === way &&
        (one.command ?? command) === command &&
        (one.path === undefined ? path === undefined : path?.startsWith(one.path)) &&
        (moment === undefined || (one.moment ?? "before") === moment) &&
        (one.chance === undefined || this.random.next() < one.chance),
    );
    if (fault) fault.left--;
    return fault;
  }

  /** Cuts the frame short: cut-off JSON never parses. */
  private garble(text: string) {
    return text.slice(0, Math.floor(this.random.next() * text.length));
  }
}

/** Reads a fault that a test or `curl` has sent. Throws a refusal if it isn't one. */
export function readFault(fault: JsonObject): Fault {
  const isFault =
    kinds.some((kind) => kind === fault.kind) &&
    (fault.way === undefined || fault.way === "in" || fault.way === "out") &&
    [fault.command, fault.path].every((name) => name === undefined || typeof name === "string") &&
    (fault.moment === undefined || moments.some((moment) => moment === fault.moment)) &&
    [fault.code, fault.ms, fault.frames, fault.seconds, fault.chance].every(
      (limit) => limit === undefined || (typeof limit === "number" && limit >= 0),
    );
  if (!isFault) throw new Refusal(400, { message: `Not a fault. Kinds: ${kinds.join(", ")}` });
  return fault as unknown as Fault;
}
