import type { JsonMap } from "../src/core/backend/protocol";
import type { Clock } from "./Clock";
import type { Random } from "./Random";
import { codes, Refusal } from "./Refusal";

const kinds = [
  "drop",
  "delay",
  "double",
  "garble",
  "refuse",
  "break",
  "refuse_connections",
] as const;

/**
 * One thing that goes wrong, until its limits are used up or it is cleared. Without limits it lasts:
 * a lasting "drop" is a backend that accepts connections and never answers.
 */
export interface Fault {
  /** "break" alone ends all connections at once; with a command, the one that sends it. */
  readonly kind: (typeof kinds)[number];
  /** "in": frames from the app; "out": frames to it; unset: both. */
  readonly way?: "in" | "out";
  /** Only this command and its answers. What a subscription pushes goes by "push". */
  readonly command?: string;
  /** For "refuse": the code to answer with. */
  readonly code?: number;
  /** For "delay". */
  readonly ms?: number;
  /** How often it strikes. */
  readonly frames?: number;
  /** How long it lasts, on the world's clock. */
  readonly seconds?: number;
  /** How likely it strikes a frame, from 0 to 1. */
  readonly chance?: number;
}

interface ActiveFault extends Fault {
  readonly until: number;
  left: number;
}

/** A frame on its way: the text as it arrives, and how late. */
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
    if (fault.kind === "break" && !fault.command) return this.breakConnections();
    const { frames = Number.POSITIVE_INFINITY, seconds = Number.POSITIVE_INFINITY } = fault;
    this.active.push({ ...fault, left: frames, until: this.clock.now + seconds * 1000 });
  }

  clear() {
    this.active = [];
  }

  refusesConnection(): boolean {
    return this.strike("refuse_connections") !== undefined;
  }

  breaksOn(command: string): boolean {
    return this.strike("break", "in", command) !== undefined;
  }

  refusalOf(command: string): number | undefined {
    const fault = this.strike("refuse", "in", command);
    return fault && (fault.code ?? codes.serviceUnavailable);
  }

  /** What arrives of a frame: nothing, the frame, or the frame twice. */
  carry(way: "in" | "out", command: string, text: string): readonly Delivery[] {
    if (this.active.length === 0) return [{ text, ms: 0 }];
    if (this.strike("drop", way, command)) return [];
    const delivery = {
      text: this.strike("garble", way, command) ? this.garble(text) : text,
      ms: this.strike("delay", way, command)?.ms ?? 0,
    };
    return this.strike("double", way, command) ? [delivery, delivery] : [delivery];
  }

  /** The first fault of the kind that strikes now; this uses up one of its frames. */
  private strike(kind: Fault["kind"], way?: "in" | "out", command?: string) {
    const fault = this.active.find(
      (one) =>
        one.kind === kind &&
        one.left > 0 &&
        one.until > this.clock.now &&
        (one.way ?? way) === way &&
        (one.command ?? command) === command &&
        (one.chance === undefined || this.random.next() < one.chance),
    );
    if (fault) fault.left--;
    return fault;
  }

  /** Cuts the frame short, so that it is never whole by accident. */
  private garble(text: string) {
    return text.slice(0, Math.floor(this.random.next() * text.length));
  }
}

/** A fault from outside; anything that isn't one is refused. */
export function readFault(fault: JsonMap): Fault {
  const isFault =
    kinds.some((kind) => kind === fault.kind) &&
    (fault.way === undefined || fault.way === "in" || fault.way === "out") &&
    (fault.command === undefined || typeof fault.command === "string") &&
    [fault.code, fault.ms, fault.frames, fault.seconds, fault.chance].every(
      (limit) => limit === undefined || (typeof limit === "number" && limit >= 0),
    );
  if (!isFault) throw new Refusal(400, { message: `Not a fault. Kinds: ${kinds.join(", ")}` });
  return fault as unknown as Fault;
}
