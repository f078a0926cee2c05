import type { Json } from "../src/core/backend/protocol";

/**
 * Returned by a command that takes its time: `goOn` gives the answer after `ms` on the world's clock.
 */
export class DelayedResult {
  constructor(
    readonly ms: number,
    readonly goOn: () => Json | DelayedResult,
  ) {}
}
