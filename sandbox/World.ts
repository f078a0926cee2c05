import type { Json, JsonObject } from "../src/core/backend/protocol";
import { AuxiliaryEndpoint, type MessageHandler } from "./AuxiliaryEndpoint";
import { Clock } from "./Clock";
import type { Connection } from "./Connection";
import type { DelayedResult } from "./DelayedResult";
import { Faults } from "./Faults";
import { allFeatures } from "./features/allFeatures";
import type { ItemStore } from "./ItemStore";
import { lazy } from "./lazy";
import type { Player } from "./Player";
import { Random } from "./Random";
import { type HttpHandler, Routes } from "./Routes";
import { Programme } from "./sport/Programme";
import { WorldConnection } from "./WorldConnection";
import { createSettings, type WorldSettings } from "./worldSettings";

/** Carries out a command and returns the answer's `data`, or throws a `Refusal`. */
export type CommandHandler = (
  params: JsonObject,
  connection: WorldConnection,
) => Json | DelayedResult;

/** Returns the store that a connection reads under one "source" of "get". */
export type Source = (connection: WorldConnection) => ItemStore;

/** Interval in milliseconds between pushes to subscriptions, and between steps of the clock. */
const beat = 200;

/**
 * After the machine slept, the clock catches up in steps of at most this many milliseconds: one big step
 * would block the process.
 */
const longestStep = 60_000;

export interface WorldOptions {
  readonly seed?: number;
  /** Start of the world's clock, in milliseconds since the epoch. Default: now. */
  readonly startsAt?: number;
  /**
   * "small" (default): some games of a few sports. "busy": a busy evening, 1800 games of thirty sports.
   */
  readonly size?: "small" | "busy";
}

/** The whole backend in one object. The same seed and start make the same world. */
export class World {
  /** Host and port under which a client last requested the site's configuration. */
  host = "localhost:4100";
  readonly clock: Clock;
  readonly faults: Faults;
  readonly commands = new Map<string, CommandHandler>();
  readonly sources = new Map<string, Source>();
  readonly routes = new Routes();
  readonly connections = new Set<WorldConnection>();
  /** By username. */
  readonly players = new Map<string, Player>();
  readonly settings: WorldSettings;
  /**
   * Throws if the player's limits or an exclusion forbid this stake. Needed for third-party games, which
   * book stakes without a command that checks them.
   */
  checkGameStake: (player: Player, stake: number) => void = () => {};
  /** A casino game's name by either of its ids. */
  nameGame: (id: number) => string | undefined = () => undefined;
  private readonly endpoints = new Map<string, AuxiliaryEndpoint>();
  private readonly programme: () => Programme;
  private readonly seed: number;
  private timer: ReturnType<typeof setInterval> | undefined;

  constructor({ seed = 1, startsAt = Date.now(), size = "small" }: WorldOptions = {}) {
    this.seed = seed;
    this.clock = new Clock(startsAt);
    const breakConnections = () => {
      const connections = [...this.endpoints.values()].flatMap((socket) => [...socket.connections]);
      for (const connection of [...this.connections, ...connections]) connection.close();
    };
    this.faults = new Faults(this.clock, this.random("faults"), breakConnections);
    this.settings = createSettings(breakConnections);
    this.programme = lazy(() =>
      this.clock.makeUp(() => new Programme(this.clock, this.random("sport"), size)),
    );
    for (const addFeature of allFeatures) addFeature(this);
    this.clock.every(beat, () => this.push());
  }

  /** Games, races and markets. To set prices: `sport.find(1, "live").setPrices("P1XP2", 2, 3.4, 4)`. */
  get sport(): Programme {
    return this.programme();
  }

  /** A generator for one feature, so that none shifts the random numbers of another. */
  random(name: string): Random {
    let seed = this.seed;
    for (const letter of name) seed = Math.imul(seed ^ letter.charCodeAt(0), 0x01000193);
    return new Random(seed);
  }

  command(name: string, carryOut: CommandHandler) {
    this.commands.set(name, carryOut);
  }

  source(name: string, storeOf: Source) {
    this.sources.set(name, storeOf);
  }

  /**
   * Adds an HTTP route; a segment like ":language" matches any text. `site` limits it to a subdomain:
   * "games".
   */
  route(method: string, path: string, respond: HttpHandler, site?: string) {
    this.routes.add(method, path, respond, site);
  }

  /** Adds an auxiliary web socket at its own path. */
  socket(path: string, onMessage: MessageHandler): AuxiliaryEndpoint {
    const socket = new AuxiliaryEndpoint(path, onMessage, this.faults);
    this.endpoints.set(path, socket);
    return socket;
  }

  /** Connects to the socket at an address or path; the backend's is "/socket". */
  openSocket(address: string): Connection | undefined {
    const { pathname } = new URL(address, "ws://sandbox");
    return pathname === "/socket" ? this.connect() : this.endpoints.get(pathname)?.connect();
  }

  connect(): WorldConnection {
    const connection = new WorldConnection(this);
    this.connections.add(connection);
    if (this.faults.refusesConnection({})) connection.close();
    return connection;
  }

  /** Pushes changes to all subscriptions. Runs by itself at every `beat` and after each command. */
  push() {
    for (const connection of this.connections) connection.push();
  }

  advance(ms: number) {
    this.clock.advance(ms);
  }

  /** Makes the world's clock follow the real one. */
  start() {
    if (this.timer) return;
    // Creates the sports now, so that the first client doesn't wait for them.
    this.programme();
    let last = Date.now();
    this.timer = setInterval(() => {
      const step = Math.min(Date.now() - last, longestStep);
      last += step;
      if (step > 0) this.advance(step);
    }, beat);
  }

  stop() {
    clearInterval(this.timer);
    this.timer = undefined;
  }
}
