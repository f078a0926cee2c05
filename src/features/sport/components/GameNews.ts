/*
 * Passes a source's changes on to many readers through one shared listener, which exists only
 * while there are readers. Changes within a pause are bundled.
 */
import { createContext, useCallback, useContext, useSyncExternalStore } from "react";
import { after } from "@/core/time/timers";
import type { End } from "@/core/state/End";

const pause = 100;

export class News {
  private readonly readers = new Set<() => void>();
  private stop?: End;
  constructor(private readonly games: any) {}
  listen = (reader: () => void): End => {
    if (this.readers.size === 0) this.end = this.games.addListener(() => this.onNews());
    this.readers.add(reader);
    return () => { this.readers.delete(reader); if (this.readers.size === 0) { this.end?.(); this.stop?.(); this.stop = undefined; } };
  };
  private end?: End;
  private onNews() {
    // Changes at 0, 30 and 90 start one timer and cause one call at 100.
    this.stop ??= after(pause, () => { this.stop = undefined; for (const reader of [...this.readers]) reader(); });
  }
}
